/*
 * Turns the look of a panel into an outline with a colour at each corner, then hands it to Fill
 * and Border. Surface chooses the space first: straight placements are scaled and built directly
 * in pixels, others are built in local units and moved to pixels corner by corner. The outline
 * comes from Corners, which passes rounded boxes on to RoundCorners.
 */
namespace Platform;

public sealed partial class UiMesh
{
    /// <summary>
    /// Most points for one quarter circle; the buffers in Surface hold four times as many.
    /// </summary>
    private const int ArcPoints = 17;

    /// <summary>A panel, button or plate with its border.</summary>
    internal void Surface(RectF box, in Surface look)
    {
        Span<Vector2> corners = stackalloc Vector2[4 * ArcPoints];
        Span<uint> colors = stackalloc uint[4 * ArcPoints];
        // straight ones are built on whole pixels, others are turned and stretched afterwards
        var straight = Place.Straight;
        var scale = straight ? Place.Scale : 1;
        if (straight) box = ToPixels(box);
        var n = Corners(box, straight ? MathF.Round(look.Cut * scale) : look.Cut, look.Round * scale, corners);
        for (var i = 0; i < n; i++)
        {
            // Measured before the corner is moved, while it still shares a space with the box. The
            // share is 0 at the top or left and 1 at the opposite side.
            var share = look.Sideways ? (corners[i].X - box.X) / box.Width : (box.Y + box.Height - corners[i].Y) / box.Height;
            colors[i] = Filter.Pack(Color.Lerp(look.Top, look.Bottom, share));
            if (!straight) corners[i] = Place.ToPixels(corners[i]);
        }
        if (look.Top.A > 0 || look.Bottom.A > 0) Fill(corners[..n], colors[..n]);
        if (look.BorderWidth <= 0 || look.Border.A <= 0) return;
        // The corners are in pixels by now in both cases, so the width is scaled in both, and
        // never gets thinner than one pixel.
        var width = MathF.Max(1, look.BorderWidth * Place.Scale);
        Border(corners[..n], straight ? MathF.Round(width) : width, Filter.Pack(look.Border));
    }

    /// <summary>The corners from the lower left clockwise; the lower right one may be cut.</summary>
    private static int Corners(RectF box, float cut, float round, Span<Vector2> into)
    {
        var (min, max) = (box.Min, box.Max);
        // A radius above 0 wins over a cut, and is held to half the shorter side so that the arcs
        // can't overlap.
        if (round > 0) return RoundCorners(box, MathF.Min(round, MathF.Min(box.Width, box.Height) / 2), into);
        (into[0], into[1], into[2]) = (min, new Vector2(min.X, max.Y), max);
        cut = MathF.Min(cut, MathF.Min(box.Width, box.Height));
        if (cut <= 0)
        {
            into[3] = new Vector2(max.X, min.Y);
            return 4;
        }
        (into[3], into[4]) = (new Vector2(max.X, min.Y + cut), new Vector2(max.X - cut, min.Y));
        return 5;
    }

    private static int RoundCorners(RectF box, float radius, Span<Vector2> into)
    {
        ReadOnlySpan<Vector2> centers =
        [
            box.Min + new Vector2(radius), new(box.X + radius, box.Max.Y - radius),
            box.Max - new Vector2(radius), new(box.Max.X - radius, box.Y + radius),
        ];
        // Larger arcs get more steps: radius 20 gives 10, radius 5 gives the least, 4. At most 16
        // steps make 17 points, which just fits ArcPoints.
        var steps = Math.Clamp((int)radius / 2, 4, ArcPoints - 1);
        var n = 0;
        for (var corner = 0; corner < 4; corner++)
        {
            for (var i = 0; i <= steps; i++)
            {
                // Each corner sweeps a quarter turn clockwise: the lower left from 270° to 180°,
                // the next from 180° to 90°.
                var (sin, cos) = MathF.SinCos((3 - corner - i / (float)steps) * MathF.PI / 2);
                var point = centers[corner] + new Vector2(cos, sin) * radius;
                // the quarters of a full circle meet
                if (n == 0 || Vector2.DistanceSquared(point, into[n - 1]) > .01f && Vector2.DistanceSquared(point, into[0]) > .01f) into[n++] = point;
            }
        }
        return n;
    }
}
