namespace Platform;

/// <summary>Moves its object as a thrown thing moves: it falls, springs back from colliders and rolls.</summary>
public sealed class Body : Component
{
    private const float Earth = 9.81f;

    // slower, it stays on the surface
    private const float LeastBounce = .4f, LeastSpin = 1e-6f;

    private Vector3 spin;

    public Vector3 velocity { get; set; }

    /// <summary>Others move it; it only keeps its velocity.</summary>
    public bool kinematic { get; set; }

    public bool gravity { get; set; } = true;

    /// <summary>Part of the speed against a surface that it springs back with.</summary>
    public float bounce { get; set; } = .6f;

    public Freeze freeze { get; set; }

    protected internal override void OnEnable() => Bodies.All.Add(this);
    protected internal override void OnDisable() => Bodies.All.Remove(this);

    internal void Step(float seconds)
    {
        if (kinematic) return;
        var (center, radius) = Get<Collider>()?.Round ?? (Vector3.Zero, .1f);
        radius *= Transform.WorldScale.X;
        if (gravity) velocity -= Vector3.UnitY * (Earth * seconds);
        velocity = Free(velocity);
        // in steps so short that nothing thin is jumped over
        var steps = Math.Clamp((int)MathF.Ceiling(velocity.Length() * seconds / (radius * .5f)), 1, 40);
        for (var i = 0; i < steps; i++)
        {
            Transform.Position += velocity * (seconds / steps);
            foreach (var collider in Collider.All)
                if (collider.solid && collider.Owner != Owner) Touch(collider, Transform.ToWorld(center), radius);
        }
        if ((freeze & Freeze.Tilt) == 0 && spin.Length() is > LeastSpin and var turn)
            Transform.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(spin / turn, turn * seconds) * Transform.Rotation);
    }

    private void Touch(Collider collider, Vector3 center, float radius)
    {
        var (point, normal) = collider.Nearest(center);
        var depth = radius - Vector3.Dot(center - point, normal);
        if (depth <= 0) return;
        Transform.Position += Free(normal * depth);
        var speed = -Vector3.Dot(velocity, normal);
        if (speed <= 0) return;
        var along = velocity + normal * speed;
        var back = speed > LeastBounce ? speed * bounce * collider.bounce : 0;
        var (slide, lost) = (along.Length(), collider.friction * (speed + back));
        // what rounding would leave of a body at rest is too short to have a direction
        along = slide > lost ? along * (1 - lost / slide) : Vector3.Zero;
        velocity = Free(along + normal * back);
        spin = Vector3.Cross(normal, along) / radius;
    }

    private Vector3 Free(Vector3 v) => new(
        (freeze & Freeze.X) == 0 ? v.X : 0,
        (freeze & Freeze.Y) == 0 ? v.Y : 0,
        (freeze & Freeze.Z) == 0 ? v.Z : 0);
}
