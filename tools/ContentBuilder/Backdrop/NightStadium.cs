using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Backdrop;

/// <summary>A full stadium under floodlights, seen from the pitch through a wide lens and out of focus.</summary>
internal static class NightStadium
{
    private const float Farthest = 180, Step = .6f;

    private static readonly Vector3 Eye = new(-16, 3.2f, -7);
    private static readonly Vector3 Sky = Colours.Rgb(0x070D1B), Glow = Colours.Rgb(0x2C5FC4), Lamp = Colours.Rgb(0xCFE2FF), Turf = Colours.Rgb(0x1C4C5E);

    public static Picture Paint(int width, int height)
    {
        var turn = Matrix4x4.CreateRotationX(-.2f) * Matrix4x4.CreateRotationY(1.42f);
        var picture = Picture.Paint(width, height, (x, y) =>
        {
            var ray = new Vector3((x + .5f) / width * 2 - 1, (1 - (y + .5f) / height * 2) * height / width, .78f);
            return Colours.Opaque(See(Vector3.Normalize(Vector3.TransformNormal(ray, turn))));
        });
        return Lens.Blur(picture, width / 460f).WithGlow(width / 110f, .35f).WithGlow(width / 20f, .3f);
    }

    /// <summary>Walks along the ray to the first thing that it meets.</summary>
    private static Vector3 See(Vector3 ray)
    {
        for (var t = 2f; t < Farthest; t += Step)
        {
            if (!IsInside(Eye + ray * t)) continue;
            // half steps back and forth find the surface itself
            for (var (half, i) = (Step / 2, 0); i < 7; half /= 2, i++) t += IsInside(Eye + ray * t) ? -half : half;
            var p = Eye + ray * t;
            var ring = Bowl.Ring(p.X, p.Z);
            return ring > Bowl.Rim && p.Y > Bowl.RoofAt(ring) - 1 ? Roof(p, ring) : ring < 1 ? Ground(p, ring) : Stand(p, ring);
        }
        return Sky + Glow * .10f * Ramp.Step(.75f, .1f, ray.Y);
    }

    private static bool IsInside(Vector3 p)
    {
        var ring = Bowl.Ring(p.X, p.Z);
        return p.Y <= Bowl.SeatHeight(ring) || ring is > Bowl.Rim and < Bowl.Back && p.Y > Bowl.RoofAt(ring) && p.Y < Bowl.RoofAt(ring) + 2;
    }

    private static Vector3 Ground(Vector3 p, float ring)
    {
        var boards = ring > .955f ? .15f + .4f * Noise.Value(Bowl.Along(p) / 9, 5) : 0;
        var stripe = ((int)MathF.Floor(p.X / 5.5f) & 1) == 0 ? 1 : .86f;
        var far = Ramp.Step(0, 70, p.X - Eye.X);
        return Turf * stripe * Ramp.Lerp(.35f, 1, far) + Glow * boards;
    }

    private static Vector3 Stand(Vector3 p, float ring)
    {
        if (MathF.Abs(ring - Bowl.Terrace) < .02f) return Glow * (.12f + .3f * Noise.Value(Bowl.Along(p) / 11, 3));
        int row = (int)(ring * 74), seat = (int)((Bowl.Along(p) + 200) * 1.9f);
        // aisles between the blocks
        if (seat % 30 < 2) return Sky;
        var person = Noise.Hash(seat, row);
        var crowd = .14f + .75f * person * person * person + (person > .991f ? 2 : 0);
        var light = Ramp.Lerp(1.15f, .45f, (ring - 1) / (Bowl.Back - 1));
        return Vector3.Lerp(Glow, Lamp, person * .45f) * crowd * light;
    }

    /// <summary>The lamps hang along the rim; behind them the roof is dark.</summary>
    private static Vector3 Roof(Vector3 p, float ring)
    {
        var depth = (ring - Bowl.Rim) / (Bowl.Back - Bowl.Rim);
        var along = Bowl.Along(p);
        if (depth < .035f) return Lamp * (MathF.Abs(along / 3.2f - MathF.Round(along / 3.2f)) < .3f ? 1.9f : .35f);
        var beam = MathF.Abs(along / 8 - MathF.Round(along / 8)) < .05f ? .06f : 0;
        return Sky * 1.3f + Glow * (beam + .13f * Ramp.Step(.6f, 0, depth));
    }
}
