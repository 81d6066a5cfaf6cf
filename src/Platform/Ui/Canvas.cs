namespace Platform;

/// <summary>Lays its rectangle over the window and scales canvas units to pixels.</summary>
public sealed class Canvas : Component
{
    private static readonly List<Canvas> Live = [];

    public Vector2 reference = new(1920, 1080);

    /// <summary>0 keeps the width of the reference, 1 its height, values between mix the two.</summary>
    public float match;

    /// <summary>The whole reference always fits; other window shapes get more canvas, never less.</summary>
    public bool fit;

    /// <summary>Higher ones are drawn later.</summary>
    public int order;

    static Canvas() => Loop.OnReset(Live.Clear);

    /// <summary>Pixels for one unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>All canvases that are on, in drawing order.</summary>
    internal static List<Canvas> All
    {
        get
        {
            // insertion keeps those of equal order as they were switched on, and takes no memory
            for (var i = 1; i < Live.Count; i++)
                for (var j = i; j > 0 && Live[j - 1].order > Live[j].order; j--) (Live[j - 1], Live[j]) = (Live[j], Live[j - 1]);
            return Live;
        }
    }

    /// <summary>Lays out all canvases at once instead of at the end of the frame.</summary>
    public static void ForceLayout() => UiLayout.Run();

    protected internal override void OnEnable()
    {
        // one within another only groups
        if (Owner.Parent?.GetInParents<Canvas>() != null) return;
        Live.Add(this);
        FitWindow();
    }

    protected internal override void OnDisable() => Live.Remove(this);

    /// <summary>Brings size and scale in line with the window.</summary>
    internal void FitWindow()
    {
        var window = new Vector2(Loop.Host.Window.Width, Loop.Host.Window.Height);
        if (window.X <= 0 || window.Y <= 0) return;
        var ratio = window / reference;
        var before = Scale;
        Scale = fit ? MathF.Min(ratio.X, ratio.Y) : MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match);
        var rect = Owner.Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(.5f);
        rect.SizeDelta = window / Scale;
        if (rect.LocalScale != new Vector3(Scale)) rect.LocalScale = new Vector3(Scale);
        var middle = new Vector3(window / 2, 0);
        if (rect.Position != middle) rect.Position = middle;
        if (Scale != before) RectChanges.TellCanvas(Owner);
    }
}
