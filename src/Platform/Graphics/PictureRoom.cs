namespace Platform;

/// <summary>The most pixels that a picture is kept with.</summary>
/// <param name="Stretches">Both sides shrink on their own, as the picture is drawn on a template that has these sides.</param>
public readonly record struct PictureRoom(int Width, int Height, bool Stretches = false)
{
    public int Bytes => Width * Height * 4;

    /// <summary>The size that a picture of this one gets; it never grows.</summary>
    internal (int Width, int Height) Fit(int width, int height)
    {
        if (Stretches) return (Math.Min(width, Width), Math.Min(height, Height));
        var share = MathF.Min(1, MathF.Min((float)Width / width, (float)Height / height));
        return (Math.Max(1, (int)MathF.Round(width * share)), Math.Max(1, (int)MathF.Round(height * share)));
    }
}
