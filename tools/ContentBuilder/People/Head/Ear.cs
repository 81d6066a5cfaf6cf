using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>An ear: a folded disc (back, rim, groove, inner fold, bowl) on a plane that leans away from the skull.</summary>
public static class Ear
{
    // distance from the middle and height over the plane, from the hidden back to the bowl
    private static readonly (float Radius, float Height)[] NearProfile =
        [(.50f, -16), (.80f, -9), (.96f, -3), (1, .8f), (.94f, 3.4f), (.84f, 2.4f), (.74f, -.6f), (.60f, 2.2f), (.46f, .2f), (.32f, -5.5f)];
    private static readonly (float Radius, float Height)[] FarProfile = [(.80f, -9), (1, .8f), (.60f, 1)];

    /// <summary>Nothing of an ear faces the ground more than this.</summary>
    private const float MostDownwards = -.2f;

    public static void AddTo(Surface surface, int side, bool isFar)
    {
        var profile = isFar ? FarProfile : NearProfile;
        var segments = isFar ? 6 : 18;
        var first = surface.Points.Count;
        var firstTriangle = surface.Triangles.Count;
        foreach (var ring in profile)
        {
            for (var k = 0; k < segments; k++) AddVertex(surface, side, ring, k * 2 * MathF.PI / segments);
        }
        AddVertex(surface, side, (0, isFar ? -1 : -7), 0);
        for (var r = 0; r < profile.Length; r++)
        {
            for (var k = 0; k < segments; k++)
            {
                var (a, b) = (first + r * segments + k, first + r * segments + (k + 1) % segments);
                if (side < 0) (a, b) = (b, a);
                if (r + 1 == profile.Length) surface.Triangle(a, b, surface.Points.Count - 1);
                else surface.Quad(a, b, b + segments, a + segments);
            }
        }
        Smooth(surface, first, firstTriangle, Out(side));
    }

    private static Vector3 Centre(int side) => new(69 * side, -12, -17);

    private static Vector3 Out(int side) => Vector3.Normalize(new(side, .06f, .42f));

    private static Vector3 Back(int side) => Vector3.Normalize(new(.42f * side, 0, -1));

    private static Vector3 Up(int side) => Vector3.Normalize(new(.08f * side, 1, -.22f));

    private static void AddVertex(Surface surface, int side, (float Radius, float Height) ring, float angle)
    {
        var (up, back) = MathF.SinCos(angle);
        // broad above, a narrow lobe below, flat against the cheek in front
        var wide = 14 * (1 + .24f * up) * (back < 0 ? .74f : 1);
        var flat = new Vector2(back * wide, up * (up > 0 ? 26 : 25)) * ring.Radius;
        var front = Ramp.Step(.1f, -.95f, back);
        var lobe = Ramp.Step(-.62f, -.92f, up) * Ramp.Step(.3f, .6f, ring.Radius);
        var height = Ramp.Lerp(ring.Height, MathF.Min(ring.Height, 1.5f), lobe) - 3.5f * front * Ramp.Step(.7f, .9f, ring.Radius);
        // the flap in front of the bowl
        height += 5 * front * Ramp.Bell((ring.Radius - .45f) / .2f) * Ramp.Bell((up + .1f) / .5f);
        var p = Centre(side) + Back(side) * (flat.X + 4) + Up(side) * flat.Y + Out(side) * (height + 3);
        surface.Add(HeadField.ToWorld(p), Out(side), FaceUv.EarCentre(side) + new Vector2(flat.X * .0046f, -flat.Y * .0038f), BoneWeights.OfHead);
    }

    private static void Smooth(Surface s, int first, int firstTriangle, Vector3 outwards)
    {
        var sums = new Vector3[s.Points.Count - first];
        for (var i = firstTriangle; i < s.Triangles.Count; i += 3)
        {
            var (a, b, c) = (s.Triangles[i], s.Triangles[i + 1], s.Triangles[i + 2]);
            var face = Vector3.Cross(s.Points[b] - s.Points[a], s.Points[c] - s.Points[a]);
            sums[a - first] += face;
            sums[b - first] += face;
            sums[c - first] += face;
        }
        var sign = Vector3.Dot(sums[^1], outwards) < 0 ? -1 : 1;
        for (var k = 0; k < sums.Length; k++)
        {
            if (sums[k].Length() < 1e-12f) continue;
            var normal = Vector3.Normalize(sums[k]) * sign;
            // a dark line under the lobe would be a loose dot on the neck from afar
            s.Normals[first + k] = Vector3.Normalize(normal with { Y = MathF.Max(normal.Y, MostDownwards) });
        }
    }
}
