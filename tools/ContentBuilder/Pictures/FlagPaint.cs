using System.Numerics;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures;

/// <summary>Flags of countries, all in one format so that they stand in lists without steps.</summary>
internal static class FlagPaint
{
    public const int Width = 180, Height = 120;

    public static IEnumerable<string> Names =>
        Directory.GetFiles(Path.Combine(ProjectRoot.Path, "tools/ContentBuilder/Pictures/Flags"), "*.svg")
            .Select(static f => Path.GetFileNameWithoutExtension(f))
            .Order(StringComparer.Ordinal);

    public static Canvas Paint(string name)
    {
        var drawing = SvgDrawing.Load("Flags", name);
        var canvas = new Canvas(Width, Height, Width / drawing.Size.X);
        drawing.Paint(canvas);
        Edge(canvas, drawing.Size);
        return canvas;
    }

    /// <summary>For a place whose flag isn't known yet.</summary>
    public static Canvas Empty()
    {
        var canvas = new Canvas(Width, Height, 1);
        canvas.Fill(Shape.Box(1.5f, 1.5f, Width - 3, Height - 3).Rim(3), new Vector3(.72f, .78f, .88f), .7f);
        return canvas;
    }

    /// <summary>A thin line that keeps white cloth apart from white grounds and black cloth from dark ones.</summary>
    private static void Edge(Canvas canvas, Vector2 size)
    {
        var line = 1.5f / canvas.Scale;
        var edge = canvas.Mask(Shape.Box(0, 0, size.X, size.Y)).Without(canvas.Mask(Shape.Box(line, line, size.X - 2 * line, size.Y - 2 * line)));
        canvas.Fill(edge, new Vector3(.5f, .54f, .62f), .45f);
    }
}
