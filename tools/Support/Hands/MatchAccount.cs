namespace Support;

/// <summary>What a resumed match must have in common with the one that was interrupted, each as a text. Taken while the engine rests.</summary>
internal sealed record MatchAccount(string Score, string Scorers, string Kits, string Men, string Cards, string Injured, string Replaced)
{
    /// <param name="settled">False counts a man as gone as soon as he is hurt or has seen red; true asks the engine alone.</param>
    public static MatchAccount Of(TestSample match, bool settled = true)
    {
        var fixture = TestSample.matchData!;
        var players = match.inGamePlayers.SelectMany(static team => team).OrderBy(static player => player.databaseId).ToList();
        var leaving = players.Where(player => !settled && (player.clubPlayer.RedCard > 0 || player.clubPlayer.IsInjury));
        var men = Football.Library.Match!.Men.Where(static man => !man.Off).Select(static man => man.Profile.Id);
        return new MatchAccount(
            Score: $"{match.CurrentMatchPhase} {match.Socres[0]}-{match.Socres[1]}",
            Scorers: $"{GoalList(match.HomeGoalInfo)}/{GoalList(match.AwayGoalInfo)}",
            Kits: $"{fixture.HomeJersey}/{fixture.AwayJersey}",
            Men: string.Join(',', men.Except(leaving.Select(static player => player.databaseId)).Order()),
            Cards: $"yellow {Named(static p => p.clubPlayer is { YellowCard: > 0, RedCard: 0 })} red {Named(static p => p.clubPlayer.RedCard > 0)}",
            Injured: Named(static player => player.clubPlayer.IsInjury),
            Replaced: Named(static player => !player.switchable));

        string Named(Func<InGamePlayer, bool> fits) => string.Join(',', players.Where(fits).Select(static player => player.databaseId));
    }

    private static string GoalList(List<Win_Statistics.GoalInfo> goals) =>
        string.Join(',', goals.Select(static goal => $"{goal.goalPlayer.id}@{goal.time}{(goal.own ? "own" : "")}"));
}
