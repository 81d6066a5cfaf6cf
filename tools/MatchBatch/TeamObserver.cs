/*
 * Finds events by comparing the match with what was remembered from the steps before: the ball
 * changes sides, a kick begins, a goal is added, a ball goes through a body. At each it notes in
 * the record who stood where. A shot becomes the current attempt, which later steps complete with
 * on target, blocked or goal until the next kick replaces it. In live play Step also marks runs
 * down the wing, which later shots refer to, and samples the shape of both sides every 50 steps.
 * It must run at each step, since the times are counted in them.
 */
using System.Numerics;

namespace MatchBatch;

/// <summary>Watches how sides attack and defend together: who is where at a shot, at a cross and in between.</summary>
internal sealed class TeamObserver(Match match, MatchRecord record)
{
    private const int Sampled = 50, WingRunCounts = 1000, CornerCounts = 1000, Settled = 300;

    /// <summary>Steps from a corner to the goal that it brings, and from a shot to the next one that makes use of it.</summary>
    private const int CornerBrings = 800, ReboundCounts = 400;

    private readonly Passage[] passages = new Passage[match.Men.Length];
    /// <summary>
    /// Starts so far back that no early shot counts as following a run: at step 0 the difference is
    /// 1000, which is not below the limit. The corner's time starts in the past for the same
    /// reason.
    /// </summary>
    private readonly int[] wingRunAt = [-WingRunCounts, -WingRunCounts];
    private Side? holding;
    private int heldSince, restartAt, cornerAt = -CornerCounts, kickAt = -1, shotAt, goals;
    /// <summary>
    /// Last kick other than a shot since the ball changed sides; cleared at each change.
    /// </summary>
    private Flight lastKick;
    private Attempt? attempt;

    public void Step()
    {
        if (match.Restarts.Stage == Stage.Taking) restartAt = match.Now;
        if (match.Restarts is { Stage: Stage.Taking, Kind: GameMode.Corner }) cornerAt = match.Now;
        var side = (match.Owner ?? match.Holder)?.Side;
        // Must come before NoteKick. The loss is explained by the old side's last kick, which is
        // then cleared; the other way round, a kick made in this very step would be blamed and
        // then forgotten.
        if (match.Live && side is not null && side != holding) NoteChange(side);
        if (match.Flight.Kicker is not null && match.Flight.Since != kickAt) NoteKick(match.Flight);
        if (attempt is not null && match.Flight.Since == kickAt) Follow(attempt);
        NoteGoal();
        // Called in dead play as well, because that is when it empties its table.
        NotePassages();
        if (!match.Live) return;
        if (match.Owner is { } owner && IsWingRun(owner)) wingRunAt[owner.Side.Index] = match.Now;
        if (match.Now % Sampled == 0 && match.InPossession is { } attacker) NoteShape(attacker);
    }

    /// <summary>A side has got the ball that the other had.</summary>
    private void NoteChange(Side side)
    {
        // Nobody held the ball before the first possession, so nothing was lost.
        if (holding is not null)
        {
            var how = HowLost();
            record.Losses[how] = record.Losses.GetValueOrDefault(how) + 1;
            record.Held.Add((match.Now - heldSince) * Ball.Step);
            var ball = match.Ball.Position.X * holding.Direction;
            // Seen from the side that lost the ball: its outfield men more than 3 m nearer to
            // their own goal than the ball, if that happened around halfway.
            if (ball is > -15 and < 25) record.Cover.Add(holding.Men.Count(m => Plays(m) && m.Position.X * holding.Direction < ball - 3));
        }
        (holding, heldSince, lastKick) = (side, match.Now, default);
    }

    private string HowLost()
    {
        // The first cause that fits wins, and a recent restart goes before all others: with one
        // last being taken at step 1000, a loss at 1250 bears its kind. Next comes a kick still in
        // flight. Shots are never kept as last kick, so they need a test of their own, and what
        // remains is a tackle.
        if (match.Now - restartAt < 300) return $"{match.Restarts.Kind}";
        if (lastKick.Kicker is not null && match.Flight.Since == lastKick.Since) return $"{lastKick.Kind}{(lastKick.Headed ? " headed" : "")}";
        return match.Flight.Kind == KickKind.Shot && attempt is not null ? "Shot" : "tackle";
    }

    private static bool IsWingRun(Man owner) =>
        MathF.Abs(owner.Position.Y) > 18 && owner.Position.X * owner.Side.Direction > 10 && owner.Velocity.X * owner.Side.Direction > 5;

    private void NoteKick(Flight flight)
    {
        kickAt = flight.Since;
        // From here on, what happens belongs to the new kick, so the former shot can no longer be
        // marked.
        attempt = null;
        var side = flight.Kicker!.Side;
        if (flight.Kind == KickKind.Shot)
        {
            // Describe looks up the previous shot, both as the last attempt in the list and by its
            // time. It therefore has to finish before this one is added and before shotAt moves
            // on.
            record.Attempts.Add(attempt = Describe(flight, side));
            shotAt = match.Now;
        }
        else if (flight is { Kind: KickKind.Cross, Restart: GameMode.Normal }) record.MatesAtCross.Add(InBox(side, flight.Kicker));
        if (flight.Kind != KickKind.Shot) lastKick = flight;
    }

