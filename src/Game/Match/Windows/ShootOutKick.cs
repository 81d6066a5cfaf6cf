namespace HV;

/// <summary>The place of one kick on the board of a shoot-out.</summary>
public sealed class ShootOutKick : Component
{
    public SceneObject goal = null!, miss = null!;
}
