namespace Platform;

/// <summary>A ribbon where its object has been.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>False adds nothing new; what is there still fades.</summary>
    public bool emitting { get; set; } = true;

    /// <summary>Seconds that each place stays.</summary>
    public float time { get; set; } = 1;

    public Color startColor { get; set; } = Color.White;
    public Color endColor { get; set; } = new(1, 1, 1, 0);
    public float startWidth { get; set; } = .1f;
    public float endWidth { get; set; }

    protected internal override Mesh? Shape => null;

    public void Clear() { }
}
