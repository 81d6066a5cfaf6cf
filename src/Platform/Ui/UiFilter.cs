namespace Platform;

/// <summary>How groups and controls change the colours of all that lies below them.</summary>
internal readonly record struct UiFilter(float Alpha, float Light, float Gray)
{
    public static readonly UiFilter None = new(1, 1, 0);

    public UiFilter With(UiFilter inner) => new(Alpha * inner.Alpha, Light * inner.Light, 1 - (1 - Gray) * (1 - inner.Gray));

    public Color Tint { get; init; } = Color.White;

    public uint Pack(Color c)
    {
        if (Tint != Color.White) c *= Tint;
        if (Light != 1) c = new Color(c.R * Light, c.G * Light, c.B * Light, c.A);
        if (Gray > 0)
        {
            var luminance = .2126f * c.R + .7152f * c.G + .0722f * c.B;
            c = Color.Lerp(c, new Color(luminance, luminance, luminance, c.A), Gray);
        }
        return (c with { A = c.A * Alpha }).Packed;
    }
}
