namespace Platform;

public sealed partial class Camera
{
    private readonly DrawQueue queue = new();
    private readonly FigureAreas figures = new();
    private readonly List<Component> effects = [];

    /// <summary>The next picture also draws what is out of sight. Drivers prepare a thing when it is first drawn, which would halt a later picture.</summary>
    public bool DrawsAllOnce { get; set; }

    private RenderTexture Surface => target ?? FramePicture.View;

    /// <summary>Draws now, also when switched off.</summary>
    public void Render()
    {
        FindEffects();
        if (effects.Count == 0)
        {
            DrawScene(Surface);
            Loop.Gpu.Mips(Surface);
        }
        else
        {
            DrawWithEffects();
        }
        Tell();
    }

    private void DrawScene(RenderTexture into)
    {
        var (view, projection) = (View, Projection);
        SceneLight.Now.TakeScene();
        var gpu = Loop.Gpu;
        gpu.Begin(into, view, projection);
        gpu.Clear(background, true);
        Collect(view, view * projection, into);
        queue.Draw(gpu);
        // several samples a pixel would double the work of a processor that draws
        if (gpu.Info.Software && into.Samples == 0) gpu.Soften(figures.All);
    }

    private void Collect(in Matrix4x4 view, in Matrix4x4 viewProjection, RenderTexture into)
    {
        queue.Clear();
        figures.Clear();
        var sight = new Sight(viewProjection);
        foreach (var r in Stage.Renderers)
        {
            if (r.InUi || (1 << r.Owner.Layer & cull) == 0) continue;
            var bounds = r.Bounds;
            var seen = sight.Meets(bounds);
            var distance = Vector3.Transform(bounds.Center, view).Z;
            if (seen || DrawsAllOnce) queue.Add(r, distance);
            if (seen) figures.Add(bounds, distance, viewProjection, into);
        }
        DrawsAllOnce = false;
    }

    private void FindEffects()
    {
        effects.Clear();
        for (var i = 0; i < Owner.Components.Count; i++)
        {
            var c = Owner.Components[i];
            if (c.IsOn && (c.Type.Callbacks & Callback.OnRenderImage) != 0) effects.Add(c);
        }
    }

    /// <summary>Each effect takes the picture of the one before; the last one fills the camera's own.</summary>
    private void DrawWithEffects()
    {
        var (w, h) = (Surface.Width, Surface.Height);
        var scene = RenderTexture.Temp(w, h, depthBits: 24, samples: Surface.Samples);
        if (background == null) Draw.Copy(Surface, scene);
        DrawScene(scene);
        if (depthTexture)
        {
            Shader.Globals.Set("_CameraDepth", scene.Depth);
            Shader.Globals.Set("_CameraRange", new Vector4(near, far, 0, 0));
        }
        var source = scene;
        for (var i = 0; i < effects.Count; i++)
        {
            var target = i == effects.Count - 1 ? Surface : RenderTexture.Temp(w, h);
            try
            {
                effects[i].OnRenderImage(source, target);
            }
            catch (Exception e)
            {
                Draw.Abandon();
                Draw.Copy(source, target);
                Faults.Report(effects[i], nameof(OnRenderImage), e);
            }
            if (source != scene) source.Return();
            source = target;
        }
        scene.Return();
    }

    private void Tell()
    {
        for (var i = 0; i < Owner.Components.Count; i++)
        {
            var c = Owner.Components[i];
            if (c.IsOn && (c.Type.Callbacks & Callback.OnPostRender) != 0) Faults.Guard(c, nameof(OnPostRender), c.OnPostRender);
        }
    }
}
