namespace HV;

/// <summary>Tells the material of a shirt in a list which rectangle it must stay inside, and which it must leave free.</summary>
public sealed class UIJersey : Component
{
    private const float Masked = 10, Unmasked = -10;

    public MeshRenderer target = null!;

    private readonly Vector3[] m_Corners = new Vector3[4];
    private RectTransform? maskRect, _exclude;
    private ScrollView? maskView, excludeView;
    private int frameCount = 1;

    /// <summary>Setting none leaves the last rectangle free.</summary>
    public RectTransform? exclude
    {
        get => _exclude;
        set
        {
            _exclude = value;
            if (value == null) return;
            Follow(ref excludeView, Owner.GetInParents<ScrollView>());
            UpdateCullInfo();
        }
    }

    public void UpdateCullInfo()
    {
        if (!target.Alive()) return;
        var material = target.Own[0];
        if (maskRect != null) WriteCorners(material, maskRect, "_MinX", "_MinY", "_MaxX", "_MaxY");
        if (maskRect != null || target.Owner.Scene is { IsValid: true }) material.Set("_UseMask", maskRect != null ? Masked : Unmasked);
        if (_exclude != null) WriteCorners(material, _exclude, "_ExcludeMinX", "_ExcludeMinY", "_ExcludeMaxX", "_ExcludeMaxY");
    }

    protected override void Awake() => FindMask();
    protected override void OnEnable() => UpdateCullInfo();
    protected override void OnRectChanged() => UpdateCullInfo();
    protected override void OnParentChanging() => UpdateCullInfo();
    protected override void OnParentChanged() => FindMask();
    protected override void OnCanvasChanged() => UpdateCullInfo();

    protected override void OnDestroy()
    {
        Follow(ref maskView, null);
        Follow(ref excludeView, null);
    }

    protected override void Update()
    {
        // by the second frame the layout has settled
        if (frameCount == 0) UpdateCullInfo();
        if (frameCount >= 0) frameCount--;
    }

    /// <summary>Windows slide in and change their size without telling what lies in them; a mask left behind would cut the shirt.</summary>
    protected override void LateUpdate()
    {
        if (maskRect == null || target.Own[0] is not { } material) return;
        maskRect.Corners(m_Corners);
        var written = new Vector4(material.Float("_MinX"), material.Float("_MinY"), material.Float("_MaxX"), material.Float("_MaxY"));
        if (written != new Vector4(m_Corners[0].X, m_Corners[0].Y, m_Corners[2].X, m_Corners[2].Y)) UpdateCullInfo();
    }

    private void FindMask()
    {
        var mask = Owner.GetInParents<RectMask>()?.Owner;
        maskRect = mask?.Rect;
        Follow(ref maskView, mask?.Parent?.GetInParents<ScrollView>());
        UpdateCullInfo();
    }

    private void Follow(ref ScrollView? followed, ScrollView? view)
    {
        followed?.onChange.Remove(OnScrolled);
        followed = view;
        followed?.onChange.Add(OnScrolled);
    }

    private void OnScrolled(Vector2 place) => UpdateCullInfo();

    private void WriteCorners(Material material, RectTransform rect, string minX, string minY, string maxX, string maxY)
    {
        rect.Corners(m_Corners);
        material.Set(minX, m_Corners[0].X);
        material.Set(minY, m_Corners[0].Y);
        material.Set(maxX, m_Corners[2].X);
        material.Set(maxY, m_Corners[2].Y);
    }
}
