namespace Platform;

/// <summary>A shader with its values.</summary>
public sealed class Material;
