namespace Platform;

public sealed partial class Camera
{
    private readonly DrawQueue queue = new();

    /// <summary>Draws now, also when switched off.</summary>
    public void Render()
    {
        var (view, projection) = (View, Projection);
        SceneLight.Now.TakeScene();
        var gpu = Loop.Gpu;
        gpu.Begin(Picture, view, projection);
        gpu.Clear(background, true);
        Collect(view, view * projection);
        queue.Draw(gpu);
        Tell();
    }

    private void Collect(in Matrix4x4 view, in Matrix4x4 viewProjection)
    {
        queue.Clear();
        var sight = new Sight(viewProjection);
        foreach (var r in Stage.Renderers)
        {
            if (r.InUi || (1 << r.Owner.Layer & cull) == 0) continue;
            var bounds = r.Bounds;
            if (!sight.Meets(bounds)) continue;
            r.Seen = true;
            queue.Add(r, Vector3.Transform(bounds.Center, view).Z);
        }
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
