/*
 * Draws convex fills, borders and line pieces as quads whose rims fade to zero alpha across one
 * pixel, which smooths the edges. Fill and Border get their rings of points from Inset, which
 * shifts each corner along the edge normals and uses the sign of Area to know which side is
 * inside. Band does the same for a line piece from a side vector at each end. All of them end in
 * the four-vertex Corners. Positions must already be in pixels, as the half-pixel offsets count in
 * them.
 */
namespace Platform;

public sealed partial class UiMesh
{
    /// <summary>
    /// Clears the top byte, the alpha, and keeps the colour, so a fading rim doesn't shift in hue.
    /// </summary>
    private const uint Transparent = 0x00FFFFFF;

    /// <summary>Fills a convex shape of pixels, corners in either direction, with a colour at each.</summary>
    internal void Fill(ReadOnlySpan<Vector2> corners, ReadOnlySpan<uint> colors)
    {
        var n = corners.Length;
        if (n < 3) return;
        Span<Vector2> inner = stackalloc Vector2[n], outer = stackalloc Vector2[n];
        Inset(corners, .5f, inner);
        Inset(corners, -.5f, outer);

        // A fan of quads around corner 0, two triangles at a time. With 5 corners it gives 0,1,2,3
        // and then 0,3,4,4, whose second half is empty.
        for (var i = 1; i + 1 < n; i += 2)
        {
            var last = Math.Min(i + 2, n - 1);
            Corners(inner[0], inner[i], inner[i + 1], inner[last], colors[0], colors[i], colors[i + 1], colors[last]);
        }
        for (var i = 0; i < n; i++)
        {
            var next = (i + 1) % n;
            Corners(inner[i], outer[i], outer[next], inner[next], colors[i], colors[i] & Transparent, colors[next] & Transparent, colors[next]);
        }
    }

    /// <summary>Draws the border of a convex shape, inside of its edge.</summary>
    internal void Border(ReadOnlySpan<Vector2> corners, float width, uint color)
    {
        var n = corners.Length;
        Span<Vector2> outside = stackalloc Vector2[n], full = stackalloc Vector2[n], end = stackalloc Vector2[n], inside = stackalloc Vector2[n];
        Inset(corners, -.5f, outside);
        Inset(corners, .5f, full);
        Inset(corners, width - .5f, end);
        Inset(corners, width + .5f, inside);
        for (var i = 0; i < n; i++)
        {
            var next = (i + 1) % n;
            Corners(outside[i], full[i], full[next], outside[next], color & Transparent, color, color, color & Transparent);
            // The solid part runs from .5 to width - .5, so at width 1 nothing is left between the
            // two fades.
            if (width > 1) Corners(full[i], end[i], end[next], full[next], color, color, color, color);
            Corners(end[i], inside[i], inside[next], end[next], color, color & Transparent, color & Transparent, color);
        }
    }

    /// <summary>Moves the edges of a convex shape inwards; the corners follow.</summary>
    internal static void Inset(ReadOnlySpan<Vector2> corners, float distance, Span<Vector2> result)
    {
        var n = corners.Length;
        // Normals point left, which is inside for counterclockwise corners; the sign flips them
        // for clockwise ones. A shape without area gives 0 and stays unmoved.
        var turn = MathF.Sign(Area(corners));
        for (var i = 0; i < n; i++)
        {
            var before = Normal(corners[(i + n - 1) % n], corners[i]) * turn;
            var after = Normal(corners[i], corners[(i + 1) % n]) * turn;
            var sum = before + after;
            // Scaling by 2 / |sum|² moves both edges by the full distance: at a right angle the
            // sum is (1, 1), so the corner moves by (distance, distance). The floor of .1 limits
            // the reach of very sharp corners.
            result[i] = corners[i] + sum * (distance * 2 / MathF.Max(.1f, sum.LengthSquared()));
        }
    }

    private static float Area(ReadOnlySpan<Vector2> corners)
    {
        var area = 0f;
        for (var i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            area += a.X * b.Y - b.X * a.Y;
        }
        // Twice the signed area, positive for counterclockwise corners with y up.
        return area;
    }

    /// <summary>To the left of the way from one point to another.</summary>
    private static Vector2 Normal(Vector2 from, Vector2 to)
    {
        var way = to - from;
        // Normalizing a zero vector would give NaN.
        return way == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(new Vector2(-way.Y, way.X));
    }

    private static Vector2 Miter(Vector2 before, Vector2 at, Vector2 after)
    {
        // At the end of a line a repeated point makes one normal zero; the factor .5 then keeps
        // the result at length 1.
        var (a, b) = (Normal(before, at), Normal(at, after));
        var sum = a + b;
        // sharp turns would reach far out
        return sum.LengthSquared() < .3f ? b : sum * (2 / sum.LengthSquared()) * (a == Vector2.Zero || b == Vector2.Zero ? .5f : 1);
    }

    private void Band(Vector2 a, Vector2 b, Vector2 sideA, Vector2 sideB, float half, uint color)
    {
        // With half = 2 the line is solid up to 1.5 from its middle and gone at 2.5.
        var (full, faded) = (half - .5f, half + .5f);
        Corners(a + sideA * full, a + sideA * faded, b + sideB * faded, b + sideB * full, color, color & Transparent, color & Transparent, color);
        Corners(a - sideA * full, a + sideA * full, b + sideB * full, b - sideB * full, color, color, color, color);
        Corners(a - sideA * full, a - sideA * faded, b - sideB * faded, b - sideB * full, color, color & Transparent, color & Transparent, color);
    }

    private void Corners(Vector2 a, Vector2 b, Vector2 c, Vector2 d, uint colorA, uint colorB, uint colorC, uint colorD)
    {
        var v = Quads(PictureAtlas.PageOr(texture), 1);
        var uv = PictureAtlas.PlainUv;
        Set(ref v[0], a, uv, colorA);
        Set(ref v[1], b, uv, colorB);
        Set(ref v[2], c, uv, colorC);
        Set(ref v[3], d, uv, colorD);
    }
}
