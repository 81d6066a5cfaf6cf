/*
 * Plays one short pass per match in 60 matches for each angle between the pass and the stick. The
 * stick turns to the new way while the ball is coming, and the receiver is then watched in two
 * stages: until he runs that way, and until 2 s after he got the ball. Passes that don't reach the
 * chosen mate within 300 steps don't count as done.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>The stick already points somewhere while a pass comes: does the receiver take the ball that way?</summary>
internal static class TouchDrill
{
    public static void Run(float difficulty)
    {
        foreach (var turn in new[] { 0, 45, 90, 135, 180 })
        {
            int done = 0, kept = 0, away = 0;
            float time = 0, metres = 0, least = 99;
            for (var seed = 0ul; seed < 60; seed++)
            {
                var trainee = new Trainee(difficulty, seed);
                trainee.GetBall(new(-10, seed % 20 - 10f));
                var man = trainee.Man!;
                // Takes the nearest outfield mate beyond 9 m, so that there is time to turn the
                // stick before the ball arrives.
                var mate = man.Side.Men.Where(m => m != man && !m.IsKeeper && Vector2.Distance(m.Position, man.Position) > 9)
                    .MinBy(m => Vector2.Distance(m.Position, man.Position))!;
                var pass = Vector2.Normalize(mate.Position - man.Position);
                trainee.Steer(pass, 5);
                trainee.Press(InputFunction.Shortpass, 10);
                trainee.Release(InputFunction.Shortpass, 15);
                // Odd seeds turn to the other side: 90 degrees becomes 90 or -90.
                var way = Calc.Rotate(pass, turn * MathF.PI / 180 * (seed % 2 == 0 ? 1 : -1));
                trainee.Steer(way, 1);
                if (!trainee.Until(() => trainee.Match.Owner == mate, 300)) continue;
                done++;
                var (from, place) = (trainee.Match.Now, mate.Position);
                // He runs that way once he makes more than 3.5 m/s along it and heads within about
                // 26 degrees of it.
                trainee.Until(() =>
                    trainee.Match.Owner != mate || (Vector2.Dot(mate.Velocity, way) > 3.5f && Vector2.Dot(Calc.Unit(mate.Velocity), way) > 0.9f), 300);
                if (trainee.Match.Owner != mate) continue;
                kept++;
                time += trainee.Match.Now - from;
                if (trainee.Match.Now - from > 150) away++;
                // The limit counts from his first touch, so the metres compare over the same 2 s
                // however soon he turned.
                trainee.Until(() => trainee.Match.Owner != mate || trainee.Match.Now - from >= 200, 200);
                var won = Vector2.Dot(mate.Position - place, way);
                metres += won;
                // The least gain covers only those who still have the ball at the end.
                if (trainee.Match.Owner == mate) least = MathF.Min(least, won);
            }
            var turned = $"{kept} of {done} keep the ball and run that way after {time / Math.Max(kept, 1) / 100:F2} s, {away} take longer than 1.5 s";
            Console.WriteLine($"stick {turn,3} degrees off the pass: {turned}; {metres / Math.Max(kept, 1):F1} m won after 2 s, at least {least:F1}");
        }
    }
}
