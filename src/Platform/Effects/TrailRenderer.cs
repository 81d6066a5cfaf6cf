namespace Platform;

/// <summary>A band where its object has been; it begins at the object and fades with time.</summary>
public sealed class TrailRenderer : Renderer
{
    // closer places add nothing that is seen
    private const float LeastStep = .05f;

    /// <param name="Ends">The object went on from here without leaving a trail.</param>
    private readonly record struct Place(Vector3 At, float Born, bool Ends);

    private readonly List<Place> places = [];
    private readonly Ribbon ribbon = new();
    private Mesh? mesh;

    /// <summary>False adds nothing new; what is there still fades.</summary>
    public bool emitting { get; set; } = true;

    /// <summary>Seconds that each place stays.</summary>
    public float time { get; set; } = 1;

    public Color startColor { get; set; } = Color.White;
    public Color endColor { get; set; } = new(1, 1, 1, 0);
    public float startWidth { get; set; } = .1f;
    public float endWidth { get; set; }

    public override Matrix4x4 World => Matrix4x4.Identity;

    protected internal override Mesh? Shape => mesh;

    public void Clear()
    {
        places.Clear();
        mesh = null;
    }

    protected internal override void Awake()
    {
        if (shared.Length == 0) shared = [new Material("Sprites/Default")];
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected internal override void LateUpdate()
    {
        var old = 0;
        while (old < places.Count && Clock.Now - places[old].Born > time) old++;
        places.RemoveRange(0, old);
        if (emitting && (places.Count == 0 || places[^1].Ends || Vector3.Distance(places[^1].At, Transform.Position) > LeastStep))
            places.Add(new(Transform.Position, Clock.Now, false));
        else if (!emitting && places.Count > 0)
            places[^1] = places[^1] with { Ends = true };
        mesh = Build();
    }

    private Mesh? Build()
    {
        ribbon.Points.Clear();
        if (emitting) Add(Transform.Position, Clock.Now);
        for (var i = places.Count - 1; i >= 0; i--)
        {
            // two folded ends, so that no band leads over the gap
            if (places[i].Ends && ribbon.Points.Count > 0)
            {
                ribbon.Points.Add(ribbon.Points[^1] with { Width = 0 });
                ribbon.Points.Add(new(places[i].At, 0, startColor));
            }
            Add(places[i].At, places[i].Born);
        }
        return ribbon.Build(Facing.Eye(this));
    }

    private void Add(Vector3 at, float born)
    {
        var age = Math.Clamp((Clock.Now - born) / time, 0, 1);
        ribbon.Points.Add(new(at, startWidth + (endWidth - startWidth) * age, Color.Lerp(startColor, endColor, age)));
    }
}
