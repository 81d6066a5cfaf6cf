namespace Platform;

/// <summary>Sizes that layout groups and fitters take in place of the object's own; negative ones say nothing.</summary>
public sealed class LayoutElement : Component
{
    public Vector2 min = new(-1);
    public Vector2 preferred = new(-1);

    /// <summary>The share of the room that is left over.</summary>
    public Vector2 flexible = new(-1);

    /// <summary>Layout groups pass this object by.</summary>
    public bool ignore;
}
