/*
 * Plays batches in which all men are alike except for chosen slots of the first team, and shows
 * how the results move. Play sets up the teams and returns a Summary; Run prints one line for each
 * variant, while GainByFastWingers and FollowWingers compare usual wingers with the fastest. All
 * batches of one call get the same seed, minutes and number of matches from the options, so that
 * the variants differ in the men alone.
 */
using System.Globalization;

namespace MatchBatch;

/// <summary>What does it help a side when some of its men are faster, taller or better than all others?</summary>
internal static class TraitTrial
{
    private const float Usual = 0.75f, UsualHeight = 1.82f;

    /// <summary>
    /// Indexes into the first team's list of players; Field leaves out slot 0.
    /// </summary>
    private static readonly int[] Wingers = WingObserver.Wingers, Forwards = [9, 10], Field = [.. Enumerable.Range(1, 10)];

    private static PlayerProperty[] Speed => [PlayerProperty.PhysicalVelocity, PlayerProperty.PhysicalAcceleration];

    public static void Run(Options options)
    {
        // The yardstick for the lines below. With no slots chosen, the value 0 reaches nobody.
        Try(options, "all equal", [], 0);
        Try(options, "wingers very fast", Wingers, 1, Speed);
        Try(options, "wingers very slow", Wingers, 0.1f, Speed);
        Try(options, "forwards very fast", Forwards, 1, Speed);
        Try(options, "all very fast", Field, 1, Speed);
        Try(options, "forwards 1.98 m and strong", Forwards, 1, 1.98f, PlayerProperty.PhysicalBalance);
        Try(options, "forwards 1.62 m and light", Forwards, 0.2f, 1.62f, PlayerProperty.PhysicalBalance);
        Try(options, "forwards shoot superbly", Forwards, 1, PlayerProperty.TechnicalShot, PlayerProperty.PhysicalShotpower);
    }

    /// <summary>
    /// Keeps the usual height. A float after the value picks the other overload, since it cannot
    /// pass for a trait.
    /// </summary>
    private static void Try(Options options, string name, int[] slots, float value, params PlayerProperty[] traits) =>
        Try(options, name, slots, value, UsualHeight, traits);

    private static void Try(Options options, string name, int[] slots, float value, float height, params PlayerProperty[] traits)
    {
        var all = Play(options, slots, value, height, traits);
        // Mean number of the first side's shots a match that pass the test, not a share of its
        // shots.
        double Shots(Func<Attempt, bool> test) => all.Mean(r => r.Count(a => a.Side == 0 && test(a)));
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{name,-28} goals {all.Mean(r => r.ScoreA):0.00}:{all.Mean(r => r.ScoreB):0.00}, shots {Shots(a => true):0.00}, "
            + $"after wing runs {Shots(a => a.AfterWingRun):0.00}, headed {Shots(a => a.Headed):0.00}, headed in {Shots(a => a.Headed && a.Goal):0.00}"));
    }

    /// <summary>The first side's shots after runs down the wing.</summary>
    public static float WingShots(MatchRecord record) => record.Count(a => a is { Side: 0, AfterWingRun: true });

    /// <summary>A figure with the fastest wingers for each with usual ones.</summary>
    public static double GainByFastWingers(Options options, Func<MatchRecord, float> value)
    {
        // Each call plays a whole batch, so one gain costs two. The result is a factor: 1.2 means
        // a fifth more with fast wingers. The floor keeps a figure of zero from dividing by zero.
        double Mean(int[] slots) => Play(options, slots, 1, UsualHeight, Speed).Mean(value);
        return Mean(Wingers) / Math.Max(Mean([]), 0.01);
    }

    /// <summary>What comes of the balls on the wing, step by step, with usual and with the fastest wingers.</summary>
    public static void FollowWingers(Options options)
    {
        // No slots are chosen, so the value 1 and the speed traits have no effect here.
        var usual = Play(options, [], 1, UsualHeight, Speed);
        var fast = Play(options, Wingers, 1, UsualHeight, Speed);
        Console.WriteLine($"{"a match",-34}{"usual",16}{"very fast",16}");
        void Say(string name, Func<MatchRecord, float> value) => Console.WriteLine($"{name,-34}{Cell(usual, value)}{Cell(fast, value)}");
        Say("goals", r => r.ScoreA);
        Say("shots", r => r.Count(a => a.Side == 0));
        Say("shots after runs down the wing", WingShots);
        Say("goals from these", r => r.Count(a => a is { Side: 0, AfterWingRun: true, Goal: true }));
        // The rows are the names noted in the fast batch; a match that lacks one counts as 0.
        foreach (var what in fast.WingPlay) Say(what, r => r.WingPlay.GetValueOrDefault(what));
        // Here each match's own mean is averaged, unlike in Summary.Joined: a match with one run
        // weighs as much as one with ten, and a match without runs counts as 0.
        Say("metres of a run", r => (float)(r.WingMetres.Sum / Math.Max(r.WingMetres.Count, 1)));
        Say("highest speed in a run", r => (float)(r.WingSpeed.Sum / Math.Max(r.WingSpeed.Count, 1)));
    }

    /// <summary>
    /// Mean and standard error: a spread of 2 over 100 matches prints as +-0.20.
    /// </summary>
    private static string Cell(Summary summary, Func<MatchRecord, float> value) =>
        string.Create(CultureInfo.InvariantCulture, $"{summary.Mean(value),8:0.00} +-{summary.Spread(value) / Math.Sqrt(summary.Count):0.00}");

    private static Summary Play(Options options, int[] slots, float value, float height, PlayerProperty[] traits)
    {
        var config = SampleMatch.Config(options.Minutes, 70, 70);
        // Both teams are levelled first and the chosen slots changed afterwards; in the other
        // order the levelling would wipe out the very difference to be tried. The keys are copied
        // to a list because the loop writes to the collection they come from.
        foreach (var player in config.TeamData.SelectMany(t => t.Players))
        {
            player.Height = UsualHeight;
            foreach (var trait in player.Properties.Keys.ToList()) player.Properties[trait] = Usual;
        }
        // Only the first team is changed, which is why the callers count the shots of side 0.
        foreach (var player in slots.Select(slot => config.TeamData[0].Players[slot]))
        {
            player.Height = height;
            foreach (var trait in traits) player.Properties[(int)trait] = value;
        }
        return new(Batch.Play(config, options.Matches, options.Seed, options.Threads));
    }
}
