namespace HV;

/// <summary>Which rows of a table go up or qualify, and which go down.</summary>
/// <param name="Promoted">So many rows from the top.</param>
/// <param name="FirstRelegated">This row, counted from 0, and all below.</param>
internal readonly record struct TableMarks(int Promoted, int FirstRelegated)
{
    /// <summary>Only leagues have them.</summary>
    public static TableMarks Of(IMatchManager competition, int rows) => competition is League league
        ? Of(league.leagueProto, league.ChampionsQualification(), rows)
        : new TableMarks(0, rows);

    /// <param name="champions">Places that lead to the cup of champions, -1 without one.</param>
    internal static TableMarks Of(LeagueProto rules, int champions, int rows) =>
        new(Math.Max(rules.qualifiedSlots, champions), rows - rules.relegationSlots);
}
