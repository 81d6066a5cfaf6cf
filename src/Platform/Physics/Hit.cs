namespace Platform;

/// <summary>Where a ray meets a collider.</summary>
public readonly record struct Hit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal)
{
    public SceneObject Object => Collider.Owner;
}
