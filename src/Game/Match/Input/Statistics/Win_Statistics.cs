/*
 * Wires the buttons of the statistics window for a pause, half-time or the end of a match. The
 * caller picks one of the Show methods, which return the window so that calls can be chained. What
 * the buttons do beyond closing comes from static callbacks, set through SetBtnAction and
 * SetFormationAction.
 */
namespace HV;

/// <summary>The numbers of a match: in pauses, between two periods and at the end.</summary>
public sealed class Win_Statistics : WindowBase
{
    public Button btnHome = null!, btnClose = null!, btnQuit = null!, btnSetting = null!;

    /// <summary>
    /// Shared by all windows of this class and kept after one closes. They are looked up at the
    /// moment of use, so a later setting counts for open windows too, and one that is unset does
    /// nothing.
    /// </summary>
    private static Action? OnResume, OnSettingBtnClick, OnQuitClick, OnFormationClick;

    private Action? CloseAction;

    public sealed record MatchStatistics(string name, float homeValue, float awayValue);
    public sealed record GoalInfo(ClubPlayer goalPlayer, int time);

    public static void SetBtnAction(Action resume, Action setting, Action quit) => (OnResume, OnSettingBtnClick, OnQuitClick) = (resume, setting, quit);
    public static void SetFormationAction(Action formation) => OnFormationClick = formation;

    public Win_Statistics Fill(List<MatchStatistics> matchStatistics, CupMatchBase match, int[] scores, List<GoalInfo> HomeGoal, List<GoalInfo> AwayGoal) => this;

    public Win_Statistics ShowWithPause(TestSample match)
    {
        btnHome.Owner.SetActive(false);
        btnClose.onClick.Add(Close);
        btnQuit.onClick.Add(static () => OnQuitClick?.Invoke());
        btnSetting.onClick.Add(static () => OnSettingBtnClick?.Invoke());
        return this;
    }

    public Win_Statistics ShowWithHalfTime(Action action, bool showAd, TestSample match)
    {
        btnHome.onClick.Add(() =>
        {
            // The formation callback comes first, then the window closes, and only then does the
            // caller's action run.
            OnFormationClick?.Invoke();
            Close();
            action();
        });
        return this;
    }

    public Win_Statistics ShowWithEndMatch()
    {
        btnHome.onClick.Add(Close);
        return this;
    }

    public Win_Statistics ShowAgainBtn(IMatchManager mgr) => this;

    public Win_Statistics SetCloseAction(Action action)
    {
        CloseAction = action;
        return this;
    }

    public override void OnClose()
    {
        // The action of this one window runs before the shared resume callback.
        CloseAction?.Invoke();
        OnResume?.Invoke();
        base.OnClose();
    }
}
