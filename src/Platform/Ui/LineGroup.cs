namespace Platform;

/// <summary>Places children one after the other.</summary>
public abstract class LineGroup : LayoutGroup
{
    public float spacing;

    /// <summary>Gives children the width they prefer.</summary>
    public bool setWidth;

    /// <summary>Gives children the height they prefer.</summary>
    public bool setHeight;

    /// <summary>Stretches children over the whole width.</summary>
    public bool fillWidth;

    /// <summary>Stretches children over the whole height.</summary>
    public bool fillHeight;
}
