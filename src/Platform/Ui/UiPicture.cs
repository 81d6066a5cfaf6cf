namespace Platform;

/// <summary>What the UI adds to each frame's picture.</summary>
public static class UiPicture
{
    // things that grow from nothing begin with a scale of 0
    private const float Nothing = .001f;

    private static readonly UiMesh Mesh = new();

    private static readonly UiDrawList Single = new() { Blend = Blend.Over };

    // an open list, drawn above all else in its canvas
    private static SceneObject? raised;

    // from the window to the texture that is drawn
    private static Matrix4x4? view;

    /// <summary>Brings all rectangles up to date; called every frame, drawn or not.</summary>
    public static void Layout() => UiLayout.Run();

    /// <summary>Adds all canvases to the list, in drawing order.</summary>
    public static void Build(UiDrawList list)
    {
        var window = Loop.Host.Window;
        Mesh.Begin(list);
        raised = Dropdown.Opened?.list;
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            var canvas = Canvas.All[i];
            Mesh.Clip = new RectInt(0, 0, window.Width, window.Height);
            Draw(canvas.Owner, canvas.Scale);
            if (raised?.GetInParents<Canvas>() == canvas) DrawRaised(canvas.Scale);
            FocusRing.Draw(Mesh, canvas);
        }
        Mesh.Finish();
    }

    /// <summary>Draws an object and all below it into a texture, which its rectangle fills exactly. It needs no canvas; masks don't count.</summary>
    public static void Draw(SceneObject root, RenderTexture into)
    {
        Layout();
        var (rect, scale) = (root.Rect.Rect, new Vector2(into.Width, into.Height) / root.Rect.Size);
        Matrix4x4.Invert(root.Transform.World, out var toRoot);
        view = toRoot * Matrix4x4.CreateTranslation(-rect.X, -rect.Y, 0) * Matrix4x4.CreateScale(scale.X, scale.Y, 1);
        Single.Clear();
        Mesh.Begin(Single);
        Mesh.Clip = new RectInt(0, 0, into.Width, into.Height);
        Draw(root, scale.X);
        Mesh.Finish();
        view = null;

        Loop.Gpu.Begin(into, Matrix4x4.Identity, FramePicture.PixelProjection(into.Width, into.Height));
        Loop.Gpu.Clear(Color.Clear, true);
        Loop.Gpu.DrawUi(Single, 0, Single.Batches.Count);
        Loop.Gpu.Mips(into);
    }

    private static void DrawRaised(float scale)
    {
        var list = raised!;
        raised = null;
        Draw(list, scale);
    }

    private static void Draw(SceneObject o, float scale)
    {
        if (!o.ActiveSelf || o == raised) return;
        var (filter, clip) = (Mesh.Filter, Mesh.Clip);
        // counted loops take no memory, and nothing here is awake to change the lists
        for (var i = 0; i < o.Components.Count; i++)
        {
            var c = o.Components[i];
            if (!c.IsOn) continue;
            if (c is CanvasGroup group) Mesh.Filter = Mesh.Filter.With(group.Look);
            else if (c is Selectable control) Mesh.Filter = Mesh.Filter.With(control.Look());
            else if (c is RectMask mask && view == null) Mesh.Clip = Mesh.Clip.Intersect(mask.Pixels);
        }
        if (Mesh.Filter.Alpha > 0 && !Mesh.Clip.Empty)
        {
            for (var i = 0; i < o.Components.Count; i++) Draw(o.Components[i], scale);
            for (var i = 0; i < o.Children.Count; i++) Draw(o.Children[i], scale);
        }
        (Mesh.Filter, Mesh.Clip) = (filter, clip);
    }

    private static void Draw(Component c, float scale)
    {
        if (!c.IsOn) return;
        if (c is Renderer renderer) Mesh.Add(renderer);
        if (c is not Graphic graphic) return;
        Mesh.Place = new UiPlace(view is { } v ? c.Transform.World * v : c.Transform.World, scale);
        if (Mesh.Place.Scale < Nothing) return;
        Mesh.Material = graphic.material;
        var filter = Mesh.Filter;
        if (graphic.Tint != Color.White) Mesh.Filter = filter with { Tint = graphic.Tint };
        try
        {
            graphic.Build(Mesh);
        }
        catch (Exception e)
        {
            Faults.Report(graphic, nameof(Graphic.Build), e);
        }
        Mesh.Filter = filter;
    }
}
