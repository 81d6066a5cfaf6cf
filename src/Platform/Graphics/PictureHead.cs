namespace Platform;

/// <summary>What the head of a picture file says of its size, before anything is unpacked.</summary>
internal static class PictureHead
{
    // a small file may unpack to more than the memory holds
    private const long MostPixels = 8192 * 8192;

    /// <summary>Only photos are larger than this, and they have a byte for so many pixels at least.</summary>
    private const long LargeDrawing = 4096 * 4096, PixelsOfByte = 32;

    /// <summary>Null for what is no picture, is empty, cut off or too large to be unpacked.</summary>
    public static (int Width, int Height)? Size(byte[] file)
    {
        var size = JpegHead.Begins(file) ? JpegHead.Size(file) : PngPixels.Begins(file) ? PngPixels.Size(file) : OfOther(file);
        return size is var (width, height) && (long)width * height <= Math.Clamp(file.Length * PixelsOfByte, LargeDrawing, MostPixels) ? size : null;
    }

    private static (int, int)? OfOther(byte[] file)
    {
        try
        {
            using var start = new PictureStream(file);
            return StbImageSharp.ImageInfo.FromStream(start) is { Width: > 0, Height: > 0 } info ? (info.Width, info.Height) : null;
        }
        catch (Exception)
        {
            // the reader fails in many ways over what is damaged
            return null;
        }
    }
}
