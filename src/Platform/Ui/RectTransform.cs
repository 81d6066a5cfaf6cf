namespace Platform;

/// <summary>
/// A rectangle in a canvas, held to its parent's rectangle by anchors. Canvas units, y up;
/// world space is the window in pixels from the bottom left.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = new(.5f), anchorMax = new(.5f), pivot = new(.5f), anchoredPosition, sizeDelta = new(100), size;
    private float z;
    private bool resized = true;

    internal RectTransform(SceneObject owner) : base(owner) { }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>The pivot's place against the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>Size beyond the distance between the anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>The lower left corner against the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner against the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>Depth, kept as data; only 3D children use it.</summary>
    public float Z
    {
        get => z;
        set
        {
            z = value;
            MarkMoved();
        }
    }

    /// <summary>The rectangle in own units with the origin at the pivot.</summary>
    public RectF Rect
    {
        get
        {
            var s = Size;
            return new RectF(-pivot.X * s.X, -pivot.Y * s.Y, s.X, s.Y);
        }
    }

    public Vector2 Size
    {
        get
        {
            if (!resized) return size;
            size = sizeDelta + (anchorMax - anchorMin) * ParentSize;
            resized = false;
            return size;
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, z);
        set
        {
            z = value.Z;
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    /// <summary>Fills the parent's rectangle.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
    }

    /// <summary>The corners in the window: bottom left, top left, top right, bottom right.</summary>
    public void Corners(Span<Vector3> corners)
    {
        var r = Rect;
        var world = World;
        corners[0] = Vector3.Transform(new Vector3(r.X, r.Y, 0), world);
        corners[1] = Vector3.Transform(new Vector3(r.X, r.Y + r.Height, 0), world);
        corners[2] = Vector3.Transform(new Vector3(r.X + r.Width, r.Y + r.Height, 0), world);
        corners[3] = Vector3.Transform(new Vector3(r.X + r.Width, r.Y, 0), world);
    }

    /// <summary>The upright box around it in the window.</summary>
    public RectF InWindow
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            Corners(corners);
            var (min, max) = (corners[0], corners[0]);
            foreach (var corner in corners) (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
            return RectF.FromCorners(min.AsVector2(), max.AsVector2());
        }
    }

    public bool Contains(Vector2 screen)
    {
        var m = World;
        var area = m.M11 * m.M22 - m.M12 * m.M21;
        if (area == 0) return false;
        var p = screen - new Vector2(m.M41, m.M42);
        return Rect.Contains(new Vector2(p.X * m.M22 - p.Y * m.M21, p.Y * m.M11 - p.X * m.M12) / area);
    }

    /// <summary>A point of the window in own units from the pivot.</summary>
    public Vector2 ToLocal(Vector2 screen)
    {
        var p = ToLocal(new Vector3(screen, World.Translation.Z));
        return new Vector2(p.X, p.Y);
    }

    /// <summary>Sizes and places of this rectangle and all below must be computed anew.</summary>
    internal void MarkResized()
    {
        MarkMoved();
        if (resized) return;
        resized = true;
        RectChanges.Note(this);
        var children = Owner.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Transform is RectTransform r) r.MarkResized();
    }

    /// <summary>The size of which components were told last.</summary>
    internal Vector2 ToldSize { get; set; }

    private RectTransform? ParentRect => Parent as RectTransform;
    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint =>
        ParentRect is { } p ? (anchorMin + (anchorMax - anchorMin) * pivot - p.pivot) * p.Size : Vector2.Zero;

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkResized();
    }
}
