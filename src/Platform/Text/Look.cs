namespace Platform;

/// <summary>A text style of the interface.</summary>
internal sealed record Look(FontKind Face, float Size, Color Color, bool Capitals, float CharSpace)
{
    public static readonly Look Plain = new(new FontKind(FontWidth.SemiCondensed, "SemiBold", false), 24, Color.White, false, 0);
}
