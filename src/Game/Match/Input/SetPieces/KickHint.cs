namespace HV;

/// <summary>Shows on the grass where a set piece will go: an arrow, along which light runs from the ball to its tip.</summary>
public sealed class KickHint : Component
{
    private const int Points = 24, LightPoints = 9;

    /// <summary>How far a full curl bows, as a part of the way.</summary>
    private const float Bow = .18f;

    private const float SecondsFromBallToTip = .8f, HeadLength = 1.1f;

    private readonly Vector3[] path = new Vector3[Points];
    private LineRenderer line = null!, head = null!, light = null!;

    /// <param name="curl">From -1 to 1; positive ones bow to the left.</param>
    public void Show(Vector3 ball, Vector3 target, float curl)
    {
        Owner.SetActive(true);
        var way = target - ball;
        var side = new Vector3(-way.Z, 0, way.X) * curl * Bow;
        for (var i = 0; i < Points; i++)
        {
            var part = (i + 1f) / Points;
            path[i] = ball + way * part + side * 4 * part * (1 - part);
            path[i].Y = MathF.Max(.12f, path[i].Y);
        }
        line.SetPoints(path);
        var tip = path[^1] - path[^2];
        head.SetPoints(tip == Vector3.Zero ? [] : [path[^1], path[^1] + Vector3.Normalize(tip) * HeadLength]);
        SendLight();
    }

    protected override void Awake()
    {
        var lime = Styles.ParseColor("lime");
        line = Band("line", .08f, .26f, Color.White.Faded(.25f), lime.Faded(.85f));
        head = Band("head", .9f, 0, lime, lime);
        light = Band("light", .05f, .28f, Color.White.Faded(0), Color.White.Faded(.8f));
    }

    /// <summary>A short bright piece, which runs on and on.</summary>
    private void SendLight()
    {
        var first = (int)(Clock.Now / SecondsFromBallToTip % 1 * (Points + LightPoints)) - LightPoints;
        light.SetPoints(path.AsSpan()[Math.Max(first, 0)..Math.Clamp(first + LightPoints, 0, Points)]);
    }

    private LineRenderer Band(string name, float from, float to, Color start, Color end)
    {
        var band = new SceneObject(name, Owner).Add<LineRenderer>();
        band.inWorld = true;
        (band.startWidth, band.endWidth, band.startColor, band.endColor) = (from, to, start, end);
        return band;
    }
}
