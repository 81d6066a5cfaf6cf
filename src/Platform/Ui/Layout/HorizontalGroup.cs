namespace Platform;

/// <summary>Places children from left to right.</summary>
public sealed class HorizontalGroup : LineGroup
{
    private protected override int Line => 0;
}
