using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>
/// Every <see cref="Spectator"/> four times, cut out by alpha. From the bottom up, a quarter of the picture each:
/// watching, cheering, and both again turned to the right. The crowd's shader chooses among them.
/// </summary>
internal static class CrowdPaint
{
    public const int Columns = 32, Rows = 8;

    /// <summary>Metres that one cell shows.</summary>
    public const float Width = .9f, Height = 2.2f;

    private const int Wide = 64, High = 128, RowsOfAll = Spectator.Count / Columns;
    private const float Turned = .95f, FromAbove = .2f;

    private static readonly Vector3 Light = Vector3.Normalize(new(-.15f, .75f, .65f));

    /// <summary>The lower left corner of his first cell.</summary>
    public static Vector2 Place(Spectator who) => new(who.Number % Columns / (float)Columns, who.Number / Columns / (float)Rows);

    public static Picture Paint()
    {
        var cells = Enumerable.Range(0, Columns * Rows).Select(static cell => Seen(new(cell % Spectator.Count), cell / Columns / RowsOfAll)).ToArray();
        return Picture.Paint(Columns * Wide, Rows * High, (x, y) =>
        {
            var up = Rows * High - 1 - y;
            return Point(cells[up / High * Columns + x / Wide], new(((x % Wide + .5f) / Wide - .5f) * Width, (up % High + .5f) / High * Height));
        });
    }

    /// <summary>An eye is as small as a point of the picture, so skin and all that belongs to no club is mixed from a few places.</summary>
    private static Vector4 Point(Spectator.Limb[] limbs, Vector2 middle)
    {
        const int across = 4;
        var seen = Nearest(limbs, middle);
        if (!IsPlain(seen)) return seen;
        var sum = Vector4.Zero;
        for (var i = 0; i < across * across; i++)
        {
            var part = (new Vector2(i % across, i / across) + new Vector2(.5f)) / across - new Vector2(.5f);
            var other = Nearest(limbs, middle + part * new Vector2(Width / Wide, Height / High));
            if (IsPlain(other)) sum += other;
        }
        return sum / sum.W;
    }

    /// <summary>Neither air nor one of the colours that the game replaces.</summary>
    private static bool IsPlain(Vector4 colour) => colour is { W: > 0, Y: > 0 };

    /// <summary>His limbs with x to the right of the picture, y up and z towards the eye.</summary>
    private static Spectator.Limb[] Seen(Spectator who, int view)
    {
        var turn = Matrix4x4.CreateRotationY(view < 2 ? (Noise.Hash(who.Number, 5) - .5f) * .5f : Turned) * Matrix4x4.CreateRotationX(FromAbove);
        var limbs = who.Limbs(cheers: view % 2 == 1);
        return [.. limbs.Select(limb => limb with { From = Vector3.Transform(limb.From, turn), To = Vector3.Transform(limb.To, turn) })];
    }

    private static Vector4 Nearest(Spectator.Limb[] limbs, Vector2 at)
    {
        var (nearest, colour) = (float.MinValue, Vector4.Zero);
        foreach (var limb in limbs)
        {
            Vector2 from = new(limb.From.X, limb.From.Y), way = new Vector2(limb.To.X, limb.To.Y) - from;
            var share = Math.Clamp(Vector2.Dot(at - from, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
            var aside = (at - from - way * share) / limb.Radius;
            if (aside.LengthSquared() >= 1) continue;
            var normal = new Vector3(aside, MathF.Sqrt(1 - aside.LengthSquared()));
            var depth = Ramp.Lerp(limb.From.Z, limb.To.Z, share) + normal.Z * limb.Radius;
            if (depth > nearest) (nearest, colour) = (depth, Colours.Opaque(limb.Colour * Shade(normal, at.Y)));
        }
        return colour;
    }

    /// <summary>Neighbours keep the light from all but heads and shoulders.</summary>
    private static float Shade(Vector3 normal, float height) =>
        (.55f + .45f * MathF.Max(0, Vector3.Dot(normal, Light))) * (.55f + .45f * Ramp.Step(.3f, 1.05f, height));
}
