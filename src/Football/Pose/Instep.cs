using System.Numerics;

namespace Football;

/// <summary>Brings the kicking foot to the ball around the contact.</summary>
internal sealed class Instep
{
    private const float Farthest = 0.4f, Quickest = 0.15f;

    private Vector3 ball;
    private float weight;

    /// <summary>What the foot reached for is part of the posture from which it now goes on.</summary>
    public void Release() => weight = 0;

    /// <summary>The ball is followed until it is struck.</summary>
    public void Watch(Act act, Vector3 now)
    {
        if (!act.Met) ball = now;
    }

    public void Apply(Bones bones, Act act, Foot foot, float facing)
    {
        if (act.Track is not { Meets: Meeting.Foot } || act.Mirrored != foot.Left) return;
        var wanted = act.Surprised ? 0 : act.ToContact > 0 ? Curve.Ease(0.12f, 0, act.ToContact) : Curve.Ease(-0.10f, 0, act.ToContact);
        weight += Math.Clamp(wanted - weight, -Quickest, Quickest);
        if (weight <= 0) return;
        var ankle = foot.Leg.Upper + 2;
        var way = ball - new Vector3(Motion.Ahead(facing) * 0.12f, 0) - bones.Point(ankle, new Vector3(0, 0.09f, -0.045f));
        foot.Leg.Reach(bones, bones.Joint(ankle) + Reach.Pull(way, Farthest, ball - bones.Joint(foot.Leg.Upper), bones.Scale) * weight);
    }
}
