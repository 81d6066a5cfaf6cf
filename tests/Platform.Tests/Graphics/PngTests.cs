using StbImageSharp;
using StbImageWriteSharp;

namespace Platform.Tests.Graphics;

public class PngTests
{
    /// <summary>Each band of rows is stored in another way: as it is, by the pixel to the left, above, both or the nearest.</summary>
    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(-1)]
    public void Pictures_are_unpacked_as_by_a_reader_for_all_kinds(int filter)
    {
        var random = new Random(5);
        var pixels = new byte[37 * 23 * 4];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i / 4 % 37 * 3 + i / 148 * 2 + random.Next(9) * 30);
        var file = Png(pixels, 37, 23, filter);

        var read = Texture2D.Decode(file)!;
        var rows = ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha).Data.Chunk(37 * 4).Reverse().SelectMany(static r => r);
        Assert.Equal((37, 23), (read.Width, read.Height));
        Assert.Equal(rows, read.Pixels);
        Assert.Null(Texture2D.Decode(file[..^40]));
    }

    private static byte[] Png(byte[] pixels, int width, int height, int filter)
    {
        StbImageWrite.stbi_write_force_png_filter = filter;
        using var file = new MemoryStream();
        new ImageWriter().WritePng(pixels, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file);
        StbImageWrite.stbi_write_force_png_filter = -1;
        return file.ToArray();
    }
}
