namespace Platform;

/// <summary>Fades and locks everything below together.</summary>
public sealed class CanvasGroup : Component
{
    public float alpha = 1;
    public bool interactable = true;

    /// <summary>Whether pointers hit anything below.</summary>
    public bool blocks = true;

    /// <summary>Brightness of everything below, 1 as it is.</summary>
    public float light = 1;

    /// <summary>Takes the colour from everything below.</summary>
    public bool gray;

    internal UiFilter Look => new(alpha, light, gray ? 1 : 0);
}
