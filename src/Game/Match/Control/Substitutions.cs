using EngineMessages;

namespace HV;

/// <summary>The substitutions that the engine has reported, until they are carried out and told.</summary>
internal sealed class Substitutions(TestSample match, MatchSquads squads)
{
    /// <summary>After a break the teams are seen from afar by then; before, a near picture shows a man whom the notice may not mean.</summary>
    private const float NoticeSeconds = 4;

    private readonly List<SwtichPlayer> reported = [];

    /// <summary>Made in this break. One notice tells of them all, or a later one would take the place of the first.</summary>
    private readonly List<(ClubPlayer Leaving, ClubPlayer Entering)> untold = [];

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
            if (untold.Count == 0) match.Run(TellAfterBreak());
            untold.AddRange(Pairs(reported).Select(static pair => (pair.Leaving.clubPlayer, pair.Entering.clubPlayer)));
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

    /// <summary>The statistics of the break would hide the notice, so the time counts from the moment when they close.</summary>
    private IEnumerator TellAfterBreak()
    {
        for (var waited = 0f; waited < NoticeSeconds; waited = DeviceWatch.Playing ? waited + Clock.Delta : 0) yield return null;
        var fixture = match.Fixture;
        // the rows of a shoot-out stay; only the way to it leaves time for names
        if (match.CurrentMatchPhase != MatchPhase.Penalties || TimelineMgr.Instance is { CurrentType: TimelineType.March_In_Half })
            ViewManager.Instance.OpenWindow<Win_MatchEvent>(WindowID.Win_MatchEvent)?.ShowSwitchEvent(fixture.homeTeam, fixture.awayTeam, [.. untold]);
        untold.Clear();
    }

    private IEnumerable<(InGamePlayer Leaving, InGamePlayer Entering)> Pairs(IEnumerable<SwtichPlayer> changes) =>
        from change in changes
        let leaving = squads.ByDatabaseId(change.QuitPlayerDatabaseId)
        let entering = squads.ByDatabaseId(change.EnterPlayerDatabseId)
        where leaving != null && entering != null
        select (leaving, entering);
}
