namespace Platform;

/// <summary>Something that is seen in a canvas.</summary>
public abstract class Graphic : Component
{
    public Color color = Color.White;

    /// <summary>Whether pointers hit this or what lies below.</summary>
    public bool raycast = true;

    public Material? material;

    public RectTransform Rect => Owner.Rect;

    /// <summary>The colour of the control's state that this graphic shows.</summary>
    internal Color Tint { get; set; } = Color.White;

    /// <summary>Adds what is seen, in own units from the pivot.</summary>
    public abstract void Build(UiMesh mesh);
}
