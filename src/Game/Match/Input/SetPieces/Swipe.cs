namespace HV;

/// <summary>The way of a finger over the window.</summary>
public static class Swipe
{
    // apex angles in degrees: from straight to as bent as counts
    private const float Straight = 160, Bent = 125;

    /// <summary>How much it bends, from -1 to 1; positive when it bows to the left of its direction.</summary>
    public static float GetArcNormalizedAngle(IReadOnlyList<Vector2> points)
    {
        if (points.Count < 3) return 0;
        var (first, last) = (points[0], points[^1]);
        double a = last.Y - first.Y, b = first.X - last.X, c = (double)first.Y * last.X - (double)last.Y * first.X;
        var chord = Math.Sqrt(a * a + b * b);
        var (apex, farthest) = (first, -1d);
        for (var i = 1; i < points.Count && chord > 0; i++)
        {
            var distance = Math.Abs(a * points[i].X + b * points[i].Y + c) / chord;
            if (distance > farthest) (apex, farthest) = (points[i], distance);
        }
        var angle = Math.Clamp(AngleAt(apex, first, last), Bent, Straight);
        return (Straight - angle) / (Straight - Bent) * (a * apex.X + b * apex.Y + c >= 0 ? -1 : 1);
    }

    /// <summary>Degrees between the ways from a point to two others.</summary>
    private static float AngleAt(Vector2 point, Vector2 first, Vector2 second)
    {
        var (p, q) = (first - point, second - point);
        var lengths = Math.Sqrt((double)p.LengthSquared() * q.LengthSquared());
        return lengths < 1e-15 ? 0 : (float)(Math.Acos(Math.Clamp(Vector2.Dot(p, q) / lengths, -1, 1)) * 180 / Math.PI);
    }
}
