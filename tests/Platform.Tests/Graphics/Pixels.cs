namespace Platform.Tests.Graphics;

/// <summary>Colours of the last frame or of a texture, by pixels from the bottom left.</summary>
internal sealed class Pixels(Texture texture)
{
    private readonly byte[] bytes = Loop.Gpu.Read(texture);

    public static Pixels OfFrame() => new(FramePicture.Screen);

    public Color32 this[int x, int y] => new(bytes[At(x, y)], bytes[At(x, y) + 1], bytes[At(x, y) + 2], bytes[At(x, y) + 3]);

    public void Near(int x, int y, Color32 expected, int tolerance = 4)
    {
        var c = this[x, y];
        var off = Math.Max(Math.Max(Math.Abs(c.R - expected.R), Math.Abs(c.G - expected.G)), Math.Max(Math.Abs(c.B - expected.B), Math.Abs(c.A - expected.A)));
        Assert.True(off <= tolerance, $"At {x}, {y} is {c} in place of {expected}.");
    }

    private int At(int x, int y) => (y * texture.Width + x) * 4;
}
