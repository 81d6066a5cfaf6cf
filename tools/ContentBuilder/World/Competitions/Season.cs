namespace ContentBuilder.World.Competitions;

/// <summary>The match days of a league level from August to May, one row for each round.</summary>
internal static class Season
{
    /// <summary>Weeks are counted from the first Saturday; the season's plan is moved to the career's year by the game.</summary>
    private static readonly DateOnly FirstSaturday = new(2022, 8, 6);

    /// <summary>Weekends without league football: national teams and the winter break.</summary>
    private static readonly int[] Breaks = [4, 9, 14, 20, 21, 33];
    private static readonly int[] LeagueWeeks = [.. Enumerable.Range(0, 40).Except(Breaks)];

    // Cup weeks never meet: two fixtures on neighbouring days would push the rest of the season back.
    private static readonly Dictionary<CupKind, int[]> CupWeeks = new()
    {
        [CupKind.LeagueSuperCup] = [0],
        [CupKind.IntercontinentalSuperCup] = [1],
        [CupKind.LeagueCup] = [2, 7, 15, 23, 28],
        [CupKind.Champion] = [5, 6, 8, 10, 12, 13, 24, 26, 29, 31, 34, 36, 38],
    };

    /// <summary>Every other day in the winter break.</summary>
    private static readonly DateOnly[] ClubWorldCupDays = [new(2023, 1, 2), new(2023, 1, 4), new(2023, 1, 6)];

    /// <summary>Dates, competition key and kick-off times of each round, as the game's fixture files hold them.</summary>
    public static IEnumerable<string[]> Rounds(League league, IEnumerable<Cup> cups)
    {
        var rounds = league.Clubs.Count * 2 - 2;
        for (var i = 0; i < rounds; i++)
        {
            var saturday = FirstSaturday.AddDays(7 * LeagueWeeks[i * LeagueWeeks.Length / rounds]);
            yield return [$"{Day(saturday)},{Day(saturday.AddDays(1))}", "league", league.Nation.KickOffs];
        }
        foreach (var cup in cups)
            foreach (var day in Days(cup))
                yield return [Day(day), cup.Key, "18:45,20:00,21:00"];
    }

    private static IEnumerable<DateOnly> Days(Cup cup)
    {
        if (cup.Kind == CupKind.ClubWorldCup) return ClubWorldCupDays;
        var weeks = CupWeeks[cup.Kind];
        if (weeks.Length != cup.Rounds)
            throw new InvalidOperationException($"{cup.Key} has {cup.Rounds} rounds, the season keeps {weeks.Length} Wednesdays for it.");
        return weeks.Select(w => FirstSaturday.AddDays(7 * w + 4));
    }

    /// <summary>Months count on from January of the first year.</summary>
    private static string Day(DateOnly day) => $"{(day.Year - FirstSaturday.Year) * 12 + day.Month}/{day.Day}";
}
