namespace Platform;

/// <summary>A corner of a widget's picture in pixels from the bottom left; <see cref="Sdf"/> above 0 marks a glyph of that size.</summary>
public struct UiVertex
{
    public Vector2 Pos, Uv;
    public uint Rgba;
    public float Sdf;
}
