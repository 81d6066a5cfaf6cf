using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>The skull that all hair grows on; both sexes share it. Directions are azimuth and elevation in degrees.</summary>
public static class Scalp
{
    public static readonly Vector3 Crown = new(6, 100, -48);

    private static readonly HeadField Head = new(female: false);
    private static readonly BodyField Body = new(female: false);

    public static float Distance(Vector3 p) => Head.Whole(p);

    public static Vector3 Normal(Vector3 p) => Fields.Normal(Head.Whole, p, 3);

    public static Vector3 At(float azimuth, float elevation) =>
        Fields.Cast(Head.Whole, HeadGrid.Centre, HeadGrid.Direction(azimuth, elevation), 190, .01f);

    /// <summary>A path that hangs from a point, sliding over head, neck and shoulders.</summary>
    public static Vector3[] Hang(Vector3 from, Vector3 direction, float length, int steps, float gravity, float clearance)
    {
        var path = new Vector3[steps + 1];
        path[0] = from;
        direction = Vector3.Normalize(direction);
        for (var i = 1; i <= steps; i++)
        {
            from += direction * (length / steps);
            var depth = clearance - Head.Whole(from);
            if (depth > 0) from += Fields.Normal(Head.Whole, from, 3) * depth;
            path[i] = from = OffShoulders(from, clearance + 14);
            direction = Vector3.Normalize(direction - new Vector3(0, gravity, 0));
        }
        return path;
    }

    private static Vector3 OffShoulders(Vector3 p, float clearance)
    {
        var world = HeadField.ToWorld(p);
        var depth = clearance - Body.Torso(world) / HeadField.Scale;
        return depth > 0 ? p + Fields.Normal(Body.Torso, world, .004f) * depth : p;
    }

    /// <summary>Elevation of the hairline: forehead, temple, sideburn, over the ear, nape.</summary>
    public static float Line(Hairline line, float azimuth)
    {
        var a = MathF.Abs(azimuth);
        var front = line.Front + 1.2f * MathF.Sin(azimuth * .35f);
        var temple = front - 3 + line.Recess;
        return a switch
        {
            < 24 => front,
            < 46 => Lerp(front, temple, Step(24, 42, a)),
            < 66 => Lerp(temple, 14, Step(44, 66, a)),
            < 88 => Lerp(14, -1, Step(66, 80, a)),
            < 100 => Lerp(-1, 17, Step(86, 92, a)),
            < 128 => Lerp(17, -18, Step(108, 126, a)),
            _ => Lerp(-18, line.Nape, Step(126, 146, a)),
        };
    }
}
