namespace Platform;

/// <summary>A part of a texture.</summary>
public sealed class RawImage : Graphic
{
    public Texture? texture;
    public RectF uvRect = new(0, 0, 1, 1);

    public override void Build(UiMesh mesh)
    {
        if (texture != null) mesh.Picture(texture, Rect.Rect, uvRect, color);
    }
}
