using System.Numerics;

namespace MatchBatch;

/// <summary>Counts the men to whom a side could play the ball forward: after it has won it, at its goal kicks, and before the other goal.</summary>
internal sealed class AheadObserver(Match match, MatchRecord record)
{
    private const int Sampled = 50;

    /// <summary>Steps for which the ball must have been before the goal: who joins an attack has come by then.</summary>
    private const int There = 300;
    private const float LastThird = Pitch.HalfLength / 3, Ahead = 3;

    private static readonly (int Steps, string Name)[] Moments = [(100, "1 s"), (200, "2 s"), (400, "4 s")];

    private Side? holding;
    private int wonAt, awaySince;
    private bool stopped;

    public void Step()
    {
        if (match.Restarts is { Stage: Stage.Taking, Kind: GameMode.GoalKick }) NoteGoalKick(match.Restarts.Side);
        stopped |= !match.Live;
        if (!match.Live) return;
        if ((match.Owner ?? match.Holder)?.Side is { } side && side != holding)
        {
            var fromPlay = holding is not null && !stopped && Own(side, match.Ball.Ground) is > -42 and < 10;
            (holding, wonAt, stopped) = (side, fromPlay ? match.Now : -1, false);
        }
        if (match.InPossession is not { } attacker) return;
        if (Own(attacker, match.Ball.Ground) < LastThird) awaySince = match.Now;
        else if (match.Now - awaySince > There && match.Now % Sampled == 0) Note(attacker, "last third: mates there", Count(attacker, LastThird));
        if (wonAt < 0 || attacker != holding) return;
        foreach (var (steps, name) in Moments)
            if (match.Now - wonAt == steps) NoteWon(attacker, name);
    }

    private static float Own(Side side, Vector2 point) => point.X * side.Direction;

    private void Note(Side side, string what, double value) => record.NoteSupport(side, what, value);

    private int Count(Side side, float from) => side.Men.Count(m => m is { Off: false, IsKeeper: false } && m != match.Owner && Own(side, m.Position) > from);

    private void NoteWon(Side side, string after)
    {
        var ahead = Count(side, Own(side, match.Ball.Ground) + Ahead);
        Note(side, $"won: mates ahead after {after}", ahead);
        Note(side, $"won: fewer than two after {after}", ahead < 2 ? 1 : 0);
    }

    private void NoteGoalKick(Side side)
    {
        const float far = 25, room = 5;
        bool IsFree(Man man) => !side.Other.Men.Any(o => !o.Off && Vector2.Distance(o.Position, man.Position) < room);
        var mates = side.Men.Where(m => m is { Off: false, IsKeeper: false } && Own(side, m.Position) > far - Pitch.HalfLength).ToList();
        Note(side, "goal kick: mates 25 m ahead", mates.Count);
        Note(side, "goal kick: free ones of them", mates.Count(IsFree));
    }
}
