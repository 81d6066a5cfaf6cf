namespace Platform;

/// <summary>A layer of an icon at a size in pixels.</summary>
internal readonly record struct IconKey(string Name, int Layer, int Size);
