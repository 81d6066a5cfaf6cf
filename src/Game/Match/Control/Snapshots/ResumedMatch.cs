using EngineMessages;
using Srv;

namespace HV;

/// <summary>The snapshot that a match goes on from, and the stages in which it is put in place.</summary>
internal sealed class ResumedMatch
{
    private ResumedMatch(CupMatchBase fixture)
    {
        Client = fixture.MatchSnapshot.ClientSnapshot;
        Engine = fixture.MatchSnapshot.AiSnapshot!;
    }

    public ClientMatchSnapshot Client { get; }
    public MatchTimestamp Engine { get; }

    /// <summary>Kicks and goals of the shoot-out so far.</summary>
    public (int Kicks, int Goals) Penalties(int team) =>
        Engine.Progress.Penalties is { Count: 4 } counts ? (counts[team * 2], counts[team * 2 + 1]) : default;

    /// <summary>The goals of the match without those of the shoot-out, which are the last.</summary>
    public IEnumerable<GoalInfo> GoalsInPlay => Engine.Progress.GoalInfo.SkipLast(Penalties(0).Goals + Penalties(1).Goals);

    /// <summary>
    /// Gives the fixture its stored kits and line-ups, before models and engine ids are made from them.
    /// Null for a match that begins with its walk-out.
    /// </summary>
    public static ResumedMatch? Begin(CupMatchBase fixture)
    {
        if (!fixture.HasMatchSnapshot) return null;
        var resumed = new ResumedMatch(fixture);
        (fixture.HomeJersey, fixture.AwayJersey) = (resumed.Client.HomeJersey, resumed.Client.AwayJersey);
        fixture.homeTeam.SetFormationFromArchive(resumed.Client.HomeFormationInUse);
        fixture.awayTeam.SetFormationFromArchive(resumed.Client.AwayFormationInUse);
        return fixture.IsInProgress ? resumed : null;
    }

    /// <summary>The teams are in it by then.</summary>
    public void Configure(MatchConfig config)
    {
        config.MatchState = Engine.State;
        config.StartPhase = Engine.Phase;
        config.BallPosition.Add(Engine.BallPosition);
        var progress = config.MatchProgress = Engine.Progress.Clone();
        // a booking may be younger than the timestamp, and the referee must know of it at the next one
        for (var i = 0; i < Math.Min(progress.Databaseids.Count, progress.Cards.Count); i++)
            if (Client.YellowCard.Contains(progress.Databaseids[i])) progress.Cards[i] = 1;
        // the engine's own record leaves the bench out, which may have got its breath back
        foreach (var player in config.TeamData.SelectMany(static team => team.Players))
            player.Fatigue = Client.PlayerSnapshot.FirstOrDefault(stored => stored.DatabaseId == player.Playerid)?.IngameFatigues ?? player.Fatigue;
    }

    /// <summary>Once the engine has set up the match: minutes, cards and injuries, and who is off.</summary>
    public void RestorePlayers(TestSample match)
    {
        foreach (var stored in Client.PlayerSnapshot) match.getPlayerByClubPlayerId(stored.DatabaseId)?.ResumeFromSnapshot(stored);
        foreach (var player in Named(Client.YellowCard)) player.clubPlayer.YellowCard = 1;
        foreach (var player in Named(Client.RedCard)) player.clubPlayer.RedCard = 1;
        foreach (var player in Named(Client.InjuredPlayer)) player.Team.OnPlayerInjured(player.clubPlayer, match.Fixture.MatchManager);
        foreach (var player in Named(Client.RedCard.Union(Client.InjuredPlayer)))
            if (!player.benched) match.RequestPlayerOff(player.aiMatchPlayerId);
        if (Client.HomeEableInjure) match.RequestEnableInjure(0);
        if (Client.AwayEableInjure) match.RequestEnableInjure(1);

        IEnumerable<InGamePlayer> Named(IEnumerable<int> ids) => ids.Select(match.getPlayerByClubPlayerId).OfType<InGamePlayer>();
    }

    public IEnumerable<Win_Statistics.GoalInfo> Scorers(MatchSquads squads, int team)
    {
        var goals = team == 0 ? Client.HomeGoalInfo : Client.AwayGoalInfo;
        var inPlay = goals.Count - Penalties(team).Goals;
        return from goal in goals.Index()
               let scorer = squads.ByDatabaseId(goal.Item.DatabaseId)
               where scorer != null
               select new Win_Statistics.GoalInfo(scorer.clubPlayer, goal.Item.Time, inShootOut: goal.Index >= inPlay, own: scorer.aiMatchTeamId != team);
    }
}
