namespace Platform;

/// <summary>A control that can be hovered, pressed and focused.</summary>
public abstract class Selectable : Component
{
    public bool interactable = true;
    public ColorBlock colors = new(Color.White, Color.White, Color.White, Color.White, Color.White);

    /// <summary>The graphic that takes the colours; by default the one on this object.</summary>
    public Graphic? target;

    /// <summary>Shown while this has the focus, in place of the ring.</summary>
    public SceneObject? focusMark;

    internal UiFilter Look => UiFilter.None;

    /// <summary>Reacts to the user: switched on and not locked by a group above.</summary>
    public bool Usable => IsOn && interactable;
}
