using System.Numerics;

namespace MatchBatch;

/// <summary>The computer shoots unhindered from several distances: how much of it goes in?</summary>
internal static class AfarDrill
{
    private const int Tries = 400;

    public static void Run(float minutes)
    {
        foreach (var distance in new[] { 8f, 11, 14, 17, 20, 23, 26, 30 })
        {
            int goals = 0, aimed = 0;
            for (var i = 0; i < Tries; i++)
            {
                var match = Alone(minutes, (ulong)i, new(55 - distance, i % 9 - 4));
                match.Attack.Shoot(match.Owner!);
                match.Kicks.Strike(match.Owner!);
                for (var step = 0; step < 300 && match.Live && match.Holder is null; step++) match.Step();
                goals += match.Sides[0].Score;
                aimed += match.Sides[0].Counts.OnTarget;
            }
            Console.WriteLine(FormattableString.Invariant($"{distance,3} m: {aimed / (float)Tries:0%} on target, {goals / (float)Tries:0%} in"));
        }
        Console.WriteLine(FormattableString.Invariant($"penalties: {PenaltyDrill.Scored(minutes):0%} in"));
    }

    private static Match Alone(float minutes, ulong seed, Vector2 at)
    {
        var match = new Match(new MatchSetup(SampleMatch.Config(minutes, 70, 70), seed));
        while (!match.Live) match.Step();
        match.Restarts.GoOn(GameMode.Normal, match.Sides[0], at);
        var shooter = match.Owner!;
        shooter.Heading = 0;
        match.Sides[1].Keeper.Put(Keepers.Post(match.Sides[1], at), MathF.PI);
        foreach (var man in match.Men.Where(man => man != shooter && !man.IsKeeper))
        {
            man.Put(new(-20, man.Index), 0);
            man.BusyUntil = int.MaxValue;
        }
        return match;
    }
}
