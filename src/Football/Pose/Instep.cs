using System.Numerics;

namespace Football;

/// <summary>Brings the kicking foot to the ball around the contact.</summary>
internal sealed class Instep
{
    private const float Farthest = 0.4f, Quickest = 0.15f;

    private Vector3 ball;
    private float weight;

    /// <summary>What the foot reached for is part of the posture from which it now goes on.</summary>
    public void Release(Foot foot)
    {
        if (weight > 0 && !foot.Taken) foot.Forget();
        weight = 0;
    }

    /// <summary>Until the ball is struck the foot aims at where it will be; then it goes on with the man.</summary>
    public void Watch(Act act, Vector3 meeting, Vector2 velocity)
    {
        const float quickest = 0.04f;
        ball += new Vector3(velocity * Settling.Step, 0);
        if (act.Met) return;
        var way = meeting - new Vector3(velocity * Math.Max(act.ToContact, 0), 0) - ball;
        var length = Calc.Length(way);
        ball += weight > 0 && length > quickest ? way * (quickest / length) : way;
    }

    public void Apply(Bones bones, Act act, Foot foot, float facing)
    {
        if (act.Track is not { Meets: Meeting.Foot } || act.Mirrored != foot.Left) return;
        if (foot.Planted)
        {
            weight = 0;
            return;
        }

        // A leg that kicks swings on by itself; one that only walks past the ball comes back from it.
        var wanted = act.Surprised ? 0 : act.Met && foot.Taken ? 0 : Near(act.Time, act.Track.Contact);
        weight += Math.Clamp(wanted - weight, -Quickest, Quickest);
        if (weight <= 0) return;
        var ankle = foot.Leg.Upper + 2;
        var way = ball - new Vector3(Motion.Ahead(facing) * 0.12f, 0) - bones.Point(ankle, new Vector3(0, 0.09f, -0.045f));
        foot.Leg.Reach(bones, bones.Joint(ankle) + Reach.Pull(way, Farthest, ball - bones.Joint(foot.Leg.Upper), bones.Scale) * weight);
    }

    /// <summary>By the time of the track, which runs evenly, not by the time to the contact, which doesn't.</summary>
    private static float Near(float time, float contact) =>
        time < contact ? Curve.Ease(Math.Max(contact - 0.13f, 0), contact - 0.01f, time) : Curve.Ease(contact + 0.1f, contact, time);
}
