namespace Platform;

/// <summary>How groups and controls change the colours of all that lies below them.</summary>
/// <param name="Light">Brightness, 1 as it is.</param>
/// <param name="Gray">How much of the colour is lost, from 0 to 1.</param>
/// <param name="Fade">How much of everything sinks into the dark page, from 0 to 1; unlike alpha, it keeps plates and texts apart.</param>
internal readonly record struct UiFilter(float Alpha = 1, float Light = 1, float Gray = 0, float Fade = 0)
{
    // thin white plates would not get any brighter, so they get denser
    private const float ThinPlate = .25f, Denser = .65f;

    // dark surfaces would stay dark
    private const float Lift = .8f;

    public static readonly UiFilter None = new(1);
    private static readonly Color Page = new(.039f, .071f, .137f);

    public Color Tint { get; init; } = Color.White;

    public UiFilter With(UiFilter inner) =>
        new(Alpha * inner.Alpha, Light * inner.Light, Both(Gray, inner.Gray), Both(Fade, inner.Fade));

    public uint Pack(Color c)
    {
        if (Tint != Color.White) c *= Tint;
        if (Light != 1) c = Lit(c);
        if (Gray > 0)
        {
            var luminance = .2126f * c.R + .7152f * c.G + .0722f * c.B;
            c = Color.Lerp(c, new Color(luminance, luminance, luminance, c.A), Gray);
        }
        if (Fade > 0) c = Color.Lerp(c, Page with { A = c.A }, Fade);
        return (c with { A = c.A * Alpha }).Packed;
    }

    private Color Lit(Color c)
    {
        var alpha = Light > 1 && c.A is > 0 and < ThinPlate ? c.A + (Light - 1) * Denser : c.A;
        var lift = Light > 1 ? (Light - 1) * Lift : 0;
        var lit = new Color(c.R * Light + lift, c.G * Light + lift, c.B * Light + lift, alpha);
        var brightest = MathF.Max(lit.R, MathF.Max(lit.G, lit.B));
        return brightest > 1 ? Paler(lit, brightest) : lit;
    }

    /// <summary>What is too bright for the screen turns towards white. Cut off, lime would turn yellow.</summary>
    private static Color Paler(Color c, float brightest)
    {
        var full = new Color(c.R / brightest, c.G / brightest, c.B / brightest, c.A);
        return Color.Lerp(full, Color.White with { A = c.A }, MathF.Min(1, brightest - 1));
    }

    private static float Both(float a, float b) => 1 - (1 - a) * (1 - b);
}
