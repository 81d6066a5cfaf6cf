namespace HV;

/// <summary>A trophy that is to be won, above its competition's name.</summary>
public sealed class ShelfItem : Component
{
    public RawImage cup = null!;
    public Label cupName = null!;
}