    private Attempt Describe(Flight flight, Side side) => new()
    {
        Side = side.Index,
        Distance = Vector2.Distance(flight.From, side.Goal),
        Headed = flight.Headed,
        Restart = flight.Restart,
        AfterCross = lastKick is { Kind: KickKind.Cross, Restart: GameMode.Normal } && lastKick.Kicker!.Side == side
            && lastKick.Kicker != flight.Kicker && match.Now - cornerAt > CornerCounts,
        AfterCorner = match.Now - cornerAt < CornerBrings && match.Restarts.Side == side,
        Rebound = Rebound(side),
        AfterWingRun = match.Now - wingRunAt[side.Index] < WingRunCounts,
        Defenders = side.Other.Men.Count(m => Plays(m) && m.Position.X * side.Direction > flight.From.X * side.Direction),
        Mates = InBox(side, flight.Kicker!),
    };

    /// <summary>What became of the shot that the side took just before.</summary>
    private string? Rebound(Side side)
    {
        var before = record.Attempts.LastOrDefault();
        // Only a shot by the same side, at most 400 steps ago and with no restart since, can have
        // left a rebound. After a shot at step 5000, one at 5300 qualifies and one at 5500 does
        // not.
        if (before is null || before.Side != side.Index || match.Now - shotAt > ReboundCounts || restartAt > shotAt) return null;
        // On target is asked first, so a shot with both marks goes down as the keeper's.
        return before.OnTarget ? "keeper" : before.Blocked ? "man" : "other";
    }

    private static bool Plays(Man man) => man is { Off: false, IsKeeper: false };

    private static int InBox(Side side, Man kicker) => side.Men.Count(m => Plays(m) && m != kicker && Pitch.InBox(m.Position, side.Direction));

    private void Follow(Attempt shot)
    {
        // Marks are only ever set, never taken back, because the flight's state may have changed
        // again by a later step.
        shot.OnTarget |= match.Flight.OnTarget;
        shot.Blocked |= match.Flight is { Deflected: true, Over: false, OnTarget: false } && match.LastToucher is { IsKeeper: false };
    }

    private void NoteGoal()
    {
        if (match.Periods.Goals.Count == goals) return;
        // Takes one goal a step; if more were added at once, the next steps catch up. An own goal
        // moves the counter too but gives the shooter no credit.
        var goal = match.Periods.Goals[goals++];
        if (attempt is not null && !goal.Own) attempt.Goal = true;
        if (match.Periods.Phase == MatchPhase._1StHalf) record.FirstHalfGoals++;
    }

    private void NoteShape(Side attacker)
    {
        var defender = attacker.Other;
        // Seen from the defenders, so a negative value means that the ball is in their half.
        var ball = match.Ball.Position.X * defender.Direction;
        if (ball is > -37 and < -18) record.BehindBall.Add(defender.Men.Count(m => Plays(m) && m.Position.X * defender.Direction < ball));
        if (ball < -25)
            record.Unmarked.Add(attacker.Men.Count(m => Plays(m) && m != match.Owner && IsFree(m)));
        if (match.Owner is { } owner && ball < 0) NoteMates(attacker, owner, Ahead(owner));
        if (MathF.Abs(ball) > 6 || match.Now - heldSince < Settled) return;
        var backs = attacker.Men.Where(Plays).Select(m => m.Position.X * attacker.Direction).Order().Take(4);
        // Metres from the ball back to the mean of the attackers' four rearmost outfield men. The
        // ball was measured in the defenders' direction, hence the minus: at -2, with the backs at
        // -10 on average, this gives 2 + 10 = 12.
        record.LineBehindBall.Add(-ball - backs.Average());
    }

    private static float Ahead(Man man) => man.Position.X * man.Side.Direction;

    private void NoteMates(Side side, Man owner, float at)
    {
        const float level = 5, run = 4, box = 35;
        record.Crowd.Add(side.Men.Count(m => Plays(m) && m != owner && Vector2.Distance(m.Position, owner.Position) < 8));
        if (at < box && owner.Velocity.X * side.Direction > run) record.Company.Add(side.Men.Count(m => Plays(m) && m != owner && Ahead(m) > at - level));
    }

    /// <summary>He could shoot at once if he got the ball.</summary>
    private static bool IsFree(Man man)
    {
        const float range = 22, room = 3.5f;
        return Vector2.Distance(man.Position, man.Side.Goal) < range
            && !man.Side.Other.Men.Any(o => Plays(o) && Vector2.Distance(o.Position, man.Position) < room);
    }

    /// <summary>A quick ball that enters a body and leaves it with the same velocity has gone through it.</summary>
    private void NotePassages()
    {
        // Passages count only while the ball flies freely and quickly. Whatever else happens, the
        // entries are dropped, so that none is compared with a later flight.
        if (!match.Live || match.Owner is not null || match.Holder is not null || match.Flight.Kicker is null || match.Ball.Speed < 5)
        {
            Array.Clear(passages);
            return;
        }
        foreach (var man in match.Men)
        {
            if (man.Off || man == match.Flight.Kicker) continue;
            ref var passage = ref passages[man.Index];
            var gap = Vector2.Distance(man.Position, match.Ball.Ground);
            // Entry: the ball is within 0.2 m of his middle and lower than 10 cm below the top of
            // his head. Only the first such step is kept, as a Since of 0 marks a free slot.
            if (gap < 0.2f && match.Ball.Position.Z < man.Profile.Height - 0.1f && passage.Since == 0) passage = new(match.Now, match.Ball.Velocity);
            if (gap < 0.6f || passage.Since == 0) continue;
            // Judged once the ball is 0.6 m away again. The change allowed is a quarter of the
            // entry speed, so a ball at 20 m/s may differ by less than 5 m/s, in direction as well
            // as in pace.
            var same = Vector3.Distance(match.Ball.Velocity, passage.Velocity) < 0.25f * passage.Velocity.Length();
            if (same && match.Now - passage.Since < 60 && match.LastToucher != man) record.ThroughBodies++;
            passage = default;
        }
    }

    private readonly record struct Passage(int Since, Vector3 Velocity);
}
