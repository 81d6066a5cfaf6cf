using System.Globalization;

namespace MatchBatch;

/// <summary>
/// All that the engine is judged by, in one run: both usual lengths of a match, unequal sides, a beginner at every level of difficulty,
/// blind tricks, fast wingers, penalties and the time of a step.
/// </summary>
internal static class Review
{
    private const float Short = 5, Long = 11;

    private static readonly double[] BeginnerWins = [0.6, 0.4, 0.2, 0.08, 0.02];

    /// <summary>Whether all figures are as wanted.</summary>
    public static bool Run(Options options)
    {
        var all = PrintBands(Play(options, Short, 70, 70), Play(options, Long, 70, 70));
        foreach (var minutes in new[] { Short, Long })
        {
            all &= Say($"penalties scored, {minutes} minutes", PenaltyDrill.Scored(minutes), 0.7, 0.8);
            all &= Say($"80 beats 60, {minutes} minutes", Play(options, minutes, 80, 60).Share(r => r.ScoreA > r.ScoreB), 0.76, 0.95);
        }
        for (var level = 0; level < BeginnerWins.Length; level++)
        {
            var won = new Summary(UserTrial.Play(options, UserStyle.Beginner, level / 4f)).Share(r => r.ScoreA > r.ScoreB);
            var (wanted, slack) = (BeginnerWins[level], 0.3 * BeginnerWins[level] + 0.01);
            all &= Say($"a beginner wins at level {level}", won, wanted - slack, wanted + slack);
        }
        var runs = new Summary(UserTrial.Play(options, UserStyle.Runs, 0.25f)).Mean(r => r.Solos[0]);
        all &= Say("runs through a whole side at level 1", runs, 0, 1.2);
        all &= TryTricks(options, 0, 0.85);
        all &= TryTricks(options, 3, 0.45);
        return all & Say("shots down the wing, times with fast wingers", TraitTrial.GainByFastWingers(options, TraitTrial.WingShots), 1.2, 2);
    }

    private static Summary Play(Options options, float minutes, int home, int away) =>
        new(Batch.Play(options.Matches, minutes, home, away, options.Seed, options.Threads));

    private static bool PrintBands(Summary shorter, Summary longer)
    {
        var all = true;
        Console.WriteLine($"{"minutes",-26}{Short,8}{"wanted",14}{"",10}{Long,8}{"wanted",14}");
        foreach (var (five, eleven) in Band.For(Short).Zip(Band.For(Long)))
        {
            Console.WriteLine($"{five.Name,-26}{Cell(shorter, five)}{Cell(longer, eleven)}");
            all &= five.Holds(shorter) && eleven.Holds(longer);
        }
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{"microseconds a step",-26}{Time(shorter),8:0.0}{"0 to 25",14}{"",10}{Time(longer),8:0.0}{"0 to 25",14}"));
        return all & Math.Max(Time(shorter), Time(longer)) < 25;
    }

    private static double Time(Summary summary) => summary.Figures["stepMicroseconds"];

    private static string Cell(Summary summary, Band band) =>
        string.Create(CultureInfo.InvariantCulture, $"{summary.Mean(band),8:0.000}{band.Wanted,14}{(band.Holds(summary) ? "" : " OUTSIDE"),-10}");

    private static bool TryTricks(Options options, int level, double most)
    {
        var wins = Trick.All.Select(trick => (trick.Name, Won: TrickTrial.Play(options, trick, level / 4f).Share(r => r.ScoreA > r.ScoreB)));
        var (name, won) = wins.MaxBy(w => w.Won);
        return Say($"best trick at level {level}: {name}", won, 0, most);
    }

    private static bool Say(string name, double value, double low, double high)
    {
        var holds = value >= low - 1e-9 && value <= high + 1e-9;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name,-58}{value,6:0.00}  {low:0.##} to {high:0.##}{(holds ? "" : " OUTSIDE")}"));
        return holds;
    }
}
