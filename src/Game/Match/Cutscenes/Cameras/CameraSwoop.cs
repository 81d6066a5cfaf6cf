namespace HV;

/// <summary>Takes a shot from the match camera's place down to a man, and then goes along with him.</summary>
public sealed class CameraSwoop : Component
{
    /// <summary>Seconds in which most of the way is made. It sinks last, so that it keeps above the seats.</summary>
    private const float LevelSeconds = .4f, SinkSeconds = .55f;

    /// <summary>Nobody stands so near to its line of sight, in metres.</summary>
    private const float Clearance = 1;

    /// <summary>People behind the man count up to so many metres off, where they are in the picture.</summary>
    private const float Depth = 25, PictureHalfWidth = .4f;

    /// <summary>How much a face, a man in the way, each of those who stand nearer or behind, and a turn by a right angle count.</summary>
    private const float FaceMerit = 1, Hidden = -.8f, NearerMerit = -.6f, CompanyMerit = .12f, TurnMerit = -.5f;

    /// <summary>Whoever stands nearer than the man counts for more the larger he looks, though for no more than so many.</summary>
    private const float MostEnlarged = 4;

    /// <summary>Degrees by which it may go round the man.</summary>
    private static readonly float[] Turns = [0, 20, -20, 40, -40, 60, -60, 80, -80];

    /// <summary>Metres from the man and above the grass.</summary>
    public float distance = 13, height = 3;

    /// <summary>They fill the picture's height at the man.</summary>
    public float metres { get; set; } = 5;

    /// <summary>The level direction from the man in which it stands.</summary>
    private Vector3 side = -Vector3.UnitZ;

    /// <summary>Takes the side from which most of a man's face and of the people behind him is seen, and nobody before him.</summary>
    /// <param name="course">Which way he looks.</param>
    /// <param name="from">Where it comes from.</param>
    public void ChooseSide(Vector3 man, Vector3 course, Vector3 from, IReadOnlyCollection<Vector3> others)
    {
        var usual = Ground.Towards(man, from);
        side = usual.Turned(Turns.MaxBy(degrees => Merit(man, usual.Turned(degrees), course, others) + MathF.Abs(degrees) / 90 * TurnMerit));
    }

    protected override void Update()
    {
        if (Get<VirtualCamera>() is not { lookAt: { } man } view) return;
        var (now, end) = (Transform.Position, PlaceFor(man.Position, side));
        Transform.Position = Vector3.Lerp(now, end, Share(LevelSeconds)) with { Y = float.Lerp(now.Y, end.Y, Share(SinkSeconds)) };
        // wide on the way, so that he stays in the picture
        view.fov = CutsceneCameras.FovFor(metres, MathF.Min(distance, Vector3.Distance(Transform.Position, man.Position)));

        static float Share(float seconds) => 1 - MathF.Exp(-Clock.Delta / seconds);
    }

    private Vector3 PlaceFor(Vector3 man, Vector3 way) => Ground.BeforeTheGoals(man + way * distance) with { Y = height };

    private float Merit(Vector3 man, Vector3 way, Vector3 course, IEnumerable<Vector3> others)
    {
        var eye = PlaceFor(man, way).Flat();
        var look = Ground.Towards(eye, man);
        var reach = Vector3.Distance(eye, man.Flat());
        var merit = reach / distance - Vector3.Dot(look, course) * FaceMerit;
        foreach (var other in others)
        {
            var ahead = Vector3.Dot(other - eye, look);
            var beside = (other.Flat() - eye - look * ahead).Length();
            if (ahead <= 0 || ahead > reach + Depth || beside > ahead * PictureHalfWidth + Clearance / 2) continue;
            merit += ahead > reach ? CompanyMerit : beside < Clearance ? Hidden : NearerMerit * MathF.Min(reach / ahead, MostEnlarged);
        }
        return merit;
    }
}
