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

    /// <param name="before">Metres before the wall.</param>
    public static Shapes Build(float before)
    {
        var shapes = new Shapes();
        foreach (var piece in Outline.Pieces.Where(static p => !p.IsTunnel))
        {
            var (a, b) = (piece.From, piece.To);
            shapes.Quad(
                a.At(-before, .03f), b.At(-before, .03f), b.At(-before, 1.17f), a.At(-before, 1.17f),
                new(-a.Along(0) / Length, 0), new(-b.Along(0) / Length, 1), Vector3.One, Vector3.One);
        }
        return shapes;
    }

    /// <summary>Slanted fields of the two colours that stand in for those of the club; dim, or it would draw the eye from the play.</summary>
    public static Picture PaintClub() => Picture.Paint(Wide / 2, High, static (x, y) =>
    {
        const int field = Wide / 8;
        var isFirst = (x + y / 2) % field < field / 2;
        var light = y is < 5 or >= High - 5 ? .34f : .5f - .08f * y / High;
        return Opaque(new Vector3(isFirst ? 1 : 0, 0, 1) * light);
    });

    public static Picture PaintWomensCup()
    {
        var text = Lettering.Draw("WOMEN'S WORLD CUP", Wide, High * .56f);
        return Picture.Paint(Wide, High, (x, y) =>
        {
            // slanted flags of four colours that run into each other, with a calm place for the words
            var across = (x + y * .7f) / (Wide / 16f);
            var (field, share) = ((int)across, across - (int)across);
            var ground = Vector3.Lerp(Colours[field % 4], Colours[(field + 1) % 4], share > .5f ? Ramp.Step(.46f, .54f, MathF.Abs(y / (float)High - share) * .5f + .4f) : 0);
            var calm = Ramp.Step(text.Width / 2f + 50, text.Width / 2f + 10, MathF.Abs(x - Wide / 2f));
            ground = Vector3.Lerp(ground, Rgb(0x2A1160), calm);
            return Opaque(Mix(ground, new(.98f), text[x - (Wide - text.Width) / 2, y - (High - text.Height) / 2]));
        });
    }
}
