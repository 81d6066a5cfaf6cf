using System.Numerics;
using Schema;

namespace Football;

/// <summary>Makes the picture of one step: bodies, ball, nets, officials and clock.</summary>
internal sealed class FrameMaker
{
    private const int Men = 2 * MatchSetup.MostOnPitch, Bodies = Men + Officials.Count;

    /// <summary>The steps for which a man who throws in has the ball before his chest.</summary>
    private const int Caught = 60;

    /// <summary>Metres in a step; more than the hardest shot makes.</summary>
    private const float FarthestBall = 0.45f;

    /// <summary>A ball that is so far from where it was shown has been put there, and does not glide after.</summary>
    private const float PlacedBall = 6;

    /// <summary>The steps between two looks at the offside line: the game shows a frame that tells of it on its own.</summary>
    private const int LineSteps = 10;

    private readonly FrameWriter frame = new(Men, GoalNets.VerticesPerNet);
    private readonly BodyPoser poser = new(Bodies);
    private readonly GoalNets nets = new();
    private readonly Officials officials = new();
    private readonly BodyState[] bodies = new BodyState[Bodies];
    private readonly Vector3[] positions = new Vector3[Bodies];
    private readonly Quaternion[] rotations = new Quaternion[Bodies * BodyPoser.BoneCount];
    private int held;
    private Vector3 shown;
    private bool wasLive;

    public ReadOnlySpan<byte> Make(Match match)
    {
        officials.Step(match);
        held = match.Holder is null ? 0 : held + 1;
        for (var i = 0; i < Men; i++) bodies[i] = Aiming(match, match.Men[i], Waiting(match, match.Men[i], Body(match, match.Men[i])));
        for (var i = 0; i < Officials.Count; i++) bodies[Men + i] = officials.Body(i);
        poser.Step(bodies, match.Ball.Position, positions, rotations);
        frame.BallTouchNet = nets.Step(match.Ball.Position, match.Ball.Velocity);
        nets.Vertices.CopyTo(frame.NetVertices);
        positions.AsSpan(Men).CopyTo(frame.OfficialPositions);
        rotations.AsSpan(Men * BodyPoser.BoneCount).CopyTo(frame.OfficialRotations);
        WriteMen(match);
        WriteBall(match.Ball, Shown(match));
        var selected = match.User.Selected;
        if (selected is null) frame.Select([]);
        else frame.Select([selected.EngineId]);
        frame.MatchTime = (ulong)match.Periods.Time;
        frame.FrameCount = match.Now;
        frame.ShowOffsideLine(match.Setup.Debug && match.Now % LineSteps == 0 ? OffsideLine(match) : null);
        return frame.Payload;
    }

    private static float? OffsideLine(Match match) => match.InPossession is { } side ? match.Runs.OffsideLine(side) * side.Direction : null;

    private static BodyState Body(Match match, Man man) => new()
    {
        Position = man.Position,
        Velocity = man.Velocity,
        Heading = man.Heading,
        Height = man.Profile.Height,
        Action = man.Action,
        ActionStep = man.ActionStep,
        ContactStep = man.ContactStep,
        ActionLength = man.ActionLength,
        Contact = man.Contact,
        Left = man.Left,
        Teleported = man.Teleported,
        Fatigue = man.Fatigue,
        Sight = match.Feelings.Sight(man),
        Team = man.Side == match.Sides[0] ? 0 : 1,
        HasBall = match.Owner == man,
        Handles = man.IsKeeper && match.Live && match.Keepers.MayHold(man),
        Waits = !match.Live || match.Holder is not null,
        Runs = man.Job == Job.Run && match.Owner?.Side == man.Side,
        Steered = match.User.Selected == man,
        Square = man.IsKeeper,
        Guard = man.IsKeeper ? Danger(match, man) : 0,
    };

    /// <summary>It grows as the other side brings the ball near, in play or at a set piece.</summary>
    private static float Danger(Match match, Man keeper)
    {
        var attacker = match.Restarts.Stage switch
        {
            Stage.Live => match.InPossession,
            Stage.Ready or Stage.Taking => match.Restarts.Side,
            _ => keeper.Side,
        };
        return attacker == keeper.Side ? 0 : Curve.Ease(42, 14, Calc.Distance(match.Ball.Ground, keeper.Position));
    }

    /// <summary>A body turns with a kick until the leg has swung out.</summary>
    private static BodyState Aiming(Match match, Man man, BodyState body)
    {
        const int swing = 22;
        if (man.Order.Waiting) return body with { Kicks = true, Target = Calc.Angle(man.Order.Target - match.Ball.Ground) };
        var kicked = match.Flight.Kicker == man && match.Now - match.Flight.Since < swing;
        return kicked ? body with { Kicks = true, Target = Calc.Angle(match.Flight.Target - match.Flight.From) } : body;
    }

    /// <summary>Who has no action still has both hands on a ball that he holds.</summary>
    private BodyState Waiting(Match match, Man man, BodyState body)
    {
        if (man.Action != BodyAction.None) return body;
        var throws = match.Holder == man && !man.IsKeeper;
        if (throws && held > Caught) return body with { Action = BodyAction.ThrowIn, ActionStep = 0, ContactStep = 100 };
        if (throws) return body with { Action = BodyAction.KeeperHold, ActionStep = held, ContactStep = 0 };
        return match.Holder == man ? body with { Action = BodyAction.KeeperHold, ActionStep = 50, ContactStep = 0 } : body;
    }

    /// <summary>In open play the ball never jumps: what hands are away from it at a catch or a throw, it makes up over a few steps.</summary>
    private Vector3 Shown(Match match)
    {
        var place = match.Holder is { } holder ? Held(match, holder) : match.Ball.Position;
        var way = Vector3.Distance(shown, place);
        shown = match.Live && wasLive && way is > FarthestBall and < PlacedBall ? Vector3.Lerp(shown, place, FarthestBall / way) : place;
        wasLive = match.Live;
        return shown;
    }

    /// <summary>A ball is where the hands are, until they let it fall for a kick.</summary>
    private Vector3 Held(Match match, Man holder)
    {
        var hands = poser.Hands(holder.Index);
        return holder.Action != BodyAction.KeeperDropKick ? hands : Vector3.Lerp(hands, match.Ball.Position, Calc.Clamp01(holder.ActionStep / 12f));
    }

    /// <summary>Only those on the pitch, in the order of their places.</summary>
    private void WriteMen(Match match)
    {
        frame.SetPlayerCounts(match.Sides[0].Present, match.Sides[1].Present);
        var at = 0;
        for (var i = 0; i < Men; i++)
        {
            if (match.Men[i].Off) continue;
            frame.PlayerPositions[at] = positions[i];
            rotations.AsSpan(i * BodyPoser.BoneCount, BodyPoser.BoneCount).CopyTo(frame.PlayerRotations[(at * BodyPoser.BoneCount)..]);
            at++;
        }
    }

    private void WriteBall(in Ball ball, Vector3 place)
    {
        var values = frame.Ball;
        (values[0], values[1], values[2]) = (place.X, place.Y, place.Z);
        (values[3], values[4], values[5], values[6]) = (ball.Turn.X, ball.Turn.Y, ball.Turn.Z, ball.Turn.W);
        (values[7], values[8], values[9]) = (ball.Velocity.X, ball.Velocity.Y, ball.Velocity.Z);
    }
}
