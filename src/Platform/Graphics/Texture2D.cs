namespace Platform;

/// <summary>A picture in memory: RGBA or one channel, bottom row first.</summary>
public sealed class Texture2D : Texture
{
    public Texture2D(int width, int height, byte[] pixels, int channels = 4)
    {
        Width = width;
        Height = height;
        Pixels = pixels;
        Channels = channels;
    }

    public byte[] Pixels { get; private set; }
    public int Channels { get; }
    public bool Mips { get; set; } = true;

    /// <summary>A PNG, JPEG or TGA file; null when it is none.</summary>
    public static Texture2D? Decode(byte[] file)
    {
        try
        {
            var image = StbImageSharp.ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            return new Texture2D(image.Width, image.Height, Flipped(image.Data, image.Width * 4, image.Height));
        }
        catch (Exception e) when (e is InvalidOperationException or ArgumentException or IndexOutOfRangeException or EndOfStreamException)
        {
            return null;
        }
    }

    /// <summary>The pixels were changed in place, or are these from now on.</summary>
    public void Changed(byte[]? pixels = null)
    {
        if (pixels != null) Pixels = pixels;
        Version++;
    }

    private static byte[] Flipped(byte[] rows, int stride, int height)
    {
        var result = new byte[rows.Length];
        for (var y = 0; y < height; y++) Array.Copy(rows, (height - 1 - y) * stride, result, y * stride, stride);
        return result;
    }
}
