using EngineMessages;

namespace HV;

/// <summary>Tells what happens in a match, as television does. Each opening shows one of four panels.</summary>
public sealed class Win_MatchEvent : WindowBase
{
    /// <summary>For so long the changes of one team are shown.</summary>
    internal const float SwitchSeconds = 2;

    private const float FadeSeconds = .3f, BannerSeconds = 4;

    public CanvasGroup group = null!;
    public KickOffPanel startMatch = null!;
    public PlayerEventPanel playerEvent = null!;
    public SubstitutionPanel switchPlayer = null!;
    public ShootOutPanel penalty = null!;

    public override bool OnlyShows => true;

    private Component[] Panels => field ??= [startMatch, playerEvent, switchPlayer, penalty];

    public override void OnOpen(object? parameter)
    {
        foreach (var panel in Panels) panel.Owner.SetActive(false);
        OnEnableAnim();
    }

    /// <summary>Whether a banner hides some of what is there.</summary>
    public bool LiesOver(RectTransform place)
    {
        var box = place.InWindow;
        return Array.Exists(Panels, panel => panel.Owner.ActiveSelf && panel.Owner.Rect.InWindow.Overlaps(box));
    }

    /// <summary>Fades out and closes this very window, never a newer one that took its place.</summary>
    public void CloseWindow() => OnDisableAnim().OnDone(() => ViewManager.Instance.CloseWindow(this, withAnim: true));

    /// <summary>A friendly has no trophy and gets no banner.</summary>
    public Win_MatchEvent ShowStartMatchEvent(CupMatchBase match)
    {
        if (match.MatchManager is not (FACup or League))
        {
            ViewManager.Instance.CloseWindow(this, withAnim: false);
            return this;
        }
        startMatch.Show(match, CompetitionLook.TrophyOf(match.MatchManager));
        return After(BannerSeconds, CloseWindow);
    }

    /// <param name="opp">The id of the other team, -1 for none.</param>
    /// <param name="text">A string id; it is shown only without a card.</param>
    public Win_MatchEvent ShowPlayerEvent(TeamsData team, int opp, ClubPlayer player, bool isMyTeam, string text, FoulType foulType)
    {
        playerEvent.Show(team, opp, player);
        playerEvent.Mark(text, foulType);
        return After(BannerSeconds, CloseWindow);
    }

    public Win_MatchEvent ShowInjuredEvent(TeamsData team, int opp, ClubPlayer player, bool isMyTeam)
    {
        playerEvent.Show(team, opp, player);
        playerEvent.injured.SetActive(true);
        return After(BannerSeconds, CloseWindow);
    }

    /// <summary>First the changes of the home team, then those of its guests.</summary>
    public Win_MatchEvent ShowSwitchEvent(TeamsData homeTeam, TeamsData awayTeam, List<(ClubPlayer Leaving, ClubPlayer Entering)> switchQueue)
    {
        var home = switchQueue.FindAll(change => change.Leaving.TeamId == homeTeam.id);
        var away = switchQueue.FindAll(change => change.Leaving.TeamId == awayTeam.id);
        if (home.Count == 0)
        {
            ShowAway();
            return this;
        }
        switchPlayer.FillSwitchUI(homeTeam, home, isHome: true, awayTeam);
        return After(SwitchSeconds, away.Count == 0 ? CloseWindow : ShowAway);

        void ShowAway()
        {
            switchPlayer.FillSwitchUI(awayTeam, away, isHome: false, homeTeam);
            After(SwitchSeconds, CloseWindow);
        }
    }

    /// <summary>The board stays until it is closed or replaced.</summary>
    /// <param name="homeScores">For each kick 1 when it was scored, -1 when it was missed, 0 while it is to come.</param>
    public Win_MatchEvent ShowPenalty(TeamsData home, TeamsData away, IReadOnlyList<int> homeScores, IReadOnlyList<int> awayScores, IReadOnlyList<int> score)
    {
        penalty.Owner.SetActive(true);
        penalty.home.FillPenalty(home, homeScores, isHome: true);
        penalty.away.FillPenalty(away, awayScores, isHome: false);
        penalty.score.text = $"{score[0]}  -  {score[1]}";
        return this;
    }

    private void OnEnableAnim()
    {
        group.alpha = 0;
        group.FadeTo(1, FadeSeconds).Ease(Ease.InCirc);
    }

    private Tween OnDisableAnim()
    {
        Tween.Of(group).Kill();
        group.alpha = 1;
        return group.FadeTo(0, FadeSeconds).Ease(Ease.OutCirc);
    }

    /// <summary>A tween, since it runs on while another window hides this one.</summary>
    private Win_MatchEvent After(float seconds, Action action)
    {
        Tween.Sequence().Wait(seconds).OnDone(action).Bind(this);
        return this;
    }
}
