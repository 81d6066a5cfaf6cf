namespace HV;

/// <summary>A model that waits for its paint: first what is seen from afar, later the rest, piece by piece.</summary>
internal sealed class PaintJob
{
    private readonly ActionPlayerTextureSupplier supplier;
    private readonly AsyncOp[] files;
    private readonly Queue<Action> steps = [];
    private bool near;

    /// <param name="hairAtlas">None for a model that only lacks what is seen from near.</param>
    public PaintJob(PlayerRender render, ActionPlayerTextureSupplier supplier, bool? hairAtlas, bool near)
    {
        (Render, this.supplier) = (render, supplier);
        files = [.. supplier.Files().Union(supplier.HeadFiles()).Select(Assets.Prepare)];
        if (hairAtlas is { } shared) steps.Enqueue(() => TeamAvatarHelper.ApplySinglePlayer(render, supplier, shared, OnlyApplyLD: true));
        NeededForPlay = steps.Count > 0;
        if (near) PaintNear();
    }

    public PlayerRender Render { get; }

    /// <summary>Nothing of him can be shown yet.</summary>
    public bool NeededForPlay { get; private set; }

    /// <summary>Its pictures have been read on other threads.</summary>
    public bool Ready => Array.TrueForAll(files, static file => file.Done);

    public bool Done => steps.Count == 0;

    public void Step()
    {
        steps.Dequeue()();
        NeededForPlay = false;
    }

    /// <summary>Also paints what is seen from near. The coat takes as long as everything else together.</summary>
    public void PaintNear()
    {
        if (near) return;
        near = true;
        Texture?[] body = [], head = [];
        steps.Enqueue(() => body = PlayerAppearanceTool2021.Textures(TeamAvatarHelper.BodyLayouts(supplier)[..2], supplier));
        steps.Enqueue(() =>
        {
            body = [.. body, .. PlayerAppearanceTool2021.Textures(TeamAvatarHelper.BodyLayouts(supplier)[2..], supplier)];
            head = PlayerAppearanceTool2021.Textures(TeamAvatarHelper.HeadLayouts, supplier);
            Render.ApplyHDTexture(body, head);
            Render.SetBlendShapeWeight(supplier.appearancePathInfo.HeadData);
        });
    }
}
