namespace Platform;

/// <summary>Places children from top to bottom.</summary>
public sealed class VerticalGroup : LineGroup
{
    private protected override int Line => 1;
}
