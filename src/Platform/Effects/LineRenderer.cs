namespace Platform;

/// <summary>A ribbon through points that always shows its broad side.</summary>
public sealed class LineRenderer : Renderer
{
    public Color startColor { get; set; } = Color.White;
    public Color endColor { get; set; } = Color.White;
    public float startWidth { get; set; } = .1f;
    public float endWidth { get; set; } = .1f;

    /// <summary>Its points are places in the world and not against the object.</summary>
    public bool inWorld { get; set; }

    public int Count => 0;

    protected internal override Mesh? Shape => null;

    public void SetPoints(ReadOnlySpan<Vector3> points) { }
}
