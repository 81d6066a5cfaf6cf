namespace HV;

public sealed partial class TestSample
{
    private const float TeachingDelay = 1;

    /// <summary>Time to find the buttons for a dive before the computer's first kick.</summary>
    private const float LookSeconds = 2;

    /// <summary>The numbers of those who leave when the running cutscene has ended.</summary>
    private readonly List<int> sentOff = [];

    private void FollowDirector(bool follow)
    {
        if (TimelineMgr.Instance is not { } director) return;
        if (follow)
        {
            director.OnTimelineStart += OnTimelineStart;
            director.BeforeTimelineOver += BeforeTimelineOver;
            director.OnTimelineOver += OnTimelineOver;
            return;
        }
        director.OnTimelineStart -= OnTimelineStart;
        director.BeforeTimelineOver -= BeforeTimelineOver;
        director.OnTimelineOver -= OnTimelineOver;
    }

    private void OnTimelineStart(TimelineType type)
    {
        CurrentState = type switch
        {
            TimelineType.Foul or TimelineType.Injured => AIMatchState.TimeLine,
            TimelineType.Match_Leave_Half => AIMatchState.Leave_Half_TiemLine,
            TimelineType.Match_Leave => AIMatchState.Leave_TiemLine,
            _ => CurrentState,
        };
        if (type != TimelineType.March_In) ShowBanner("timeline");
        // a match that goes on may have nothing left but the whistle: its period ends before the first picture
        if (type is TimelineType.Match_Leave or TimelineType.Match_Leave_Half) ViewManager.Instance.CloseWindow(WindowID.Win_Loading, withAnim: true);
    }

    private static void BeforeTimelineOver(TimelineType type) => Win_HighlightBanner.HideBanner();

    private void OnTimelineOver(TimelineType type)
    {
        sentOff.ForEach(squads.SendOff);
        sentOff.Clear();
        switch (type)
        {
            case TimelineType.March_In:
                EnableInjuries();
                CheckTeaching();
                break;
            case TimelineType.Foul or TimelineType.Injured:
                squads.UpdateCards();
                break;
            case TimelineType.Substitution:
                var changes = TimelineMgr.Instance!.SwtichPlayerDatas;
                HandleSwitchPlayer(changes);
                changes.Clear();
                MarkShowInterstitialAfterReplay();
                CheckShowReplayInstersitial();
                break;
        }
    }

    /// <summary>At most one team has injuries in a match.</summary>
    private void EnableInjuries()
    {
        var team = Array.FindIndex([Fixture.homeTeam, Fixture.awayTeam], IsInjuryDue);
        // a resumed match has the switches of its record
        if (team < 0 || HasMatchSnapshot) return;
        RequestEnableInjure(team);
        Snapshots.NoteInjuryDue(team);
    }

    private static bool IsInjuryDue(TeamsData team) =>
        Math.Max(team.InjuryValue, Math.Max(team.SlightInjuryValue, team.SeriousInjuryValue)) > InGameTeamData.Threshold(team, MatchManager);

    /// <summary>The first match ever waits for the teaching window, unless it was read to its end before.</summary>
    private void CheckTeaching() => TeachOnce(Win_Teaching.ControlsSeen, page: true);

    /// <summary>So does the first shoot-out: who has never seen one learns how to aim and how to dive.</summary>
    internal void ExplainShootOut() => TeachOnce("_teaching_shootout", page: LegendTopic.ShootOut, LookSeconds);

    private void TeachOnce(string key, object page, float rest = 0)
    {
        if (EasySave.GetInt(key) != 0) return;
        EasySave.SetInt(key, 1);
        showingTeach = true;
        var controls = touchInput.Owner.ActiveSelf;
        touchInput.Owner.SetActive(false);
        // first he sees where he is
        Run(MonoHelper.delayAction(TeachingDelay, () =>
        {
            if (running && ViewManager.Instance.OpenWindow(WindowID.Win_Teaching, parameter: page) is { } window) window.OnWindowClose += EndTeaching;
            else EndTeaching();
        }));

        void EndTeaching()
        {
            if (!touchInput.Alive()) return;
            touchInput.Owner.SetActive(controls);
            Run(MonoHelper.delayAction(rest, () => showingTeach = false));
        }
    }
}
