namespace Platform;

/// <summary>A shape that rays and bodies meet, in the space of its object.</summary>
public abstract class Collider : Component
{
    internal static List<Collider> All { get; } = [];

    /// <summary>False for a shape that only rays meet.</summary>
    public bool solid { get; set; } = true;

    /// <summary>Multiplies the bounce of what hits it: 0 for a net.</summary>
    public float bounce { get; set; } = 1;

    /// <summary>Sliding along it loses this part of the force against it.</summary>
    public float friction { get; set; } = .1f;

    /// <summary>The sphere as which a body with this shape moves.</summary>
    internal virtual (Vector3 Center, float Radius) Round => (Vector3.Zero, .1f);

    protected internal override void OnEnable()
    {
        All.Add(this);
        UiHit.Behind ??= Physics.Under;
    }

    protected internal override void OnDisable() => All.Remove(this);

    internal Hit? Meet(Ray ray, float max)
    {
        if (!Matrix4x4.Invert(Transform.World, out var back)) return null;
        // the way keeps its scale, so that distances stay those of the world
        var local = new Ray(Vector3.Transform(ray.Origin, back), Vector3.TransformNormal(ray.Direction, back));
        if (Meet(local, out var normal) is not (>= 0 and var distance) || distance > max) return null;
        return new Hit(this, distance, ray.At(distance), Vector3.Normalize(Vector3.TransformNormal(normal, Matrix4x4.Transpose(back))));
    }

    /// <summary>The point of the surface that lies nearest, and which way is out of it.</summary>
    internal (Vector3 Point, Vector3 Out) Nearest(Vector3 point)
    {
        var world = Transform.World;
        if (!Matrix4x4.Invert(world, out var back)) return (point, Vector3.UnitY);
        var (near, normal) = NearestLocal(Vector3.Transform(point, back));
        return (Vector3.Transform(near, world), Vector3.Normalize(Vector3.TransformNormal(normal, Matrix4x4.Transpose(back))));
    }

    /// <summary>How many lengths of its direction the ray goes until it comes in from outside; null when it misses.</summary>
    private protected abstract float? Meet(Ray local, out Vector3 normal);

    private protected abstract (Vector3 Point, Vector3 Out) NearestLocal(Vector3 point);
}
