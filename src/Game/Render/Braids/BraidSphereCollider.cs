namespace HV;

/// <summary>A ball that braids stay out of, as wide as its object's scale.</summary>
public sealed class BraidSphereCollider : Component
{
    /// <summary>Centre and radius in the world.</summary>
    public Vector4 Sphere => new(Transform.Position, Transform.WorldScale.X * .5f);
}
