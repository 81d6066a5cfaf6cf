using System.Numerics;

namespace MatchBatch;

/// <summary>Every kind of kick out of every kind of run: how long after the key's release does the leg move, and the ball leave?</summary>
internal static class LagDrill
{
    /// <summary>Counted for a kick that never came.</summary>
    public const int Never = 150;

    public static readonly string[] Situations =
        ["standing", "running", "sprinting", "turning", "turning in a sprint", "just received", "sprinting among opponents"];

    private static readonly InputFunction[] Keys = [InputFunction.Shortpass, InputFunction.Longpass, InputFunction.Highpass, InputFunction.Shot];

    public static void Run(int tries)
    {
        List<(int Leg, int Ball)> all = [];
        foreach (var situation in Situations)
        {
            var lags = Measure(situation, tries);
            if (lags.Count > 0) Print(situation, lags);
            all.AddRange(lags);
        }
        Print("all", all);
    }

    /// <summary>In steps, for so many tries.</summary>
    public static List<(int Leg, int Ball)> Measure(string situation, int tries)
    {
        List<(int, int)> lags = [];
        for (var i = 0; i < tries; i++)
        {
            var trainee = new Trainee(0.5f, (ulong)i);
            var luck = new Rng((ulong)i + 11);
            trainee.GetBall(new(luck.Between(-10, 10), luck.Between(-10, 10)));
            if (!situation.Contains("opponents")) trainee.SendOpponentsAway();
            Prepare(trainee, situation, ref luck);
            var key = Keys[i % Keys.Length];
            trainee.Press(key, i % 3 == 0 ? (int)luck.Between(15, 50) : (int)luck.Between(3, 12));
            if (trainee.Match is not { Live: true, Owner: { Side.Index: 0 } man }) continue;
            var lag = Release(trainee, man, key);
            // A tackle that comes before the foot can is no delay.
            if (lag.Ball > Kicks.Windup * 2 || trainee.Match.LastToucher == man && trainee.Match.Flight.Open) lags.Add(lag);
        }
        return lags;
    }

    private static void Prepare(Trainee trainee, string situation, ref Rng luck)
    {
        var anyWay = Trainee.Arrows(Calc.Direction(luck.Between(-MathF.PI, MathF.PI)));
        if (situation.Contains("sprint")) trainee.Press(InputFunction.Sprint, 0);
        if (situation == "just received") PassOn(trainee, anyWay);
        else trainee.Steer(situation == "standing" ? default : new(1, 0), (int)luck.Between(120, 220));
        if (situation is not ("running" or "sprinting")) trainee.Steer(anyWay, (int)luck.Between(0, situation == "just received" ? 12 : 35));
    }

    private static void PassOn(Trainee trainee, Vector2 then)
    {
        var man = trainee.Man!;
        trainee.Steer(Trainee.Arrows(man.Side.Men.Where(m => m != man).MinBy(m => Vector2.Distance(m.Position, man.Position))!.Position - man.Position), 5);
        trainee.Press(InputFunction.Shortpass, 10);
        trainee.Release(InputFunction.Shortpass, 30);
        trainee.Steer(then, 1);
        trainee.Until(() => trainee.Match.Owner is { } owner && owner != man, 300);
    }

    private static (int Leg, int Ball) Release(Trainee trainee, Man man, InputFunction key)
    {
        var (match, from, leg) = (trainee.Match, trainee.Match.Now, Never);
        trainee.Release(key, 0);
        while (match.Now - from < Never && match.Owner == man && match.Live)
        {
            trainee.Wait(1);
            if (leg == Never && Swings.IsSwing(man.Action)) leg = match.Now - from;
        }
        return (leg, match.Now - from);
    }

    private static void Print(string name, List<(int Leg, int Ball)> lags) =>
        Console.WriteLine($"{name,-26} {lags.Count,4} kicks: leg moves after {Spread(lags.Select(static l => l.Leg))}; "
            + $"ball leaves after {Spread(lags.Select(static l => l.Ball))}");

    private static string Spread(IEnumerable<int> steps)
    {
        int[] sorted = [.. steps.Order()];
        float At(int percent) => sorted[sorted.Length * percent / 100] / 100f;
        return $"{At(50):F2} s (9 in 10 {At(90):F2}, 99 in 100 {At(99):F2}, worst {sorted[^1] / 100f:F2})";
    }
}
