/*
 * Draws the cut-cornered box that sprites and ornaments share, either as a bare outline from Cut
 * or as a finished picture from Paint.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Sprites;

/// <summary>The interface's one form: a box whose lower right corner is cut off.</summary>
internal static class Plate
{
    /// <summary>
    /// The factor .41 is about √2 - 1. It shifts the slanted edge inwards by the same distance as
    /// the straight ones, so a frame is equally wide all round.
    /// </summary>
    public static Shape Cut(float width, float height, float cut, float inset = 0) => Shape.Polygon(
        new(inset, inset), new(width - inset, inset), new(width - inset, height - cut - inset * .41f),
        new(width - cut - inset * .41f, height - inset), new(inset, height - inset));

    public static Canvas Paint(int width, int height, float cut, int top, int bottom, float alpha = 1, int edge = 0, float edgeWidth = 0, float edgeAlpha = 1)
    {
        var canvas = new Canvas(width, height, 1);
        var whole = canvas.Mask(Cut(width, height, cut));
        // With an edge, the fill stops at the inset outline, so a translucent fill and its edge
        // don't overlap and add up.
        var inner = edgeWidth > 0 ? canvas.Mask(Cut(width, height, cut, edgeWidth)) : whole;
        var (from, to) = (Colours.Rgb(top), Colours.Rgb(bottom));
        canvas.Fill(inner, (_, y) => new Vector4(Vector3.Lerp(from, to, y / height), alpha));
        if (edgeWidth > 0) canvas.Fill(whole.Without(inner), Colours.Rgb(edge), edgeAlpha);
        return canvas;
    }
}
