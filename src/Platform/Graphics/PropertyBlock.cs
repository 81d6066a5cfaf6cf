namespace Platform;

/// <summary>Values of one renderer that win over its material's.</summary>
public sealed class PropertyBlock;
