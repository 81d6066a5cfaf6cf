/*
 * Prints one line for running and one for sprinting, each from fresh matches in which Alone has
 * cleared the pitch around the trainee. Start measures the way from standing, the speed after that
 * and the largest gap to the ball. Turn repeats a change of direction over 12 seeds and sums up
 * how man and ball follow it. Distances are in metres, and 100 steps make a second.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>Running with the ball: how soon man and ball follow the arrows, how far the ball gets away, and what the sprint is worth.</summary>
internal static class RunDrill
{
    public static void Run(float difficulty)
    {
        foreach (var sprint in new[] { false, true })
        {
            var (reach, top, gap) = Start(difficulty, sprint);
            var start = $"from standing {reach[0]:F1} m after 1 s, {reach[1]:F1} after 2 s";
            Console.Write($"{(sprint ? "sprint" : "run"),-7} {start}, then {top:F1} m/s, ball up to {gap:F1} m away; turns:");
            foreach (var turn in new[] { 45, 90, 135, 180 }) Console.Write($"  {turn}: {Turn(difficulty, sprint, turn)}");
            Console.WriteLine();
        }
    }

    private static Trainee Alone(float difficulty, ulong seed)
    {
        var trainee = new Trainee(difficulty, seed);
        trainee.GetBall(new(-15, 0));
        // Nobody shall disturb him.
        foreach (var man in trainee.Match.Men)
            if (man != trainee.Man) man.Put(new(man.Position.X * 0.1f, man.Position.Y > 0 ? 34 : -34), 0);
        // Being busy without end keeps the others where they were put, while 0 leaves the trainee
        // free to act.
        foreach (var man in trainee.Match.Men) man.BusyUntil = man == trainee.Man ? 0 : int.MaxValue;
        return trainee;
    }

    private static (float[] Reach, float Top, float Gap) Start(float difficulty, bool sprint)
    {
        var trainee = Alone(difficulty, 1);
        var man = trainee.Man!;
        var from = man.Position;
        // With 0 steps no time passes, so the key is already down when the run starts. It stays
        // down, as nothing releases it.
        if (sprint) trainee.Press(InputFunction.Sprint, 0);
        trainee.Steer(new(1, 0), 100);
        var one = Vector2.Distance(from, man.Position);
        trainee.Wait(100);
        var two = Vector2.Distance(from, man.Position);
        var gap = 0f;
        for (var i = 0; i < 200; i++)
        {
            trainee.Wait(1);
            gap = MathF.Max(gap, Vector2.Distance(man.Position, trainee.Match.Ball.Ground));
        }
        // The last 200 steps take 2 s, so half the distance gained is the speed: from 10 m to 26 m
        // gives 8 m/s.
        return ([one, two], (Vector2.Distance(from, man.Position) - two) / 2, gap);
    }

    private static string Turn(float difficulty, bool sprint, int degrees)
    {
        float follows = 0, ball = 0, wide = 0, slow = 99;
        var kept = 0;
        for (var seed = 0ul; seed < 12; seed++)
        {
            var trainee = Alone(difficulty, seed);
            var man = trainee.Man!;
            if (sprint) trainee.Press(InputFunction.Sprint, 0);
            // The run-up lasts from 200 to 299 steps depending on the seed, so the turn doesn't
            // always meet the ball at the same moment between two touches.
            trainee.Steer(new(1, 0), 200 + (int)seed * 9);
            var way = Calc.Direction(degrees * MathF.PI / 180);
            var from = man.Position;
            trainee.Steer(way, 1);
            int man90 = 0, ball90 = 0;
            for (var i = 1; i < 200; i++)
            {
                trainee.Wait(1);
                // A dot product above 0.94 means within about 20 degrees of the new way. The 0
                // marks that it hasn't happened yet, so only the first such step is kept.
                if (man90 == 0 && Vector2.Dot(Calc.Unit(man.Velocity), way) > 0.94f && man.Velocity.Length() > 2) man90 = i;
                if (ball90 == 0 && Vector2.Dot(Calc.Unit(trainee.Match.Ball.GroundVelocity), way) > 0.94f) ball90 = i;
                slow = MathF.Min(slow, man.Velocity.Length());
            }
            if (trainee.Match.Owner == man) kept++;
            follows += man90;
            ball += ball90;
            // Only the part of the way across the new direction counts, which is how far the turn
            // carried him wide.
            wide += MathF.Abs(Vector2.Dot(man.Position - from, Calc.Left(way)));
        }
        // 1200 is 12 runs times 100 steps a second, so a sum of 720 steps prints as 0.60 s. The
        // slowest speed is the least of all the runs, not a mean.
        return $"man {follows / 1200:F2} s, ball {ball / 1200:F2} s, {wide / 12:F1} m wide, slowest {slow:F1}, kept {kept} of 12;";
    }
}
