namespace Platform;

/// <summary>Place, rotation and scale of an object against its parent. y up, z forward, x right, metres.</summary>
public class Transform
{
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 world;
    private bool moved = true;

    internal Transform(SceneObject owner) => Owner = owner;

    public SceneObject Owner { get; }
    public Transform? Parent => Owner.Parent?.Transform;

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>Local rotation in degrees about x, y and z.</summary>
    public Vector3 LocalEuler
    {
        get => Turn.ToEuler(rotation);
        set => LocalRotation = Turn.Euler(value);
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } p ? p.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } p ? p.Rotation * rotation : rotation;
        set => LocalRotation = Parent is { } p ? Quaternion.Conjugate(p.Rotation) * value : value;
    }

    public Vector3 Euler
    {
        get => Turn.ToEuler(Rotation);
        set => Rotation = Turn.Euler(value);
    }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Turn.LookAlong(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>From this object's space to the world, for row vectors.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!moved) return world;
            world = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
            world.Translation = LocalPosition;
            if (Parent is { } p) world *= p.World;
            moved = false;
            return world;
        }
    }

    /// <summary>The scale that is seen, along this object's own axes.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var m = World;
            return new Vector3(new Vector3(m.M11, m.M12, m.M13).Length(), new Vector3(m.M21, m.M22, m.M23).Length(), new Vector3(m.M31, m.M32, m.M33).Length());
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var back) ? Vector3.Transform(point, back) : point - World.Translation;

    public void LookAt(Vector3 point) => Forward = point - Position;

    /// <summary>Stands against its parent as the other does against its own.</summary>
    internal void TakePlace(Transform from)
    {
        rotation = from.rotation;
        scale = from.scale;
        if (this is RectTransform to && from is RectTransform rect)
        {
            (to.AnchorMin, to.AnchorMax, to.Pivot) = (rect.AnchorMin, rect.AnchorMax, rect.Pivot);
            (to.AnchoredPosition, to.SizeDelta, to.Z) = (rect.AnchoredPosition, rect.SizeDelta, rect.Z);
        }
        else
        {
            LocalPosition = from.LocalPosition;
        }
    }

    /// <summary>Takes the local scale that shows this one, except along axes where the parent has no extent.</summary>
    internal void KeepScale(Vector3 seen)
    {
        var outer = Parent?.WorldScale ?? Vector3.One;
        LocalScale = new Vector3(
            outer.X == 0 ? scale.X : seen.X / outer.X,
            outer.Y == 0 ? scale.Y : seen.Y / outer.Y,
            outer.Z == 0 ? scale.Z : seen.Z / outer.Z);
    }

    /// <summary>The parent is another one now.</summary>
    internal void MarkPlaceChanged()
    {
        if (this is RectTransform rect) rect.MarkResized();
        else MarkMoved();
    }

    /// <summary>The world matrices of this object and all below must be made anew.</summary>
    internal void MarkMoved()
    {
        if (moved) return;
        moved = true;
        var children = Owner.Children;
        for (var i = 0; i < children.Count; i++) children[i].Transform.MarkMoved();
    }
}
