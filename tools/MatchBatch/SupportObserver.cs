/*
 * Notes, under a name and for each side, how team-mates place themselves around the outfield man
 * who has the ball. These figures are sampled every 25 steps of live play, while through balls are
 * followed at each step, from the moment one is seen until it is over, another kick replaces it or
 * play stops. Positions are multiplied by the side's direction, so that a positive X lies towards
 * the goal it attacks, whichever way it plays. Step is meant to be called once for each step of
 * the match, or short flights would be missed.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>Watches how a side helps its man on the ball: who is near him, who runs along, who waits before the goal, and how through balls are met.</summary>
internal sealed class SupportObserver(Match match, MatchRecord record)
{
    private const int Sampled = 25;

    private Flight pass;
    /// <summary>
    /// Where the receiver stood when the through ball was first seen; his run is measured from
    /// here.
    /// </summary>
    private Vector2 receiverAt;
    private bool open;

    public void Step()
    {
        // Has to come before the return below: a through ball may end between two samples, and one
        // that ends in dead play counts as out or offside.
        FollowThroughBall();
        if (!match.Live || match.Now % Sampled != 0 || match.Owner is not { IsKeeper: false } owner) return;
        var mates = owner.Side.Men.Where(m => m is { Off: false, IsKeeper: false } && m != owner).ToList();
        var own = owner.Position * owner.Side.Direction;
        if (own.X > -25) NoteCompany(owner, mates);
        if (own.X is > -15 and < 35 && owner.Velocity.X * owner.Side.Direction > 4.5f) NoteBreak(owner, mates);
        if (own.X > 42 && MathF.Abs(own.Y) > 9) NoteBox(owner.Side, own, mates);
    }

    private void Note(Side side, string what, double value) => record.NoteSupport(side, what, value);

    /// <summary>
    /// Yes is 1 and no is 0, so that the mean of the notes is a share: yes in three samples of four
    /// gives 0.75.
    /// </summary>
    private void Note(Side side, string what, bool value) => Note(side, what, value ? 1 : 0);

    private void NoteCompany(Man owner, List<Man> mates)
    {
        float Away(Man man) => Vector2.Distance(man.Position, owner.Position);
        Note(owner.Side, "carrier: mates within 6 m", mates.Count(m => Away(m) < 6));
        Note(owner.Side, "carrier: two or more within 7 m", mates.Count(m => Away(m) < 7) > 1);
        Note(owner.Side, "carrier: a free short pass", mates.Any(m => Away(m) is > 5 and < 14 && IsFree(owner, m)));
        Note(owner.Side, "carrier: nobody within 15 m", !mates.Any(m => Away(m) < 15));
        var near = mates.Where(m => Away(m) < 25).ToList();
        // With fewer than two mates near, nobody has a neighbour and Min would throw on the empty
        // sequence. Such samples are left out of this figure.
        if (near.Count < 2) return;
        float ToNeighbour(Man man) => near.Where(m => m != man).Min(m => Vector2.Distance(m.Position, man.Position));
        Note(owner.Side, "mates: metres between neighbours", near.Average(ToNeighbour));
    }

    private static bool IsFree(Man owner, Man mate)
    {
        // An opponent blocks the pass when he is less than 1.3 m from the line to the mate, save
        // at its very start beside the carrier. The other side's keeper counts too, as only men
        // who are off are skipped.
        bool Blocks(Man other) => Calc.DistanceToStretch(other.Position, owner.Position, mate.Position, out var along) < 1.3f && along > 0.1f;
        return !owner.Side.Other.Men.Any(o => !o.Off && Blocks(o));
    }

    private void NoteBreak(Man owner, List<Man> mates)
    {
        bool IsAlong(Man man) =>
            (man.Position.X - owner.Position.X) * owner.Side.Direction > -5 && Vector2.Distance(man.Position, owner.Position) < 30;
        var along = mates.Where(IsAlong).ToList();
        Note(owner.Side, "break: mates along", along.Count);
        // On the wing there is room on one side only.
        if (MathF.Abs(owner.Position.Y) > 14) return;
        // Needs no turning by the side's direction, since both ways across the pitch are asked
        // for.
        bool Beside(int way) => along.Any(m => (m.Position.Y - owner.Position.Y) * way > 4);
        Note(owner.Side, "break: one on each side", Beside(1) && Beside(-1));
    }

    private void NoteBox(Side side, Vector2 ball, List<Man> mates)
    {
        // Mirrors the spots below so that a positive y is the ball's side. With the ball at y =
        // -12 the near post is looked for at (50, -4) and the far post at (49, 5). The caller asks
        // for more than 9 m off the middle, so the sign is not 0.
        var near = MathF.Sign(ball.Y);
        bool Any(float x, float y, float room) => mates.Any(m => Vector2.Distance(m.Position * side.Direction, new(x, y * near)) < room);
        Note(side, "byline: mates in the box", mates.Count(m => Pitch.InBox(m.Position, side.Direction)));
        Note(side, "byline: for the cut-back", Any(43, 1, 5));
        Note(side, "byline: at the near post", Any(50, 4, 4.5f));
        Note(side, "byline: at the far post", Any(49, -5, 5));
    }

    private void FollowThroughBall()
    {
        // The old pass is closed before a new one is taken up, as one through ball may directly
        // follow another and would overwrite it. The step at which a flight began serves as its
        // identity, so a pass already closed is not opened again.
        if (open && (match.Flight.Since != pass.Since || match.Flight.Over || !match.Live)) NoteEnd();
        if (match.Flight.Since == pass.Since || match.Flight is not { Open: true, Kind: KickKind.Through, Receiver: { } receiver }) return;
        (pass, receiverAt, open) = (match.Flight, receiver.Position, true);
    }

    private void NoteEnd()
    {
        open = false;
        var side = pass.Kicker!.Side;
        // Who got the ball: nobody in dead play, the kicker if it was played on at first touch, or
        // else whoever has it now.
        var taker = match.Live ? match.Flight.Since != pass.Since ? match.Flight.Kicker : match.Owner ?? match.Holder : null;
        Note(side, "through: arrives", taker?.Side == side);
        Note(side, "through: the keeper's", taker is { IsKeeper: true } && taker.Side != side);
        Note(side, "through: out or offside", !match.Live);
        // A pass is stored only with a receiver, so a missing taker leaves here too and the lines
        // below may rely on him.
        if (taker != pass.Receiver) return;
        Note(side, "through: met in the stride", taker!.Velocity.X * side.Direction > 4);
        Note(side, "through: metres he ran forward", (taker.Position.X - receiverAt.X) * side.Direction);
    }
}
