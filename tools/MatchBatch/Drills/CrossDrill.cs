using System.Numerics;

namespace MatchBatch;

/// <summary>A run down the wing, a cross, and the shot key while it flies: is anybody in the box, and does he get his head or foot to it?</summary>
internal static class CrossDrill
{
    public static void Run(float difficulty)
    {
        foreach (var start in new[] { 5, 25 })
        {
            int done = 0, inBox = 0, blocked = 0, shots = 0, headers = 0, goals = 0;
            for (var seed = 0ul; seed < 300; seed++)
            {
                var trainee = new Trainee(difficulty, seed);
                var (match, luck) = (trainee.Match, new Rng(seed + 3));
                if (RunDownTheWing(trainee, start, seed % 2 == 0 ? 1 : -1, ref luck) is not { } man) continue;
                done++;
                inBox += man.Side.Men.Count(m => m != man && Pitch.InBox(m.Position, 1, 2));
                trainee.Wait(30);
                if (match.LastToucher != man) blocked++;
                trainee.Steer(new(1, 0), (int)luck.Between(0, 50));
                trainee.Press(InputFunction.Shot, 20);
                trainee.Release(InputFunction.Shot);
                trainee.Until(() => match.LastToucher != man || !match.Live, 300);
                if (match.Flight.Kind != KickKind.Shot || match.Flight.Kicker!.Side != man.Side) continue;
                shots++;
                if (match.Flight.Headed) headers++;
                trainee.Until(() => !match.Live, 150);
                goals += man.Side.Score;
            }
            var outcome = $"{blocked} blocked, {shots} shots, of them {headers} headers, {goals} goals";
            Console.WriteLine($"from {start} m at difficulty {difficulty:F1}: {done} crosses, {inBox / (float)done:F1} men in the box, {outcome}");
        }
    }

    /// <summary>The man who has crossed, if he got that far.</summary>
    private static Man? RunDownTheWing(Trainee trainee, float start, int wing, ref Rng luck)
    {
        var match = trainee.Match;
        trainee.GetBall(new(start, wing * luck.Between(22, 32)));
        var (man, end) = (trainee.Man!, luck.Between(34, 48));
        foreach (var other in man.Side.Other.Men)
            if (other.Position.Y * wing > 12) other.Put(new(start - 3, other.Position.Y), 0);
        trainee.Press(InputFunction.Sprint, 0);
        trainee.Steer(new Vector2(1, 0), 1);
        trainee.Until(() => man.Position.X > end || match.Owner != man, 900);
        trainee.Steer(new(0, -wing), 3);
        trainee.Press(InputFunction.Highpass, (int)luck.Between(8, 35));
        trainee.Release(InputFunction.Highpass);
        return match.Owner == man && trainee.Until(() => match.Owner != man, 100) && match.Flight.Kicker == man ? man : null;
    }
}
