namespace Platform.Desktop;

/// <summary>One property in a linked program, with the value it holds there.</summary>
internal sealed class GlSlot(ShaderProperty property, int location, int size, int unit)
{
    public ShaderProperty Property { get; } = property;
    public int Location { get; } = location;

    /// <summary>Count of floats; 0 for a texture.</summary>
    public int Size { get; } = size;

    public int Unit { get; } = unit;
    public Vector4 Last { get; set; } = new(float.NaN);
}
