using EngineMessages;

namespace HV;

/// <summary>The substitutions that the engine has reported, until they are carried out.</summary>
internal sealed class Substitutions(TestSample match, MatchSquads squads)
{
    /// <summary>After a break the teams are seen from afar by then; before, a near picture shows a man whom the notice may not mean.</summary>
    private const float NoticeSeconds = 4;

    private readonly List<SwtichPlayer> reported = [];

    public bool Waiting => reported.Count > 0;

    public void Report(SwtichPlayer change) => reported.Add(change);

    /// <summary>In a break the change is made at once and told later, in play a cutscene shows it. Answers whether one has begun.</summary>
    public bool CarryOut(bool inBreak)
    {
        var director = inBreak ? null : TimelineMgr.Instance;
        var shown = director is { CurrentType: TimelineType.None };
        if (shown) director!.StartSubstitutionTimeline(reported);
        else
        {
            match.Run(Later(Notice()));
            match.HandleSwitchPlayer(reported);
        }
        reported.Clear();
        return shown;
    }

    /// <summary>The men change places.</summary>
    public void Make(IEnumerable<SwtichPlayer> changes)
    {
        foreach (var (leaving, entering) in Pairs(changes)) squads.Exchange(entering, leaving, match.matchElapsedTime);
    }

    /// <summary>The statistics of the break would hide it, so the time counts from the moment when they close.</summary>
    private static IEnumerator Later(Action notice)
    {
        for (var waited = 0f; waited < NoticeSeconds; waited = DeviceWatch.Playing ? waited + Clock.Delta : 0) yield return null;
        notice();
    }

    private Action Notice()
    {
        List<(ClubPlayer, ClubPlayer)> pairs = [.. Pairs(reported).Select(static pair => (pair.Leaving.clubPlayer, pair.Entering.clubPlayer))];
        var fixture = match.Fixture;
        return () => ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)?.ShowSwitchEvent(fixture.homeTeam, fixture.awayTeam, pairs);
    }

    private IEnumerable<(InGamePlayer Leaving, InGamePlayer Entering)> Pairs(IEnumerable<SwtichPlayer> changes) =>
        from change in changes
        let leaving = squads.ByDatabaseId(change.QuitPlayerDatabaseId)
        let entering = squads.ByDatabaseId(change.EnterPlayerDatabseId)
        where leaving != null && entering != null
        select (leaving, entering);
}
