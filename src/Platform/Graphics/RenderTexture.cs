namespace Platform;

/// <summary>A picture that is drawn by the graphics card.</summary>
public sealed class RenderTexture : Texture
{
    private static readonly List<RenderTexture> Spare = [];

    public RenderTexture(int width, int height, Format format = Format.Rgba8, int depthBits = 24)
    {
        if (width <= 0 || height <= 0) throw new ArgumentException($"A picture can't have {width} x {height} pixels.");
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

    /// <summary>The depths of the picture, to be read by shaders: 0 near, 1 far.</summary>
    public DepthTexture Depth => field ??= new DepthTexture(this);

    /// <summary>A texture for a moment: hand it back with <see cref="Return"/>. An old picture may still be on it.</summary>
    public static RenderTexture Temp(int width, int height, Format format = Format.Rgba8, int depthBits = 0, int samples = 0)
    {
        for (var i = 0; i < Spare.Count; i++)
        {
            var t = Spare[i];
            if (t.Width != width || t.Height != height || t.Format != format || t.DepthBits != depthBits || t.Samples != samples) continue;
            Spare.RemoveAt(i);
            return t;
        }
        return new RenderTexture(width, height, format, depthBits) { Samples = samples };
    }

    /// <summary>Lets go of those that were handed back.</summary>
    internal static void ForgetSpare() => Spare.Clear();

    public void Return()
    {
        const int most = 12;
        if (Spare.Contains(this)) return;
        if (Spare.Count == most)
        {
            Spare[0].Release();
            Spare.RemoveAt(0);
        }
        Spare.Add(this);
    }
}
