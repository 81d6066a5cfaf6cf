using System.Runtime.InteropServices;

namespace Platform;

/// <summary>A band through points that turns its broad side to the eye.</summary>
internal sealed class Ribbon
{
    private readonly Sheet sheet = new();

    public List<RibbonPoint> Points { get; } = [];

    /// <param name="eye">In the space of the points; none for a view along +z.</param>
    public Mesh? Build(Vector3? eye)
    {
        var points = CollectionsMarshal.AsSpan(Points);
        var pieces = sheet.Begin(points.Length - 1);
        var side = Side(points, 0, eye, Vector3.Zero);
        for (var i = 0; i < pieces; i++)
        {
            var next = Side(points, i + 1, eye, side);
            var (a, b) = (points[i], points[i + 1]);
            var (left, right) = (side * (a.Width / 2), next * (b.Width / 2));
            sheet.Add(a.Place - left, a.Place + left, b.Place + right, b.Place - right, a.Color, b.Color);
            side = next;
        }
        return sheet.End();
    }

    private static Vector3 Side(ReadOnlySpan<RibbonPoint> points, int i, Vector3? eye, Vector3 last)
    {
        if (points.Length == 0) return last;
        var along = points[Math.Min(i + 1, points.Length - 1)].Place - points[Math.Max(i - 1, 0)].Place;
        var side = Vector3.Cross(along, eye is { } e ? points[i].Place - e : Vector3.UnitZ);
        return side.LengthSquared() < 1e-12f ? last : Vector3.Normalize(side);
    }
}
