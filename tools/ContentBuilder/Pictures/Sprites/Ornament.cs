using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Sprites;

/// <summary>A plate with a large faint figure that runs out of its right end.</summary>
internal static class Ornament
{
    /// <param name="ground">None: only the figure lies on the row.</param>
    /// <param name="isChosen">Frames the plate in its colour and leaves the inside nearly clear.</param>
    public static Canvas Paint(string figure, int width, int height, int? ground, bool isChosen)
    {
        const float cut = 16;
        var canvas = new Canvas(width, height, 1);
        var plate = canvas.Mask(Plate.Cut(width, height, cut));
        var colour = Colours.Rgb(ground ?? 0xFFFFFF);
        if (ground != null) canvas.Fill(plate, colour, isChosen ? .14f : 1);
        var drawing = SvgDrawing.Load("Figures", figure).Outline.Fit(new(width - height * .55f, height * .55f), new(height * 1.15f));
        canvas.Fill(canvas.Mask(drawing).And(plate), isChosen ? colour : Vector3.One, isChosen ? .3f : .1f);
        if (isChosen) canvas.Fill(plate.Without(canvas.Mask(Plate.Cut(width, height, cut, 3))), colour);
        return canvas;
    }
}
