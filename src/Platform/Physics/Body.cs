namespace Platform;

/// <summary>Moves its object as a thrown thing moves: it falls, and springs back from colliders.</summary>
public sealed class Body : Component
{
    public Vector3 velocity { get; set; }

    /// <summary>Others move it; it only keeps its velocity.</summary>
    public bool kinematic { get; set; }

    public bool gravity { get; set; } = true;

    /// <summary>Part of the speed against a surface that it springs back with.</summary>
    public float bounce { get; set; } = .6f;

    public Freeze freeze { get; set; }
}
