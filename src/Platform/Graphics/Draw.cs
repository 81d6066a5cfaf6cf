namespace Platform;

/// <summary>Draws pictures into a texture at once: pixels from the top left, y down.</summary>
public static class Draw
{
    public static void Begin(RenderTexture target) { }
    public static void Clear(Color color) { }

    /// <summary>Transforms what follows, on top of earlier ones, until <see cref="Pop"/>.</summary>
    public static void Push(Matrix4x4 matrix) { }

    public static void Pop() { }

    /// <summary>Copies a part of a texture, from 0 to 1 from its bottom left, into the rectangle.</summary>
    public static void Texture(Texture texture, RectF target, RectF source, Material? material = null, Blend blend = Blend.Over) { }

    /// <summary>Finishes the picture and its smaller copies; no target is active afterwards.</summary>
    public static void End() { }

    /// <summary>Fills the target with the source through a pass of the material; image effects end with this.</summary>
    public static void Copy(Texture source, RenderTexture target, Material? material = null, int pass = 0) { }
}
