namespace ContentBuilder.Sound.Signals;

/// <summary>A line through points, flat before the first and after the last.</summary>
internal static class Curve
{
    public static Func<double, double> Through(params (double Time, double Value)[] points) => t =>
    {
        if (t <= points[0].Time) return points[0].Value;
        for (var i = 1; i < points.Length; i++)
        {
            var (a, b) = (points[i - 1], points[i]);
            if (t < b.Time) return a.Value + (b.Value - a.Value) * (t - a.Time) / (b.Time - a.Time);
        }
        return points[^1].Value;
    };
}
