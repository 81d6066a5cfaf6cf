namespace Platform;

/// <summary>How one value below the animated object changes.</summary>
/// <param name="Path">The object's path below the animated one; empty for that itself.</param>
/// <param name="Property">"active", "position", "rotation" (degrees), "scale", or a member of a component such as "Image.color".</param>
public sealed record PropertyTrack(string Path, string Property, PropertyKey[] Keys);
