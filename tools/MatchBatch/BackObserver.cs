using System.Numerics;

namespace MatchBatch;

/// <summary>Looks how a side stands against a carrier in its own third: whether its men crowd, and whether who is before him stays there.</summary>
internal sealed class BackObserver(Match match, MatchRecord record)
{
    private const int Sampled = 25;

    /// <summary>So many men who are all within so many metres of one of them are a crowd.</summary>
    private const int Crowd = 4;
    private const float Close = 4;

    /// <summary>Who is so many metres behind the carrier runs after him.</summary>
    private const float Trailing = 2;

    /// <summary>Who is so near could have kept the carrier before him, and who runs away from his goal so fast didn't try.</summary>
    private const float Reach = 6, Outwards = 1.5f;

    /// <summary>Set pieces bring men together; so many steps later they have spread again.</summary>
    private const int Settled = 800;

    private readonly bool[] before = new bool[match.Men.Length];
    private Man? carrier;
    private int restartAt = -Settled;

    public void Step()
    {
        if (match.Restarts is { Stage: not Stage.Live, Kind: GameMode.Corner or GameMode.FreeKick }) restartAt = match.Now;
        if (!match.Live || match.Owner is not { IsKeeper: false } owner || owner.Position.X * owner.Side.Direction < Pitch.HalfLength / 3)
        {
            carrier = null;
            return;
        }
        var side = owner.Side.Other;
        NotePassed(side, owner);
        if (match.Now % Sampled != 0 || match.Now - restartAt < Settled) return;
        var men = side.Men.Where(static m => m is { Off: false, IsKeeper: false }).ToList();
        record.NoteSupport(side, "own third: a crowd, %", Gather(men, Crowd) ? 100 : 0);
        record.NoteSupport(side, "own third: three trail together, %", Gather([.. men.Where(m => !IsBefore(m, owner, -Trailing))], 3) ? 100 : 0);
        record.NoteSupport(side, "own third: only the keeper ahead, %", men.Any(m => IsBefore(m, owner)) ? 0 : 100);
        record.NoteSupport(side, "own third: men goal-side", men.Count(m => IsBefore(m, owner)));
    }

    private static bool Gather(List<Man> men, int count) =>
        men.Exists(m => men.Count(o => Vector2.Distance(o.Position, m.Position) < Close) >= count);

    private static bool IsBefore(Man man, Man owner, float by = 0) =>
        Vector2.Dot(Pressing.ToGoal(man.Side, owner.Position), man.Position - owner.Position) > by;

    /// <summary>Of the men whom the carrier gets behind him, those who ran past him themselves.</summary>
    private void NotePassed(Side side, Man owner)
    {
        if (owner != carrier) Array.Clear(before);
        carrier = owner;
        foreach (var man in side.Men)
        {
            if (man.Off || man.IsKeeper || man.BusyUntil > match.Now) continue;
            var stands = IsBefore(man, owner);
            var near = Vector2.Distance(man.Position, owner.Position) < Reach;
            var outwards = -Vector2.Dot(Pressing.ToGoal(side, owner.Position), man.Velocity);
            if (before[man.Index] && !stands && near) record.NoteSupport(side, "own third: passed men ran out, %", outwards > Outwards ? 100 : 0);
            before[man.Index] = stands && near;
        }
    }
}
