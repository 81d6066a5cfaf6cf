using Platform.Desktop;

namespace Platform.Tests.Graphics;

/// <summary>One picture in which any mirroring shows: a letter, a man with a red left hand, an arrow on a texture.</summary>
public class HandednessTests
{
    private static readonly Color32 Black = new(0, 0, 0), Red = new(255, 0, 0), Green = new(0, 255, 0), White = new(255, 255, 255), Blue = new(0, 0, 255);

    [PictureFact]
    public void Nothing_is_mirrored()
    {
        using var pictures = DesktopTest.Pictures(160, 80); // ten pixels a metre
        Quads.Eye(new(0, 0, -10), 8);

        // F from -7 to -4: its arms point to the right
        Quads.Show("F", Quads.Upright(new(-7, -3, 1, 6), new(-7, 2, 3, 1), new(-7, 0, 2, 1)), Color.White);

        // the man faces the camera's way, so his left hand (-x) is on the left of the picture
        var man = new SceneObject("man");
        var left = Quads.Show("left hand", Quads.Upright(new RectF(-.5f, -.5f, 1, 1)), new Color(1, 0, 0));
        left.Owner.SetParent(man);
        left.Transform.LocalPosition = new(-1.5f, 0, 0);
        var right = Quads.Show("right hand", Quads.Upright(new RectF(-.5f, -.5f, 1, 1)), new Color(0, 1, 0));
        right.Owner.SetParent(man);
        right.Transform.LocalPosition = new(1.5f, 0, 0);

        // upper half blue with a white pixel at its right end, lower half black; a file's first row is the top one
        var arrow = Texture2D.Decode(Png(4, 2, [0, 0, 255, 0, 0, 255, 0, 0, 255, 255, 255, 255, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0]))!;
        (arrow.Smooth, arrow.Mips) = (false, false);
        Quads.Show("arrow", Quads.Upright(new RectF(4, -1, 4, 2)), Color.White, arrow);

        pictures.Run(1);
        pictures.Shot(Path.Combine(Path.GetTempPath(), "halvorine-tests", "handedness.png"));
        var p = Pixels.OfFrame();
        p.Near(15, 65, White);
        p.Near(35, 65, White); // the upper arm
        p.Near(35, 45, Black); // the lower one is shorter
        p.Near(25, 45, White);
        p.Near(65, 40, Red);
        p.Near(95, 40, Green);
        p.Near(125, 45, Blue);
        p.Near(155, 45, White);
        p.Near(155, 35, Black);

        // turned to face the camera, his left hand is on the right
        man.Transform.LocalEuler = new(0, 180, 0);
        pictures.Run(1);
        Pixels.OfFrame().Near(95, 40, Red);
    }

    private static byte[] Png(int width, int height, byte[] rgb)
    {
        var file = new MemoryStream();
        new StbImageWriteSharp.ImageWriter().WritePng(rgb, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlue, file);
        return file.ToArray();
    }
}
