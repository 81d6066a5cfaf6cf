namespace Platform;

/// <summary>Shows something of its object to the cameras, or, below a canvas, at its place among the widgets.</summary>
public abstract class Renderer : Component
{
    [Saved] private Material[] sharedMaterials = [];
    private Material[]? own;
    private bool wasSeen;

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

    /// <summary>Next to nothing of its inside is ever seen, so a processor that draws leaves out the back faces.</summary>
    public bool Closed { get; set; }

    /// <summary>Stands in where further materials, such as a shadow, draw this one whole once more. It may be switched off.</summary>
    public Renderer? Rough { get; set; }

    /// <summary>The box round everything it shows, in the world.</summary>
    public virtual Bounds Bounds => Shape is { } mesh ? mesh.Bounds.Transformed(World) : new(Transform.Position, Transform.Position);

    /// <summary>True when a camera saw it in the last frame.</summary>
    public bool IsVisible => wasSeen;

    /// <summary>From the mesh's space to the world.</summary>
    public virtual Matrix4x4 World => Transform.World;

    /// <summary>What is drawn now; none for nothing.</summary>
    protected internal abstract Mesh? Shape { get; }

    /// <summary>Matrices that bring the mesh from rest into the world bone by bone; none for a rigid mesh.</summary>
    protected internal virtual Matrix4x4[]? Pose => null;

    protected internal override void OnCopied(Component source)
    {
        var from = (Renderer)source;
        own = from.own == null ? null : Array.ConvertAll(from.own, static m => m.Copy());
        Block = from.Block.Copy();
    }

    internal Material[] Materials => own ?? sharedMaterials;
    internal bool Seen { get; set; }

    /// <summary>Below a canvas: the UI draws it, cameras don't.</summary>
    internal bool InUi { get; private set; }

    protected internal override void OnEnable()
    {
        PlaceAnew();
        Stage.Renderers.Add(this);
    }

    protected internal override void OnDisable()
    {
        Stage.Renderers.Remove(this);
        Seen = false;
        TellVisibility();
    }

    protected internal override void OnParentChanged() => PlaceAnew();

    /// <summary>Calls OnVisible or OnInvisible on the object's components when that changed.</summary>
    internal void TellVisibility()
    {
        if (Seen != wasSeen)
        {
            wasSeen = Seen;
            foreach (var c in Owner.Components.ToArray())
            {
                if (Seen && (c.Type.Callbacks & Callback.OnVisible) != 0) Faults.Guard(c, nameof(OnVisible), c.OnVisible);
                if (!Seen && (c.Type.Callbacks & Callback.OnInvisible) != 0) Faults.Guard(c, nameof(OnInvisible), c.OnInvisible);
            }
        }
        Seen = false;
    }

    private void PlaceAnew()
    {
        InUi = false;
        for (var up = Owner; up != null && !InUi; up = up.Parent) InUi = up.Transform is RectTransform;
    }
}
