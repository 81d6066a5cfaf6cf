namespace Platform;

/// <summary>A picture in memory: RGBA, or one channel that counts as alpha on white; bottom row first.</summary>
public sealed class Texture2D : Texture
{
    private byte[]? pixels;
    private int dirtyFrom, dirtyTo;

    public Texture2D(int width, int height, byte[] pixels, int channels = 4)
    {
        if (pixels.Length != width * height * channels)
            throw new ArgumentException($"{pixels.Length} bytes are no {width} x {height} picture of {channels} channels.");
        Width = width;
        Height = height;
        this.pixels = pixels;
        Channels = channels;
        dirtyTo = height;
    }

    /// <summary>Fetched from the graphics card when they were left there; then only the main thread may ask.</summary>
    public byte[] Pixels => pixels ??= Loop.Gpu.Read(this);

    public int Channels { get; }
    public bool Mips { get; set; } = true;

    /// <summary>Nobody paints on it, so that the graphics card's copy is enough.</summary>
    public bool Finished { get; init; }

    /// <summary>No pixel of the file lets anything through.</summary>
    public bool Solid { get; private init; }

    /// <summary>Whether the head of a file is that of a picture which <see cref="Decode"/> would try to read.</summary>
    public static bool CanDecode(byte[] file) => PictureHead.Size(file) != null;

    /// <summary>A PNG, JPEG or TGA file; null when it is none, or one that is damaged, cut off or absurdly large.</summary>
    public static Texture2D? Decode(byte[] file)
    {
        try
        {
            if (PictureHead.Size(file) is not var (width, height)) return null;
            if (PngPixels.Begins(file))
            {
                if (PngPixels.IsUsual(file)) return OfFile(width, height, PngPixels.Read(file, width, height));
                if (PngPixels.HoldsTooMuch(file, width, height)) return null;
            }
            using var whole = new PictureStream(file);
            var image = StbImageSharp.ImageResult.FromStream(whole, StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            Flip(image.Data, image.Width * 4, image.Height);
            return OfFile(image.Width, image.Height, image.Data);
        }
        catch (Exception)
        {
            // the readers fail in many ways over what is damaged
            return null;
        }
    }

    /// <summary>A smaller copy.</summary>
    internal Texture2D Shrunk(int width, int height) => OfFile(width, height, Shrinking.Shrink(Pixels, Width, Height, width, height));

    /// <summary>The pixels were changed in place, or are these from now on.</summary>
    public void Changed(byte[]? pixels = null)
    {
        if (pixels != null) this.pixels = pixels;
        Changed(0, Height);
    }

    /// <summary>Only these rows were changed in place.</summary>
    public void Changed(int firstRow, int rows)
    {
        (dirtyFrom, dirtyTo) = dirtyTo == dirtyFrom ? (firstRow, firstRow + rows) : (Math.Min(dirtyFrom, firstRow), Math.Max(dirtyTo, firstRow + rows));
        Version++;
    }

    /// <summary>The rows changed since the last call, for the graphics side.</summary>
    public (int First, int Count) TakeChanges()
    {
        var rows = (dirtyFrom, dirtyTo - dirtyFrom);
        dirtyFrom = dirtyTo = 0;
        return rows;
    }

    /// <summary>The graphics side holds a copy now.</summary>
    public void Uploaded()
    {
        if (Finished) pixels = null;
    }

    private static Texture2D OfFile(int width, int height, byte[] pixels) => new(width, height, pixels) { Finished = true, Solid = IsSolid(pixels) };

    private static bool IsSolid(byte[] pixels)
    {
        for (var i = 3; i < pixels.Length; i += 4)
            if (pixels[i] < 255) return false;
        return true;
    }

    /// <summary>Turns a picture upside down in place.</summary>
    internal static void Flip(byte[] rows, int stride, int height)
    {
        var kept = new byte[stride];
        for (int low = 0, high = height - 1; low < high; low++, high--)
        {
            Span<byte> a = rows.AsSpan(low * stride, stride), b = rows.AsSpan(high * stride, stride);
            a.CopyTo(kept);
            b.CopyTo(a);
            kept.CopyTo(b);
        }
    }
}
