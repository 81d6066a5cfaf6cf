namespace Platform;

/// <summary>A texture or up to four numbers.</summary>
public readonly record struct PropertyValue(Vector4 Numbers, Texture? Texture = null);
