using Platform.Desktop;

namespace Platform.Tests.Graphics;

public class DrawTests
{
    private static readonly Color32 Yellow = new(255, 255, 0), Red = new(255, 0, 0), Green = new(0, 255, 0);

    /// <summary>Upper left yellow, upper right green, lower left red, lower right black.</summary>
    private static Texture2D Quarters() => Plain(2, 2, [255, 0, 0, 255, 0, 0, 0, 255, 255, 255, 0, 255, 0, 255, 0, 255]);

    private static Texture2D Plain(int width, int height, byte[] pixels) => new(width, height, pixels) { Smooth = false, Mips = false };

    [PictureFact]
    public void Pictures_land_the_right_way_up()
    {
        using var pictures = DesktopTest.Pictures(32, 32);
        var target = new RenderTexture(16, 16, depthBits: 0);
        var source = Quarters();
        Draw.Begin(target);
        Draw.Clear(Color.Clear);
        Draw.Texture(source, new(0, 0, 8, 8), new(0, 0, 1, 1));
        Draw.Texture(source, new(8, 0, 8, 8), new(0, .5f, .5f, .5f)); // its upper left quarter
        Draw.Push(Matrix4x4.CreateTranslation(-4, -12, 0) * Matrix4x4.CreateRotationZ(MathF.PI) * Matrix4x4.CreateTranslation(4, 12, 0));
        Draw.Texture(source, new(0, 8, 8, 8), new(0, 0, 1, 1));
        Draw.Pop();
        Draw.End();

        var p = new Pixels(target);
        p.Near(1, 14, Yellow);
        p.Near(6, 14, Green);
        p.Near(1, 9, Red);
        p.Near(12, 12, Yellow);
        p.Near(6, 1, Yellow); // turned by half
        p.Near(6, 6, Red);

        // a drawn texture keeps its way up when it is drawn again
        var again = new RenderTexture(16, 16, depthBits: 0);
        Draw.Copy(target, again);
        new Pixels(again).Near(1, 14, Yellow);
    }

    [PictureFact]
    public void Alpha_is_added_or_replaced_but_never_squared()
    {
        using var pictures = DesktopTest.Pictures(32, 32);
        var target = new RenderTexture(16, 16, depthBits: 0);
        var half = Plain(1, 1, [200, 0, 0, 128]);
        Draw.Begin(target);
        Draw.Clear(Color.Clear);
        Draw.Texture(half, new(0, 0, 8, 8), new(0, 0, 1, 1), blend: Blend.Replace);
        Draw.Texture(half, new(8, 0, 8, 8), new(0, 0, 1, 1));
        Draw.Texture(Plain(1, 1, [0, 0, 255, 255]), new(0, 8, 8, 8), new(0, 0, 1, 1));
        Draw.Texture(half, new(0, 8, 8, 8), new(0, 0, 1, 1));
        Draw.End();

        var p = new Pixels(target);
        p.Near(4, 12, new(200, 0, 0, 128));
        Assert.InRange(p[12, 12].A, (byte)126, (byte)130);
        p.Near(4, 4, new(100, 0, 127, 255)); // solid ground stays solid
    }

    [PictureFact]
    public void Kit_pieces_take_their_colours()
    {
        using var pictures = DesktopTest.Pictures(32, 32);
        var target = new RenderTexture(16, 16, depthBits: 0);
        var material = new Material("Hv/ApplyColor1Color2");
        material.Set("_AlphaTex", Plain(2, 1, [0, 0, 90, 255, 0, 0, 90, 0])); // left: first colour, right: second
        var white = Plain(1, 1, [200, 200, 200, 255]);
        Draw.Begin(target);
        material.Set("_Color1", new Color(1, 0, 0, .15f)); // any alpha dyes fully
        material.Set("_Color2", new Color(0, 1, 0));
        Draw.Texture(white, new(0, 0, 16, 8), new(0, 0, 1, 1), material);
        material.Set("_Color1", Color.Clear);
        Draw.Texture(white, new(0, 8, 16, 8), new(0, 0, 1, 1), material);
        Draw.End();

        var p = new Pixels(target);
        p.Near(4, 12, new(200, 0, 0));
        p.Near(12, 12, new(0, 200, 0));
        p.Near(4, 4, new(0, 0, 90)); // without a colour the pattern's own
        p.Near(12, 4, new(0, 200, 0));
    }
}
