namespace HV;

/// <summary>Shows on the grass where a set piece will go.</summary>
public sealed class KickHint : Component
{
    private const int Points = 24;

    /// <summary>How far a full curl bows, as a part of the way.</summary>
    private const float Bow = .18f;

    private LineRenderer line = null!;

    /// <param name="curl">From -1 to 1; positive ones bow to the left.</param>
    public void Show(Vector3 ball, Vector3 target, float curl)
    {
        Owner.SetActive(true);
        Span<Vector3> points = stackalloc Vector3[Points];
        var way = target - ball;
        var side = new Vector3(-way.Z, 0, way.X) * curl * Bow;
        for (var i = 0; i < Points; i++)
        {
            var part = (i + 1f) / Points;
            points[i] = ball + way * part + side * 4 * part * (1 - part);
            points[i].Y = MathF.Max(.12f, points[i].Y);
        }
        line.SetPoints(points);
    }

    protected override void Awake()
    {
        line = Owner.AddComponentNotExist<LineRenderer>();
        line.inWorld = true;
        (line.startWidth, line.endWidth) = (.1f, .3f);
        (line.startColor, line.endColor) = (Color.White.Faded(.3f), Styles.ParseColor("lime"));
    }
}
