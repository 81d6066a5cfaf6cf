namespace Football;

/// <summary>Lets the kicking leg swing on as far as the kick was hard.</summary>
internal sealed class FollowThrough
{
    private const float Least = 0.5f, Most = 1.25f, Leaving = 0.03f;

    private bool struck;
    private float leg, strength;

    public void Shape(ref Posture posture, Act act, float ballSpeed)
    {
        var met = act is { Met: true, Track.Speed: > 0 };
        if (met)
        {
            ref var swing = ref act.Mirrored ? ref posture.LeftLeg : ref posture.RightLeg;
            if (!struck) (leg, strength) = (swing, 1);
            if (act.ToContact > -Leaving) strength = Math.Clamp(ballSpeed / act.Track!.Speed, Least, Most);
            swing = leg + (swing - leg) * strength;
        }
        struck = met;
    }
}
