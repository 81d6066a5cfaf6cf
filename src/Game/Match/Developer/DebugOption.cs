namespace HV;

/// <summary>One row of the developers' panel.</summary>
public sealed class DebugOption : Component
{
    public Label Text = null!;
    public Dropdown Dropdown = null!;
}
