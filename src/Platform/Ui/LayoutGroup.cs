namespace Platform;

/// <summary>Places the children of its object.</summary>
public abstract class LayoutGroup : Component
{
    /// <summary>Inner margins: left, bottom, right, top.</summary>
    public Vector4 padding;

    /// <summary>Where the children stand when there is room left.</summary>
    public Align align = Align.TopLeft;
}
