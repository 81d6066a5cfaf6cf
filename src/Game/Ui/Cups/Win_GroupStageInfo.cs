namespace HV;

/// <summary>The groups of a cup, one at a time, the user's first. As a page of another window it has neither head nor buttons.</summary>
public sealed class Win_GroupStageInfo : WindowBase
{
    public GUIPointStatisticsBoard list = null!;
    public GUIMatchList fixtures = null!;
    public CompetitionStage stage = null!;
    public Label GroupName = null!;
    public SceneObject nextRound = null!, preRound = null!;
    public CompetitionBar? top;
    public Button? btnClose, btnConfirm;
    public Label? CupName;

    private FACup fACup = null!;
    private int current;

    /// <param name="parameter">The cup.</param>
    public override void OnOpen(object? parameter)
    {
        EventLog.LogEventOnce("enter_view", "view", "group_stage_info");
        fACup = (FACup)parameter!;
        top?.Show(fACup);
        stage.Show(fACup);
        CupName?.text = fACup.Name;
        btnClose?.onClick.Add(Close);
        btnConfirm?.onClick.Add(Close);
        this.PressOnBackKey(btnClose);
        current = Array.FindIndex(fACup.CupProto.groups, group => group.Contains(fACup.UserTeamData?.id ?? -1));
        SwitchGroup(0);
    }

    /// <param name="IsAfterMatch">The way leads on instead of back.</param>
    public Win_GroupStageInfo Fill(bool IsAfterMatch)
    {
        this.OfferOneWay(btnConfirm, btnClose, IsAfterMatch);
        return this;
    }

    /// <param name="next">Runs once the window is closed.</param>
    /// <param name="back">All that the back button does.</param>
    public Win_GroupStageInfo SetButtonAction(Action next, Action back)
    {
        btnClose!.onClick.Clear();
        btnClose.onClick.Add(back);
        btnConfirm!.onClick.Add(next);
        return this;
    }

    public Win_GroupStageInfo ShowHomeBtn()
    {
        btnClose!.Get<BackOrHome>()!.Show(isHome: true);
        this.PressOnBackKey(btnClose);
        return this;
    }

    public void SwitchGroup(int offset)
    {
        var last = fACup.GroupStatistics.Count - 1;
        current = Math.Clamp(current + offset, 0, last);
        preRound.SetActive(current > 0);
        nextRound.SetActive(current < last);
        GroupName.text = CompetitionLook.GroupName(current);
        list.Show(fACup.GroupStatistics[current], fACup.UserTeamData, fACup);
        var teams = fACup.CupProto.groups[current];
        List<CupMatchBase> matches = [.. fACup.GroupMatchs.Where(match => teams.Contains(match.homeId)).OrderBy(static match => match.round)];
        fixtures.Show(matches);
        var next = matches.FindIndex(static match => !match.isFinished);
        fixtures.scrollToItem(next < 0 ? matches.Count - 1 : next);
    }
}
