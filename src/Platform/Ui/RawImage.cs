namespace Platform;

/// <summary>A part of a texture.</summary>
public sealed class RawImage : Graphic
{
    public Texture? texture;
    public RectF uvRect = new(0, 0, 1, 1);

    public override void Build(UiMesh mesh)
    {
        if (texture != null) mesh.Picture(texture, Rect.Rect, Inner(texture, uvRect), color);
    }

    /// <summary>Half a texel less at each side of a part, so that the filter takes nothing of its neighbours in an atlas.</summary>
    private static RectF Inner(Texture texture, RectF part)
    {
        if (part.Size == Vector2.One) return part;
        var edge = new Vector2(.5f / texture.Width, .5f / texture.Height);
        return RectF.FromCorners(part.Min + edge, part.Max - edge);
    }
}
