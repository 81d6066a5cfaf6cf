namespace Platform;

/// <summary>Of the toggles that name this group only one is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>A click on the chosen one switches it off.</summary>
    public bool allowOff;
}
