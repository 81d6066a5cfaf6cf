using Platform.Desktop;

namespace Platform.Tests.Graphics;

public class UiPictureTests
{
    [PictureFact]
    public void Quads_take_texture_colour_clip_and_glyph_edge()
    {
        using var pictures = DesktopTest.Pictures(64, 64);
        // left column red, right column green; bottom row first
        var texture = new Texture2D(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 255, 0, 0, 255, 0, 255, 0, 255]) { Smooth = false, Mips = false };
        var distances = new Texture2D(2, 1, [0, 255], 1) { Mips = false };
        var target = new RenderTexture(64, 64);
        var list = new UiDrawList();
        Quad(list, texture, 0, 0, 32, 32, Color.White, 0, new RectInt(0, 0, 24, 64));
        Quad(list, null, 0, 32, 32, 32, new Color(0, 0, 1, .5f), 0, new RectInt(0, 0, 64, 64));
        Quad(list, distances, 32, 0, 32, 32, Color.White, 48, new RectInt(0, 0, 64, 64));

        Loop.Gpu.Begin(target, Matrix4x4.Identity, FramePicture.PixelProjection(64, 64));
        Loop.Gpu.Clear(Color.Black, true);
        Loop.Gpu.DrawUi(list, 0, list.Batches.Count);
        var pixels = Loop.Gpu.Read(target);

        Assert.Equal((255, 0, 0), At(8, 8));
        Assert.Equal((0, 255, 0), At(20, 8));
        Assert.Equal((0, 0, 0), At(28, 8)); // clipped
        Assert.Equal((0, 0, 128), At(8, 40));
        Assert.Equal((0, 0, 0), At(36, 8)); // outside the glyph
        Assert.Equal((255, 255, 255), At(60, 8)); // inside

        (int, int, int) At(int x, int y) => (pixels[(y * 64 + x) * 4], pixels[(y * 64 + x) * 4 + 1], pixels[(y * 64 + x) * 4 + 2]);
    }

    private static void Quad(UiDrawList list, Texture? texture, float x, float y, float w, float h, Color color, float glyph, RectInt clip)
    {
        var first = list.Vertices.Count;
        foreach (var (u, v) in new[] { (0, 0), (0, 1), (1, 1), (1, 0) })
            list.Vertices.Add(new UiVertex { Pos = new Vector2(x + u * w, y + v * h), Uv = new Vector2(u, v), Rgba = color.Packed, Sdf = glyph });
        list.Batches.Add(new UiBatch(texture, null, first, 4, clip, null));
    }
}
