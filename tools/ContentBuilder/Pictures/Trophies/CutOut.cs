/*
 * Turns a flat drawing into a solid figure on a trophy. Stand and Wrap differ only in the function
 * that places flat points in space; Cut scales the drawing, then adds the side walls and fills
 * both faces in thin horizontal strips. In the flat figure x runs sideways, y is the thickness and
 * z the height above the foot. Sheet carries the body, coat and placing function through these
 * steps.
 */
using System.Numerics;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Trophies;

/// <summary>A flat figure given thickness, both faces vaulted as a whole.</summary>
internal static class CutOut
{
    /// <summary>
    /// More strips follow curved outlines more closely, but each adds faces on both sides.
    /// </summary>
    private const int Strips = 72;

    /// <summary>A longer flat piece would dive into the round body that it lies on.</summary>
    private const float Longest = .07f;

    /// <param name="foot">Middle of the figure's lower edge.</param>
    public static void Stand(Body body, Coat coat, string figure, Vector3 foot, float height, float thick = .09f) =>
        Cut(new(body, coat, p => foot + p), figure, new(height), thick);

    /// <summary>Lies on the front of a round body.</summary>
    /// <param name="radius">Of the body at a height.</param>
    public static void Wrap(Body body, Coat coat, string figure, float foot, Vector2 room, Func<float, float> radius) => Cut(
        new(body, coat, p =>
        {
            // Dividing by the radius makes the sideways distance an arc length, so the figure
            // keeps its width: x = .3 on a radius of .6 lies at an angle of .5. The middle, x = 0,
            // faces along y.
            var around = radius(p.Z + foot);
            var (sin, cos) = MathF.SinCos(p.X / around);
            return new((around + p.Y) * sin, (around + p.Y) * cos, p.Z + foot);
        }),
        figure, room, .05f);

    /// <summary>Where the corners of a flat figure come to lie.</summary>
    private readonly record struct Sheet(Body Body, Coat Coat, Func<Vector3, Vector3> Place)
    {
        public int Corner(Vector3 place, Vector3 normal)
        {
            var at = Place(place);
            // The normal is found by placing a second point .01 further along it, so it bends with
            // the body in the same way as the figure does.
            return Body.Corner(at, Place(place + Vector3.Normalize(normal) * .01f) - at, Coat);
        }
    }

    private static void Cut(Sheet sheet, string figure, Vector2 room, float thick)
    {
        var shape = SvgDrawing.Load("", figure).Outline;
        var (from, to) = shape.Bounds;
        // The smaller of the two scales keeps the proportions and stays within the room.
        var scale = MathF.Min(room.X / (to.X - from.X), room.Y / (to.Y - from.Y));
        var height = scale * (to.Y - from.Y);
        // Drawings count y downwards. Moving the lowest edge to 0 and flipping the sign puts the
        // foot at height 0 and the rest above it.
        var flat = shape.Moved(Matrix3x2.CreateTranslation(-(from.X + to.X) / 2, -to.Y) * Matrix3x2.CreateScale(scale, -scale));
        Walls(sheet, flat, thick);
        for (var i = 0; i < Strips; i++) Strip(sheet, flat, thick, i * height / Strips, (i + 1) * height / Strips, scale * (to.X - from.X) / 2);
    }

    private static void Walls(Sheet sheet, Shape flat, float thick)
    {
        var back = new Vector3(0, -thick, 0);
        foreach (var line in flat.Lines)
        {
            for (var i = 0; i < line.Length; i++)
            {
                var (a, b) = (line[i], line[(i + 1) % line.Length]);
                // Points that nearly coincide, such as a repeated closing point, would give a wall
                // without a direction to face.
                if ((b - a).LengthSquared() < 1e-8f) continue;
                // Points to the right of the way from a to b, which is outwards for a
                // counterclockwise line and into the opening for a clockwise hole.
                var normal = new Vector3(b.Y - a.Y, 0, a.X - b.X);
                Vector3 p = new(a.X, thick / 2, a.Y), q = new(b.X, thick / 2, b.Y);
                sheet.Body.Face(sheet.Corner(p, normal), sheet.Corner(q, normal), sheet.Corner(q + back, normal), sheet.Corner(p + back, normal));
            }
        }
    }

    private static void Strip(Sheet sheet, Shape flat, float thick, float low, float high, float halfWidth)
    {
        // The crossings at the strip's middle decide which edges bound it, and its lower and upper
        // corners then slide along those edges.
        var cuts = Cuts(flat, (low + high) / 2);
        var turns = 0;
        for (var i = 0; i + 1 < cuts.Count; i++)
        {
            turns += cuts[i].Turn;
            // Nonzero turns mean inside. A ring whose hole runs the other way gives -1, +1, -1,
            // +1, so the sums are -1, 0, -1, 0 and the hole stays open.
            if (turns == 0) continue;
            var (left, right) = (cuts[i], cuts[i + 1]);
            // A span of .2 gives .2 / .07 = 2.86, so three pieces.
            var pieces = Math.Max(1, (int)MathF.Ceiling((right.X - left.X) / Longest));
            foreach (var side in (ReadOnlySpan<float>)[1, -1])
                for (var k = 0; k < pieces; k++)
                    sheet.Body.Face(Corner(k, low, side), Corner(k + 1, low, side), Corner(k + 1, high, side), Corner(k, high, side));

            int Corner(int k, float height, float side)
            {
                var at = Vector3.Lerp(At(left, height), At(right, height), k / (float)pieces);
                // The faces stay flat, but their normals lean outwards towards the sides and a
                // little up, so light falls on them as on one vaulted form.
                return sheet.Corner(at + new Vector3(0, thick / 2 * side, 0), new Vector3(.55f * at.X / halfWidth, side, .35f));
            }
        }
    }

    private static Vector3 At((Vector2 From, Vector2 To, float X, int Turn) cut, float height)
    {
        // An edge may end inside the strip. The clamp stops at its end point instead of running on
        // beyond the outline.
        var share = Math.Clamp((height - cut.From.Y) / (cut.To.Y - cut.From.Y), 0, 1);
        return new(cut.From.X + (cut.To.X - cut.From.X) * share, 0, height);
    }

    private static List<(Vector2 From, Vector2 To, float X, int Turn)> Cuts(Shape flat, float height)
    {
        var cuts = new List<(Vector2 From, Vector2 To, float X, int Turn)>();
        foreach (var line in flat.Lines)
        {
            for (var i = 0; i < line.Length; i++)
            {
                var (a, b) = (line[i], line[(i + 1) % line.Length]);
                // A point exactly at the height counts as below, so a corner shared by two edges
                // isn't counted twice. Level edges drop out too, which keeps the division below
                // from dividing by zero.
                if (a.Y <= height == b.Y <= height) continue;
                cuts.Add((a, b, a.X + (height - a.Y) / (b.Y - a.Y) * (b.X - a.X), a.Y < b.Y ? 1 : -1));
            }
        }
        // Strip adds up the turns from left to right and needs this order.
        cuts.Sort(static (a, b) => a.X.CompareTo(b.X));
        return cuts;
    }
}
