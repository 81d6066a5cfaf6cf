namespace Platform;

/// <summary>A round rod with half spheres as ends.</summary>
public sealed class CapsuleCollider : Collider
{
    /// <summary>Middles of the two end spheres.</summary>
    public Vector3 from { get; set; }
    public Vector3 to { get; set; } = Vector3.UnitY;
    public float radius { get; set; } = .5f;
}
