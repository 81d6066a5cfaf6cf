namespace Platform;

/// <summary>Fades and locks everything below together.</summary>
public sealed class CanvasGroup : Component
{
    public float alpha = 1;
    public bool interactable = true;

    /// <summary>Whether pointers hit anything below.</summary>
    public bool blocks = true;
}
