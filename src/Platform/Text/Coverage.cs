namespace Platform;

/// <summary>
/// How much of each pixel is covered, top row first; <paramref name="Left"/> and <paramref name="Top"/> are the place of its
/// upper left corner from the origin, y down.
/// </summary>
internal readonly record struct Coverage(byte[] Pixels, int Width, int Height, int Left, int Top)
{
    /// <summary>The same with an empty margin around.</summary>
    public Coverage Padded(int margin)
    {
        var (width, height) = (Width + 2 * margin, Height + 2 * margin);
        var pixels = new byte[width * height];
        for (var y = 0; y < Height; y++) Pixels.AsSpan(y * Width, Width).CopyTo(pixels.AsSpan((y + margin) * width + margin));
        return new Coverage(pixels, width, height, Left - margin, Top - margin);
    }
}
