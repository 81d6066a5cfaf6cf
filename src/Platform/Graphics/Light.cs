namespace Platform;

/// <summary>A far light that shines along its object's forward axis.</summary>
public sealed class Light : Component
{
    public Color color { get; set; } = Color.White;
    public float intensity { get; set; } = 1;

    protected internal override void OnEnable() => Stage.Lights.Add(this);
    protected internal override void OnDisable() => Stage.Lights.Remove(this);
}
