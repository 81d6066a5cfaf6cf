namespace Platform;

/// <summary>A picture that is drawn by the graphics card.</summary>
public sealed class RenderTexture : Texture
{
    private static readonly List<RenderTexture> Spare = [];

    public RenderTexture(int width, int height, Format format = Format.Rgba8, int depthBits = 24)
    {
        Width = width;
        Height = height;
        Format = format;
        DepthBits = depthBits;
    }

    public Format Format { get; }
    public int DepthBits { get; }

    /// <summary>Keeps smaller copies of itself, made when drawing ends.</summary>
    public bool Mips { get; init; }

    /// <summary>Samples a pixel while drawing; 0 for plain drawing.</summary>
    public int Samples { get; init; }

    /// <summary>A texture for a moment: hand it back with <see cref="Return"/>. Its old picture is still on it.</summary>
    public static RenderTexture Temp(int width, int height, Format format = Format.Rgba8, int depthBits = 0)
    {
        var at = Spare.FindIndex(t => t.Width == width && t.Height == height && t.Format == format && t.DepthBits == depthBits);
        if (at < 0) return new RenderTexture(width, height, format, depthBits);
        var found = Spare[at];
        Spare.RemoveAt(at);
        return found;
    }

    public void Return()
    {
        if (!Spare.Contains(this)) Spare.Add(this);
    }
}
