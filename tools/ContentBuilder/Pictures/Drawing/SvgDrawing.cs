/*
 * Reads a small part of SVG into coloured shapes. Load walks the elements in their order, Read
 * carries the groups' transforms down to the shapes, and each shape gives a layer for its fill and
 * then one for its stroke. Paint puts the layers on a canvas, while Outline joins them into one
 * shape for callers that choose their own colours. Unknown elements and transforms throw.
 */
using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using ContentBuilder.Geometry;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>A drawing from a file: areas with their colours, the lowest first. Knows groups, paths, boxes and circles.</summary>
internal sealed record SvgDrawing(Vector2 Size, IReadOnlyList<(Shape Shape, Vector3 Colour)> Layers)
{
    private const string Folder = "tools/ContentBuilder/Pictures";

    public static SvgDrawing Load(string folder, string name)
    {
        var root = XElement.Load(Path.Combine(ProjectRoot.Path, Folder, folder, $"{name}.svg"));
        var box = Numbers(Text(root, "viewBox"));
        // Takes only width and height from the view box, so a drawing should begin at 0, 0. The
        // layers are read in full here, so errors in the file show up now and not while painting.
        return new(new(box[2], box[3]), [.. root.Elements().SelectMany(e => Read(e, Matrix3x2.Identity))]);
    }

    public Shape Outline => Shape.Join(Layers.Select(static l => l.Shape));

    public void Paint(Canvas canvas, Vector2 at = default, float scale = 1)
    {
        foreach (var (shape, colour) in Layers)
            canvas.Fill(shape.Moved(Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(at)), colour);
    }

    private static IEnumerable<(Shape, Vector3)> Read(XElement e, Matrix3x2 place)
    {
        if (e.Name.LocalName == "g")
        {
            // With row vectors the left matrix works first: the group's own, then those around it.
            var inner = Placed(Text(e, "transform")) * place;
            foreach (var layer in e.Elements().SelectMany(x => Read(x, inner))) yield return layer;
            yield break;
        }
        var shape = Outlined(e);
        // Fill is looked up on the shape itself, not on its groups; without one the area is black.
        if (Text(e, "fill") is var fill && fill != "none") yield return (shape.Moved(place), Colour(fill));
        // The line is drawn before the move, so a group's scale widens it too.
        if (Text(e, "stroke") is { Length: > 0 } stroke) yield return (Line(e, shape).Moved(place), Colour(stroke));
    }

    private static Shape Outlined(XElement e) => e.Name.LocalName switch
    {
        "rect" => Shape.Box(Number(e, "x"), Number(e, "y"), Number(e, "width"), Number(e, "height")),
        "circle" => Shape.Circle(new(Number(e, "cx"), Number(e, "cy")), Number(e, "r")),
        "path" => Shape.Path(Text(e, "d")),
        var other => throw new FormatException($"Drawings don't know \"{other}\"."),
    };

    private static Shape Line(XElement e, Shape shape)
    {
        var width = Number(e, "stroke-width");
        // Boxes and circles don't repeat their first corner, so Rim has to close them, while a
        // path may stay open.
        return e.Name.LocalName == "path" ? shape.Drawn(width) : shape.Rim(width);
    }

    private static Matrix3x2 Placed(string text)
    {
        var place = Matrix3x2.Identity;
        foreach (var part in text.Split(')', StringSplitOptions.RemoveEmptyEntries))
        {
            var cut = part.IndexOf('(');
            var n = Numbers(part[(cut + 1)..]);
            // Later parts work first: "translate(10,5) scale(2)" takes (1,1) to (2,2) and then to
            // (12,7).
            place = part[..cut].Trim() switch
            {
                "translate" => Matrix3x2.CreateTranslation(n[0], n[1]),
                "scale" => Matrix3x2.CreateScale(n[0]),
                "rotate" => Matrix3x2.CreateRotation(n[0] * MathF.PI / 180),
                var other => throw new FormatException($"Drawings don't know \"{other}\"."),
            } * place;
        }
        return place;
    }

    private static Vector3 Colour(string text)
    {
        var hex = text.TrimStart('#');
        // Short colours double each digit, "fa0" becomes "ffaa00".
        if (hex.Length == 3) hex = string.Concat(hex.Select(static c => new string(c, 2)));
        return hex.Length == 0 ? Vector3.Zero : Colours.Rgb(int.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture));
    }

    private static string Text(XElement e, string name) => (string?)e.Attribute(name) ?? "";

    private static float Number(XElement e, string name) => (float?)e.Attribute(name) ?? 0;

    private static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(static n => float.Parse(n, CultureInfo.InvariantCulture))];
}
