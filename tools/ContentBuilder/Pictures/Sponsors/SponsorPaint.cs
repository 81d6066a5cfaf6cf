/*
 * Paints two sprites for each sponsor: a coloured board and a white mark. Both take their figure
 * and name from Line, which lays them out in a space of 512 by 64. Board and Mark then differ only
 * in canvas size, colours and the room that they allow.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Drawing;
using ContentBuilder.Pictures.Sprites;

namespace ContentBuilder.Pictures.Sponsors;

/// <summary>Boards for the edge of the pitch, and white marks that shirts tint.</summary>
internal static class SponsorPaint
{
    private const int Wide = 512, High = 64;

    public static IEnumerable<Sprite> All =>
        Sponsor.All.SelectMany(static (s, i) => (Sprite[])[new($"board_{i + 1}", Board(s)), new($"sponsor_{i + 1}", Mark(s))]);

    private static Canvas Board(Sponsor sponsor)
    {
        var canvas = new Canvas(Wide, High, 1);
        var (ground, accent) = (Colours.Rgb(sponsor.Ground), Colours.Rgb(sponsor.Accent));
        // The ground darkens downwards: full colour at y = 0, .84 of it at y = 64.
        canvas.Fill(canvas.Mask(Shape.Box(0, 0, Wide, High)), (_, y) => Colours.Opaque(ground * (1 - .16f * y / High)));
        foreach (var (from, width) in new[] { (0, 26), (36, 8) })
        {
            canvas.Fill(Shape.Polygon(new(from, 0), new(from + width, 0), new(from + width - 18, High), new(from - 18, High)), accent);
            // The right stripes are the left ones turned by half a circle round the board's
            // middle: the corner (26, 0) becomes (486, 64).
            var (right, left) = (Wide - from, Wide - from - width);
            canvas.Fill(Shape.Polygon(new(right, High), new(left, High), new(left + 18, 0), new(right + 18, 0)), accent);
        }
        var (figure, name) = Line(sponsor, Wide - 150);
        canvas.Fill(figure, accent);
        canvas.Fill(name, Colours.Rgb(sponsor.Ink));
        return canvas;
    }

    private static Canvas Mark(Sponsor sponsor)
    {
        // The scale of .5 lets Line keep its 512 by 64 layout on a canvas of 256 by 32.
        var canvas = new Canvas(Wide / 2, High / 2, .5f);
        var (figure, name) = Line(sponsor, Wide - 12);
        canvas.Fill(figure, Vector3.One);
        canvas.Fill(name, Vector3.One);
        return canvas;
    }

    /// <summary>Figure and name side by side, together in the middle.</summary>
    private static (Shape Figure, Shape Name) Line(Sponsor sponsor, float room)
    {
        const float figureWide = 50, gap = 14, capitals = 34;
        // A long name is squeezed, never cut: on a board with room 362 it gets at most 362 - 50 -
        // 14 = 298. The pair then starts at x = 75, clear of the stripes, which end at 44.
        var nameWide = MathF.Min(room - figureWide - gap, Letters.Write(sponsor.Name).Width * capitals);
        var left = (Wide - figureWide - gap - nameWide) / 2;
        return (
            SvgDrawing.Load("Figures", sponsor.Figure).Outline.Fit(new(left + figureWide / 2, High / 2), new(figureWide, 50)),
            Letters.Fit(sponsor.Name, new(left + figureWide + gap + nameWide / 2, High / 2), new(nameWide, capitals)));
    }
}
