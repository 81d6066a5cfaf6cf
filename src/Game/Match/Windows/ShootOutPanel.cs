namespace HV;

/// <summary>The board of a shoot-out.</summary>
public sealed class ShootOutPanel : Component
{
    public ShootOutSide home = null!, away = null!;
    public Label score = null!;
}
