/*
 * Run picks the spot and the aims for the kind of set piece, then prints one line for the computer
 * and one for each aim. Print plays the matches of a line in parallel and counts how often each
 * outcome occurs. Take plays a single match: it runs in, stops for the set piece, lets the user
 * aim if there is an aim, and names what came of it as a short text. Equal texts form one group,
 * so their wording is what the statistics count by.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>Lets the computer take the same set piece again and again, then a user who aims it at several points, and prints what comes of it.</summary>
internal static class KickTrial
{
    private const int Watched = 900;

    private static readonly float[] Sides = [-3.4f, -2.4f, 0, 2.4f, 3.4f], Heights = [0.3f, 1.2f, 2.1f];

    public static void Run(Options options, GameMode kind)
    {
        // In the attacking side's view: x to the goal, y to the left.
        var spot = kind switch
        {
            GameMode.Corner => new Vector2(54.7f, 35.7f),
            GameMode.Penalty => new Vector2(44, 0),
            _ => options.Spot,
        };
        // A corner is tried at 16 points on the ground before the goal, other kinds at 15 points
        // on the goal line, five across at three heights.
        Vector3[] aims = kind == GameMode.Corner
            ? [.. new[] { 44f, 46.5f, 49, 51.5f }.SelectMany(static x => new[] { -7f, -2, 2, 6 }.Select(y => new Vector3(x, y, 0)))]
            : [.. Heights.SelectMany(static z => Sides.Select(y => new Vector3(55, y, z)))];
        Print(options, $"{kind} of the computer", i => Take(options, kind, spot, null, i));
        foreach (var aim in aims)
            Print(options, FormattableString.Invariant($"{kind} to {aim.X:0.0},{aim.Y:0.0},{aim.Z:0.0}"), i => Take(options, kind, spot, aim, i));
    }

    private static void Print(Options options, string name, Func<int, string> take)
    {
        var results = new string[options.Matches];
        // Each task plays its own match and writes only its own place in the array, so no lock is
        // needed.
        Parallel.For(0, results.Length, Batch.Cores(options.Threads), i => results[i] = take(i));
        // The most frequent outcome comes first: 30 of 200 matches that end in "saved" print as
        // "saved 15.0%".
        Console.WriteLine($"{name}: " + string.Join(", ", results.GroupBy(static r => r).OrderByDescending(static g => g.Count())
            .Select(g => FormattableString.Invariant($"{g.Key} {g.Count() * 100f / results.Length:0.0}%"))));
    }

    /// <param name="aim">Where the user aims; null if the computer takes it.</param>
    private static string Take(Options options, GameMode kind, Vector2 spot, Vector3? aim, int number)
    {
        var config = aim is null
            ? SampleMatch.Config(options.Minutes, options.AbilityA, options.AbilityB)
            : SampleMatch.WithUser(options.Minutes, options.AbilityA, options.AbilityB, options.Difficulty, options.Seed);
        // The seed depends on the number but not on the aim, so each aim meets the same series:
        // seed 2 and number 5 give 2000011.
        var match = new Match(new MatchSetup(config, options.Seed * 1000003 + (ulong)number));
        void Play(int steps)
        {
            for (var i = 0; i < steps; i++) match.Step();
        }
        Play(400);
        match.Restarts.Stop(kind, match.Sides[0], spot);
        while (match.Restarts.Stage != Stage.Ready) match.Step();
        if (aim is { } point)
        {
            // The gesture comes only after the restart is ready and another half second has
            // passed.
            Play(50);
            var function = kind == GameMode.Corner ? InputFunction.Longpass : InputFunction.Shot;
            match.User.Gesture(new HvInput { Func = function, Vec = { point.X, point.Y, point.Z, 0, 0, 1 }, Angle = options.Curl });
        }
        while (!match.Live) match.Step();
        // Read once the ball is live, so saves from the time before the set piece don't count.
        var saves = match.Sides[1].Counts.Saves;
        var again = "";
        // Follows play for at most 9 s, or until the ball is dead.
        for (var i = 0; i < Watched && match.Live; i++)
        {
            match.Step();
            // A shot of the attackers whose flight is no longer from a restart means that the set
            // piece itself didn't decide it.
            if (match.Flight is { Kind: KickKind.Shot, Restart: GameMode.Normal } shot && shot.Kicker!.Side == match.Sides[0]) again = " after a shot";
        }
        // The order matters: a ball that is saved and then put in counts as a goal.
        if (match.Sides[0].Score > 0) return $"goal{again}";
        if (match.Sides[1].Counts.Saves > saves) return "saved";
        // Still live means cleared. A dead ball is named by the restart that follows, with a goal
        // kick called wide.
        return (match.Live ? "cleared" : match.Restarts.Kind == GameMode.GoalKick ? "wide" : $"{match.Restarts.Kind}") + again;
    }
}
