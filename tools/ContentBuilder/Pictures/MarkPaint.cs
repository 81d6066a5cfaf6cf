/*
 * Paints a white 64 by 64 mark for each kit maker and names them maker_1, maker_2 and so on for
 * the atlas.
 */
using ContentBuilder.Pictures.Drawing;
using ContentBuilder.Pictures.Sprites;
using ContentBuilder.World.Kits;

namespace ContentBuilder.Pictures;

/// <summary>Marks of invented kit makers, white: the shirt's colours tint them.</summary>
internal static class MarkPaint
{
    /// <summary>
    /// Figures[i] becomes maker_{i + 1}, so a new order gives makers other marks. Wardrobe.Makers
    /// must not exceed these eight names, or the index runs out of range.
    /// </summary>
    private static readonly string[] Figures = ["paper_crane", "kite", "feather", "acorn", "ginkgo", "polar_star", "horseshoe", "boar"];

    public static IEnumerable<Sprite> All => Enumerable.Range(0, Wardrobe.Makers).Select(static i => new Sprite($"maker_{i + 1}", Paint(Figures[i])));

    private static Canvas Paint(string figure)
    {
        var canvas = new Canvas(64, 64, 1);
        canvas.Fill(SvgDrawing.Load("Figures", figure).Outline.Fit(new(32, 32), new(60)), System.Numerics.Vector3.One);
        return canvas;
    }
}
