namespace Platform;

/// <summary>Shows something of its object to the cameras.</summary>
public abstract class Renderer : Component
{
    private Material[] sharedMaterials = [];
    private Material[]? own;

    /// <summary>Materials that other renderers may use too, one for each part of the mesh; each further one draws it whole once more.</summary>
    public Material[] shared
    {
        get => sharedMaterials;
        set => (sharedMaterials, own) = (value, null);
    }

    /// <summary>This renderer's own copies, made when first asked for.</summary>
    public Material[] Own
    {
        get => own ??= Array.ConvertAll(sharedMaterials, static m => m.Copy());
        set => own = value;
    }

    /// <summary>Values that win over those of the materials.</summary>
    public PropertyBlock Block { get; set; } = new();

    /// <summary>Among blended things: higher is drawn later.</summary>
    public int sortOrder { get; set; }

    /// <summary>The box round everything it shows, in the world.</summary>
    public virtual Bounds Bounds => Shape is { } mesh ? mesh.Bounds.Transformed(World) : new(Transform.Position, Transform.Position);

    /// <summary>What is drawn now; none for nothing.</summary>
    protected internal abstract Mesh? Shape { get; }

    public virtual Matrix4x4 World => Transform.World;

    protected internal virtual Matrix4x4[]? Pose => null;

    internal Material[] Materials => own ?? sharedMaterials;
}
