namespace HV;

/// <summary>Picks a model's level of detail by its distance from the camera. Who stands in the middle of the picture counts as nearer.</summary>
public sealed class PlayerLODController : Component
{
    private const float DecisionSeconds = .2f, LargestOffset = 625;
    private const int Farthest = 2, Forced = 3;

    // squared metres from which levels 1 and 2 are shown
    private static readonly float[] _lodDistSQQuality0 = [64, 225], _lodDistSQQuality1 = [144, 400];
    private static readonly float[] _lodDistSQQuality3 = [625, 1600], _lodDistSQQuality5 = [1225, float.MaxValue];
    private static readonly float[][] _lodDistSQs = [_lodDistSQQuality0, _lodDistSQQuality1, _lodDistSQQuality3, _lodDistSQQuality5];

    /// <summary>The squared length of the ground in the lower half of the picture; the same for all models within a frame.</summary>
    private static float curOffset;

    private static bool offsetUpdateCompleted;

    /// <summary>The place in the picture counts too.</summary>
    public bool distOffsetSwitch = true;

    /// <summary>Takes <see cref="debugQualityIdx"/> in place of the present quality.</summary>
    public bool isDebug;

    public int debugQualityIdx = 5;

    private int _curLevel = -1;
    private bool ForceLOD3;
    private Camera? mainCam;
    private float dt;
    private Vector2 screenCenterPos;
    private RectF focusRect;

    public event Action<int>? OnSetLodLevel;

    public void ForceChangeLOD3()
    {
        ForceLOD3 = true;
        SetCurrentLevel(Forced);
    }

    public void CancelForceLOD3()
    {
        ForceLOD3 = false;
        dt = 0;
    }

    public void SetCurrentLevel(int v)
    {
        _curLevel = v;
        OnSetLodLevel?.Invoke(v);
    }

    /// <summary>The digit after the first "lod" of a name; none without that.</summary>
    internal static int? LevelIn(string name)
    {
        var at = name.IndexOf("lod", StringComparison.Ordinal);
        return at >= 0 && name.AsSpan(at + "lod".Length) is [>= '0' and <= '9' and var digit, ..] ? digit - '0' : null;
    }

    protected override void Awake()
    {
        var screen = FramePicture.Screen;
        screenCenterPos = new Vector2(screen.Width / 2, screen.Height / 2);
        focusRect = new RectF(screen.Width * .25f, screen.Height * .25f, screenCenterPos.X, screenCenterPos.Y);
    }

    protected override void Update()
    {
        dt += Clock.Delta;
        if (dt < DecisionSeconds) return;
        dt -= DecisionSeconds;
        if (mainCam is not { IsOn: true }) mainCam = Camera.Main;
        if (mainCam == null) return;
        var level = ForceLOD3 ? Forced : LevelFrom(mainCam);
        if (level != _curLevel) SetCurrentLevel(level);
    }

    protected override void LateUpdate() => offsetUpdateCompleted = false;

    private int LevelFrom(Camera camera)
    {
        var parts = Get<PlayerRenderers>();
        if (parts is { female: true }) return 0;
        var middle = parts is { uniforms: [{ } uniform, ..] } ? uniform.Bounds.Center : Transform.Position;
        var distance = Vector3.DistanceSquared(camera.Transform.Position, middle) + (distOffsetSwitch ? ScreenOffset(camera) : 0);
        var quality = isDebug ? debugQualityIdx : AutoGraphicQuality.CurQualityIndex;
        var table = _lodDistSQs[Math.Min(quality, _lodDistSQs.Length - 1)];
        return distance < table[0] ? 0 : distance < table[1] ? 1 : Farthest;
    }

    private float ScreenOffset(Camera camera)
    {
        UpdateSharedOffset(camera);
        var place = camera.ToScreen(Transform.Position).AsVector2();
        var (from, to) = EdgeTowards(place);
        Util.LineIntersection(from, to, screenCenterPos, place, out var border);
        // 0 in the middle, 1 on the border of the central part
        var outwards = MathF.Min(Vector2.DistanceSquared(place, screenCenterPos) / Vector2.DistanceSquared(border, screenCenterPos), 2);
        return (outwards - 1) / (outwards <= 1 ? 1 : 3) * curOffset;
    }

    /// <summary>The diagonals of the picture part it into four sides.</summary>
    private (Vector2 From, Vector2 To) EdgeTowards(Vector2 place)
    {
        var away = place - screenCenterPos;
        var toCorner = FramePicture.Screen.Size - screenCenterPos;
        var belowFalling = away.Y * -screenCenterPos.X - away.X * toCorner.Y > 0;
        var aboveRising = away.Y * toCorner.X - away.X * toCorner.Y > 0;
        Vector2 min = focusRect.Min, max = focusRect.Max;
        return (belowFalling, aboveRising) switch
        {
            (true, false) => (min, new(max.X, min.Y)),
            (true, true) => (new(min.X, max.Y), min),
            (false, false) => (max, new(max.X, min.Y)),
            (false, true) => (new(min.X, max.Y), max),
        };
    }

    private void UpdateSharedOffset(Camera camera)
    {
        if (offsetUpdateCompleted) return;
        var bottom = screenCenterPos - new Vector2(0, FramePicture.Screen.Height * .5f);
        var length = Vector3.DistanceSquared(OnGround(camera.ToRay(screenCenterPos)), OnGround(camera.ToRay(bottom)));
        // a level camera never meets the ground
        curOffset = float.MinNumber(length, LargestOffset);
        offsetUpdateCompleted = true;
    }

    private static Vector3 OnGround(Ray ray) => ray.Origin - ray.Direction * (ray.Origin.Y / ray.Direction.Y);
}
