/*
 * Prints a row for each place and a column for each time the shot key is held. Try makes up to 120
 * attempts for such a pair, ten in each of 12 seeded matches, and reads the outcome from the
 * change in the side's score and its count of shots on target. Attempts that bring no shot are
 * left out of the shares.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>Shots out of the run, from several places and with several charges: does it matter how one aims and presses?</summary>
internal static class ShotDrill
{
    private static readonly (string Name, Vector2 Place)[] Places =
        [("close 8 m", new(45, 1)), ("spot 12 m", new(41, 0)), ("corner of the box", new(41, 13)), ("edge 18 m", new(35, 2)), ("25 m", new(28, 3))];

    public static void Run(float difficulty)
    {
        Console.WriteLine($"shots at difficulty {difficulty:F1}: goals / on target / saved or blocked, and how fast");
        foreach (var (name, place) in Places)
        {
            Console.Write($"{name,-18}");
            // The charge is the number of steps for which the key is held, so 28 stands for 0.28
            // s.
            foreach (var charge in new[] { 5, 15, 28, 50 }) Console.Write($"   {charge / 100f:F2} s: {Try(difficulty, place, charge)}");
            Console.WriteLine();
        }
    }

    private static string Try(float difficulty, Vector2 place, int charge)
    {
        int done = 0, goals = 0, aimed = 0;
        float speed = 0, wait = 0;
        for (var seed = 0ul; seed < 12; seed++)
        {
            var trainee = new Trainee(difficulty, seed);
            var luck = new Rng(seed + 5);
            for (var i = 0; i < 10; i++)
            {
                var side = trainee.Match.Sides[0];
                // He starts 4 m short of the place, since he runs towards goal for 60 steps before
                // he shoots.
                trainee.GetBall(place - new Vector2(4, luck.Between(-2, 2)));
                trainee.Steer(Trainee.Arrows(new(1, 0)) * side.Direction, 60);
                // Even tries aim at one forward diagonal and odd ones at the other, so both sides
                // of the goal get their share.
                trainee.Steer(Trainee.Arrows(new Vector2(1, i % 2 == 0 ? 1 : -1)) * side.Direction, 5);
                trainee.Press(InputFunction.Shot, charge);
                // The counts run on through all tries of a match, so only their growth from here
                // on belongs to this shot.
                var (score, targets, from) = (side.Score, side.Counts.OnTarget, trainee.Match.Now);
                if (trainee.Match.Owner?.Side != side) continue;
                trainee.Release(InputFunction.Shot);
                if (!trainee.Until(() => trainee.Match.Flight.Kind == KickKind.Shot && trainee.Match.Flight.Since > from, 100)) continue;
                done++;
                wait += trainee.Match.Now - from;
                speed += trainee.Match.Ball.Speed;
                trainee.Until(() => !trainee.Match.Live || trainee.Match.Flight.Over, 250);
                if (side.Score > score) goals++;
                if (side.Counts.OnTarget > targets) aimed++;
            }
        }
        // With no shot at all the divisor is 1, and the line shows zeros instead of failing.
        var tries = Math.Max(done, 1);
        return $"{100f * goals / tries,3:F0} / {100f * aimed / tries,3:F0} % of {done}, {speed / tries:F0} m/s after {wait / tries / 100:F2}";
    }
}
