namespace Platform;

/// <summary>Two bones in a row that reach for a point.</summary>
internal static class Limb
{
    /// <summary>
    /// Turns the upper and lower bone so that the end comes to the point, or as near as they reach.
    /// The joint keeps to the side to which it bends.
    /// </summary>
    public static void Reach(Transform upper, Transform lower, Transform end, Vector3 point)
    {
        var (start, joint) = (upper.Position, lower.Position);
        float first = Vector3.Distance(start, joint), second = Vector3.Distance(joint, end.Position);
        var way = point - start;
        // a fully stretched limb would have no side to bend to
        var distance = Math.Clamp(way.Length(), MathF.Abs(first - second) + 1e-4f, (first + second) * .9999f);
        if (way.LengthSquared() < 1e-8f) return;
        way = Vector3.Normalize(way);

        var side = joint - start - way * Vector3.Dot(joint - start, way);
        if (side.LengthSquared() < 1e-8f) side = Vector3.Cross(way, MathF.Abs(way.Y) < .9f ? Vector3.UnitY : Vector3.UnitX);
        // by the law of cosines
        var along = (first * first - second * second + distance * distance) / (2 * distance);
        var off = MathF.Sqrt(MathF.Max(0, first * first - along * along));
        var elbow = start + way * along + Vector3.Normalize(side) * off;

        upper.Rotation = Turn.FromTo(joint - start, elbow - start) * upper.Rotation;
        lower.Rotation = Turn.FromTo(end.Position - lower.Position, start + way * distance - lower.Position) * lower.Rotation;
    }
}
