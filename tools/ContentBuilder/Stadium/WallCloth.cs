using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.Stadium;

/// <summary>Cloth on the wall before the first row: in the colours of the club, and over it for a tournament of nations.</summary>
internal static class WallCloth
{
    private const int Wide = 2048, High = 64;

    /// <summary>Metres that the whole picture takes.</summary>
    private const float Length = 36;

    private static readonly Vector3[] Colours = [Rgb(0xF0386B), Rgb(0x6A2BD9), Rgb(0x00A9A5), Rgb(0xFFB400)];

    /// <summary>In pixels. Those without words are striped.</summary>
    private static readonly (int Left, int Width, string Text)[] Banners =
    [
        (20, 270, "ALWAYS HERE"), (310, 110, ""), (520, 210, "12TH MAN"), (745, 120, ""),
        (980, 300, "OUR COLOURS"), (1370, 154, ""), (1540, 230, "ONE VOICE"), (1860, 100, ""),
    ];

    /// <param name="before">Metres before the wall.</param>
    /// <param name="ofHosts">Their banners don't hang before the guests.</param>
    public static Shapes Build(float before, bool ofHosts)
    {
        var shapes = new Shapes();
        foreach (var piece in Outline.Pieces.Where(p => !p.IsTunnel && !(ofHosts && Crowd.IsForGuests(p))))
        {
            var (a, b) = (piece.From, piece.To);
            shapes.Quad(
                a.At(-before, .03f), b.At(-before, .03f), b.At(-before, 1.17f), a.At(-before, 1.17f),
                new(-a.Along(0) / Length, 0), new(-b.Along(0) / Length, 1), Vector3.One, Vector3.One);
        }
        return shapes;
    }

    /// <summary>
    /// Supporters' banners on a dark wall, in the colours that stand in for those of the club; dim, or they would draw the eye from
    /// the play.
    /// </summary>
    public static Picture PaintClub()
    {
        var words = Array.ConvertAll(Banners, static banner => Lettering.Draw(banner.Text, banner.Width - 24, High * .42f));
        return Picture.Paint(Wide, High, (x, y) =>
        {
            var i = Array.FindIndex(Banners, banner => x >= banner.Left && x < banner.Left + banner.Width);
            if (i < 0 || y >= High - 6 - i % 3 * 4) return Opaque(Rgb(0x1C212C) * (y < 5 ? 2.6f : 1.15f - .3f * y / High));
            var (u, banner) = (x - Banners[i].Left, Banners[i]);
            var inked = banner.Text.Length > 0 ? words[i][u - (banner.Width - words[i].Width) / 2, y - 3] > .5f : (i % 4 == 1 ? u / 22 : y / 18) % 2 == 1;
            var fold = .68f + .07f * MathF.Sin(u * .13f + i + 2 * MathF.Sin(u * .041f)) * y / High;
            return Opaque((inked == (i % 3 == 2) ? Spectator.First : Spectator.Second) * fold);
        });
    }

    public static Picture PaintWomensCup()
    {
        var text = Lettering.Draw("WOMEN'S WORLD CUP", Wide, High * .56f);
        return Picture.Paint(Wide, High, (x, y) =>
        {
            // slanted flags of four colours that run into each other, with a calm place for the words
            var across = (x + y * .7f) / (Wide / 16f);
            var (field, share) = ((int)across, across - (int)across);
            var blend = share > .5f ? Ramp.Step(.46f, .54f, MathF.Abs(y / (float)High - share) * .5f + .4f) : 0;
            var ground = Vector3.Lerp(Colours[field % 4], Colours[(field + 1) % 4], blend);
            var calm = Ramp.Step(text.Width / 2f + 50, text.Width / 2f + 10, MathF.Abs(x - Wide / 2f));
            ground = Vector3.Lerp(ground, Rgb(0x2A1160), calm);
            return Opaque(Mix(ground, new(.98f), text.In(Wide, High, x, y)));
        });
    }
}
