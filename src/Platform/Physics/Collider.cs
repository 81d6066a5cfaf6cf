namespace Platform;

/// <summary>A shape that rays and bodies meet, in the space of its object.</summary>
public abstract class Collider : Component
{
    /// <summary>Multiplies the bounce of what hits it: 0 for a net.</summary>
    public float bounce { get; set; } = 1;

    /// <summary>Part of the speed along the surface that a hit takes away.</summary>
    public float friction { get; set; } = .1f;
}
