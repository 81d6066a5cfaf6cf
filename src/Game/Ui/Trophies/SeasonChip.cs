namespace HV;

/// <summary>The season of one title.</summary>
public sealed class SeasonChip : Component
{
    public Label Text = null!;
}
