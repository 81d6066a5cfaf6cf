namespace Platform;

/// <summary>The curves behind <see cref="Ease"/>: from 0 to 1 while t does so.</summary>
internal static class TweenCurve
{
    public static float At(Ease ease, float t, float overshoot)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == Ease.Linear) return t;
        if (ease == Ease.OutFlash) return Flash(t, overshoot);

        // after the first, the curves stand in groups of three
        var curve = (Ease)(((int)ease - 1) / 3 * 3 + 1);
        return (((int)ease - 1) % 3) switch
        {
            0 => In(curve, t, overshoot),
            1 => 1 - In(curve, 1 - t, overshoot),
            _ when t < .5f => In(curve, t * 2, overshoot) / 2,
            _ => 1 - In(curve, 2 - t * 2, overshoot) / 2,
        };
    }

    private static float In(Ease curve, float t, float overshoot) => curve switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
        Ease.InElastic => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / .3f),
        _ => 1 - Bounce(1 - t),
    };

    // four arcs, each from the ground to the ground, the first already half over
    private static float Bounce(float t)
    {
        const float steep = 7.5625f, width = 2.75f;
        if (t < 1 / width) return steep * t * t;
        var (middle, ground) = t < 2 / width ? (1.5f, .75f) : t < 2.5f / width ? (2.25f, .9375f) : (2.625f, .984375f);
        t -= middle / width;
        return steep * t * t + ground;
    }

    private static float Flash(float t, float flashes)
    {
        // an odd number of ways ends at the end
        var ways = Math.Max(1, (int)flashes) * 2 - 1;
        var way = (int)(t * ways);
        var part = t * ways - way;
        part = 1 - (1 - part) * (1 - part);
        return way % 2 == 0 ? part : 1 - part;
    }
}
