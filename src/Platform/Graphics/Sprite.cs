namespace Platform;

/// <summary>A part of a picture in pixels from its lower left, with the widths of borders that don't stretch (left, bottom, right, top).</summary>
public sealed record Sprite(string Name, Texture Texture, RectF Rect, Vector4 Border = default);
