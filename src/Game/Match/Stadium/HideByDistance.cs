namespace HV;

/// <summary>Parts of the stadium and goal nets that come between the match camera and the ball give way.</summary>
public sealed class HideByDistance : MatchListener
{
    /// <summary>Things further from the camera than this stay, in square metres.</summary>
    private const float Reach = 770, Faint = .2f, LongestRay = 30;

    /// <summary>From here on the camera itself leaves out what lies before the ball.</summary>
    private const float LeavesOut = 1;

    public Renderer[] hideWhenOccluded = [];

    /// <summary>They are built into the first of those and go with it: on their own they would be left standing on the grass.</summary>
    public Renderer[] partsOfFirst = [];

    public Renderer[] transparentizeWhenOccluded = [];
    public Camera camera = null!;

    private readonly List<Hit> hits = [];
    private GoalNet[] nets = [];

    /// <summary>Another camera stands in the match camera's place, and has the same things in its way.</summary>
    public bool KeepsFaded { get; set; }

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnUpdate(IMatch match)
    {
        if (!camera.IsOn) return;
        nets = match.GoalNets;
        var way = match.Ball.Position - camera.Transform.Position;
        var ray = new Ray(camera.Transform.Position, Vector3.Normalize(way));
        var ball = way.LengthSquared();
        foreach (var part in hideWhenOccluded) Show(part, IsInTheWay(part, ray, ball) ? 0 : 1);
        foreach (var part in partsOfFirst) Show(part, IsInTheWay(hideWhenOccluded[0], ray, ball) ? 0 : 1);
        foreach (var part in transparentizeWhenOccluded) Show(part, IsInTheWay(part, ray, ball) ? Faint : 1);
        foreach (var net in match.GoalNets)
            if (net.Get<Renderer>() is { } cloth) Show(cloth, IsInTheWay(cloth, ray, ball) ? Faint : 1);
    }

    /// <summary>Other cameras see the whole stadium, from the next cut on.</summary>
    protected override void LateUpdate()
    {
        if (camera.IsOn || KeepsFaded || TimelineMgr.Instance is { cameras.LeavesStands: true }) return;
        foreach (var part in hideWhenOccluded) Show(part, 1);
        foreach (var part in partsOfFirst) Show(part, 1);
        foreach (var part in transparentizeWhenOccluded) Show(part, 1);
        foreach (var net in nets) Show(net.Get<Renderer>()!, 1);
    }

    private bool IsInTheWay(Renderer part, Ray ray, float ball) =>
        camera.near < LeavesOut && Distance(part, ray) is { } distance && distance * distance < MathF.Min(ball, Reach);

    /// <summary>To its very faces where it has a collider of them, else to the box round it.</summary>
    private float? Distance(Renderer part, Ray ray)
    {
        if (part.Get<MeshCollider>() is not { } faces) return part.Bounds.Hit(ray);
        Physics.Ray(ray, LongestRay, -1, hits);
        foreach (var hit in hits)
            if (hit.Collider == faces) return hit.Distance;
        return null;
    }

    /// <summary>By the renderer's own values, so that its materials stay those of all others.</summary>
    private static void Show(Renderer part, float alpha)
    {
        var now = part.Block.Has("_Color") ? part.Block.Vector("_Color").W : 1;
        if (now != alpha && part.shared.FirstOrDefault() is { } material && material.Has("_Color"))
            part.Block.Set("_Color", material.Vector("_Color") with { W = alpha });
    }
}
