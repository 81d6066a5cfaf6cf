namespace Platform;

/// <summary>
/// The controls right below stand together in lines. Arrows lead along a line and to the next one, and leave only where none of them lies ahead.
/// </summary>
public sealed class FocusGroup : Component;
