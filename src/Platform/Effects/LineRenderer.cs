namespace Platform;

/// <summary>A band through points that always shows its broad side.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly Ribbon ribbon = new();
    private readonly List<Vector3> points = [];
    private Mesh? mesh;
    private int built = -1;

    public Color startColor { get; set; } = Color.White;
    public Color endColor { get; set; } = Color.White;
    public float startWidth { get; set; } = .1f;
    public float endWidth { get; set; } = .1f;

    /// <summary>Its points are places in the world and not against the object.</summary>
    public bool inWorld { get; set; }

    public override Matrix4x4 World => inWorld ? Matrix4x4.Identity : base.World;

    protected internal override Mesh? Shape
    {
        get
        {
            if (built != Clock.Frame) mesh = Build();
            built = Clock.Frame;
            return mesh;
        }
    }

    public void SetPoints(ReadOnlySpan<Vector3> places)
    {
        points.Clear();
        points.AddRange(places);
        built = -1;
    }

    protected internal override void Awake()
    {
        if (shared.Length == 0) shared = [new Material("Sprites/Default")];
    }

    private Mesh? Build()
    {
        var length = 0f;
        for (var i = 1; i < points.Count; i++) length += Vector3.Distance(points[i - 1], points[i]);
        ribbon.Points.Clear();
        var passed = 0f;
        for (var i = 0; i < points.Count; i++)
        {
            if (i > 0) passed += Vector3.Distance(points[i - 1], points[i]);
            var part = length > 0 ? passed / length : 0;
            ribbon.Points.Add(new(points[i], startWidth + (endWidth - startWidth) * part, Color.Lerp(startColor, endColor, part)));
        }
        return ribbon.Build(Facing.Eye(this));
    }
}
