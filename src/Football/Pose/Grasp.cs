using System.Numerics;

namespace Football;

/// <summary>Both hands at a ball: they go to it around the contact and hold it between them.</summary>
internal sealed class Grasp
{
    private const float Farthest = 0.5f, Quickest = 0.12f;

    private float catches, holds, thrown;

    /// <summary>The middle between the hands, where a held ball is.</summary>
    public Vector3 Ball { get; private set; }

    /// <summary>What the hands reached for is part of the posture from which they now go on.</summary>
    public void Release() => catches = holds = 0;

    public void Apply(Bones bones, Act act, Vector3 ball, float grip)
    {
        Ball = Reach.Touching(bones, Meeting.Hands);
        var wanted = act.Track?.Meets != Meeting.Hands ? 0
            : act.ToContact > 0 ? Curve.Ease(0.14f, 0, act.ToContact) : grip * Curve.Ease(-0.25f, -0.05f, act.ToContact);
        catches += Math.Clamp(wanted - catches, -Quickest, Quickest);
        holds += Math.Clamp(Math.Max(grip, catches) - holds, -Quickest, Quickest);
        if (holds <= 0) return;
        var chest = bones.Point(Skeleton.Middle, new Vector3(0, 0, 0.3f));
        Ball += Reach.Pull(ball - Ball, Farthest, ball - chest, bones.Scale) * catches;
        var ahead = (Ball - chest) / Math.Max(Calc.Length(Ball - chest), 0.1f);
        Hold(bones, Limb.LeftArm, ahead, -1);
        Hold(bones, Limb.RightArm, ahead, 1);
    }

    /// <summary>A throw leaves from one hand: the ball goes over into it.</summary>
    public void Throw(Bones bones, bool throws, bool left)
    {
        thrown = throws ? Math.Min(thrown + Quickest, 1) : 0;
        if (thrown <= 0) return;
        var arm = left ? Limb.LeftArm : Limb.RightArm;
        var ahead = Turns.Apply(bones.Turn(Skeleton.Middle), Vector3.UnitY);
        var palm = bones.Point(arm.Upper + 2, new Vector3(left ? -0.09f : 0.09f, 0, 0)) + ahead * (0.1f * bones.Scale);
        Ball += (palm - Ball) * thrown;
    }

    /// <summary>A palm lies on the ball's side, the wrist behind it.</summary>
    private void Hold(Bones bones, Limb arm, Vector3 ahead, int side)
    {
        const float apart = 0.125f, behind = 0.07f;
        var aside = Turns.Apply(bones.Turn(Skeleton.Middle), Vector3.UnitX) * side;
        var hand = arm.Upper + 2;
        var wrist = bones.Joint(hand);
        arm.Reach(bones, wrist + (Ball + (aside * apart - ahead * behind) * bones.Scale - wrist) * holds);
        var fingers = Turns.Apply(bones.Turn(hand), new Vector3(side, 0, 0));
        var turn = Turns.Between(fingers, fingers + (ahead - aside * 0.35f - fingers) * holds);
        bones.SetWorld(hand, Turns.Unit(Turns.Join(turn, bones.Turn(hand))));
    }
}
