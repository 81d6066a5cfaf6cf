using System.Numerics;
using StbImageWriteSharp;

namespace ContentBuilder.Geometry;

/// <summary>A picture in the making: colours from 0 to 1 with alpha, top row first.</summary>
public sealed class Picture(int width, int height)
{
    private readonly Vector4[] pixels = new Vector4[width * height];

    public int Width => width;
    public int Height => height;

    public ref Vector4 this[int x, int y] => ref pixels[y * width + x];

    public static Picture Paint(int width, int height, Func<int, int, Vector4> colour)
    {
        var picture = new Picture(width, height);
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++) picture[x, y] = colour(x, y);
        });
        return picture;
    }

    public void Save(string file)
    {
        var bytes = new byte[pixels.Length * 4];
        for (var i = 0; i < pixels.Length; i++)
        {
            var c = Vector4.Clamp(pixels[i], Vector4.Zero, Vector4.One) * 255 + new Vector4(.5f);
            (bytes[i * 4], bytes[i * 4 + 1], bytes[i * 4 + 2], bytes[i * 4 + 3]) = ((byte)c.X, (byte)c.Y, (byte)c.Z, (byte)c.W);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create(file);
        new ImageWriter().WritePng(bytes, width, height, ColorComponents.RedGreenBlueAlpha, stream);
    }
}
