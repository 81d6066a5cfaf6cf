using EngineMessages;

namespace HV;

/// <summary>Shows how a set piece will fly and where it will come down. Light runs along the way.</summary>
public sealed class KickHint : Component
{
    private const int Points = 24, LightPoints = 9;

    /// <summary>How far a full curl bows and how high balls rise, as parts of the way.</summary>
    private const float Bow = .07f, HighRise = .13f, ShotRise = .03f;

    private const float SecondsToMark = .8f;

    /// <summary>The line begins so many metres from the ball's middle.</summary>
    private const float BesideBall = .3f;

    /// <summary>The ring is smaller in the goal, where a hand's breadth counts.</summary>
    private const float InGoal = .45f;

    /// <summary>A ring at the end.</summary>
    public Transform mark = null!;

    private readonly Vector3[] path = new Vector3[Points];
    private LineRenderer line = null!, light = null!;

    /// <param name="curl">From -1 to 1; positive ones bow to the left.</param>
    public void Show(Vector3 ball, Vector3 target, float curl, InputFunction kick)
    {
        Owner.SetActive(true);
        var way = target - ball;
        var rise = kick switch { InputFunction.Shortpass => 0, InputFunction.Shot => ShotRise, _ => HighRise };
        var bend = new Vector3(-way.Z * curl * Bow, way.Length() * rise, way.X * curl * Bow);
        var first = MathF.Min(1f / Points, BesideBall / way.Length());
        for (var i = 0; i < Points; i++)
        {
            var part = float.Lerp(first, 1, i / (Points - 1f));
            path[i] = ball + way * part + bend * 4 * part * (1 - part);
            path[i].Y = MathF.Max(.12f, path[i].Y);
        }
        line.SetPoints(path);
        SendLight();
        // it stands in the goal and lies on the grass
        mark.Position = target with { Y = MathF.Max(target.Y, .1f) };
        mark.Rotation = kick == InputFunction.Shot ? Turn.Euler(0, 0, 90) : Quaternion.Identity;
        mark.LocalScale = Vector3.One * (kick == InputFunction.Shot ? InGoal : 1);
    }

    /// <summary>The point of the line after this part of the way.</summary>
    public Vector3 At(float part)
    {
        var place = part * (Points - 1);
        var before = Math.Min((int)place, Points - 2);
        return Vector3.Lerp(path[before], path[before + 1], place - before);
    }

    protected override void Awake()
    {
        line = Band("line", .08f, .26f, Color.White.Faded(.25f), Styles.ParseColor("lime").Faded(.85f));
        light = Band("light", .3f, .04f, Color.White.Faded(0), Color.White.Faded(.8f));
    }

    /// <summary>A short bright dart, which runs on and on.</summary>
    private void SendLight()
    {
        var first = (int)(Clock.Now / SecondsToMark % 1 * (Points + LightPoints)) - LightPoints;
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
