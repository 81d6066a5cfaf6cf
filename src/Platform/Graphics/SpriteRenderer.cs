namespace Platform;

/// <summary>A picture that stands in the scene, 100 pixels a metre.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? sprite { get; set; }
    public Color color { get; set; } = Color.White;

    protected internal override Mesh? Shape => null;
}
