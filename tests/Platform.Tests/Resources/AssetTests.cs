using System.Runtime.CompilerServices;

namespace Platform.Tests.Resources;

public sealed class AssetTests : IDisposable
{
    public AssetTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    /// <summary>Notes which twins it is told to free.</summary>
    private sealed class CountingGpu : IGpu
    {
        public List<uint> Freed { get; } = [];
        public GpuInfo Info { get; } = new("test", "", false, 1024);
        public void Begin(RenderTexture? target, in Matrix4x4 view, in Matrix4x4 projection) { }
        public void Clear(Color? color, bool depth, RectInt? clip = null) { }
        public void Draw(in DrawCall call) { }
        public void DrawUi(UiDrawList list, int firstBatch, int count) { }
        public void Dispatch(ComputeShader shader, int kernel, int x, int y, int z) { }
        public void Mips(RenderTexture texture) { }
        public byte[] Read(Texture texture) => [];
        public void Free(uint twin) => Freed.Add(twin);
        public void Present(RenderTexture screen) { }
    }

    private static byte[] Picture(int width, int height, Color32 color)
    {
        var pixels = Enumerable.Range(0, width * height).SelectMany(_ => new[] { color.R, color.G, color.B, color.A }).ToArray();
        using var file = new MemoryStream();
        new StbImageWriteSharp.ImageWriter().WritePng(pixels, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }

    [Fact]
    public void Pictures_are_found_by_path_by_atlas_and_by_what_code_provides()
    {
        using var content = new ContentFolder(("Assets/GameData/SpriteAtlas/Common/atlas.xml", """<atlas><sprite name="panel" border="1 2 3 4"/></atlas>"""));
        content.Write("Assets/GameData/SpriteAtlas/Common/panel.png", Picture(6, 8, new(255, 0, 0)));
        content.Write("Assets/GameData/SpriteAtlas/Common/icon.png", Picture(5, 5, new(0, 0, 255)));

        var panel = Assets.Load<Sprite>("Common/panel")!;
        Assert.Equal((new Vector4(1, 2, 3, 4), new Vector2(6, 8)), (panel.Border, panel.Rect.Size));
        Assert.Same(panel, Assets.Load<SpriteAtlas>("Assets/GameData/SpriteAtlas/Common.spriteatlas")!.Get("panel"));
        Assert.Same(panel.Texture, Assets.Load<Sprite>("Common/icon")!.Texture);
        Assert.Null(Assets.Load<Sprite>("Common/none"));

        const string icon = "Assets/GameData/SpriteAtlas/Common/icon.png";
        var ready = Assets.Prepare(icon);
        Patiently.TickUntil(() => ready.Done);
        File.Delete(ContentFiles.Find(icon)!);
        Assert.Equal(5, Assets.Load<Texture>(icon)!.Width);

        Assert.Equal(6, Assets.Load<Texture>("Assets/GameData/SpriteAtlas/Common/panel.tga")!.Width);
        Assert.Null(Assets.Load<Texture>("assets/GameData/SpriteAtlas/Common/panel.png"));

        Assets.Provide("Assets/Faces/", path => path.EndsWith("7") ? new Texture2D(1, 1, new byte[4]) : null);
        Assert.Equal((true, false), (Assets.Exists("Assets/Faces/7"), Assets.Exists("Assets/Faces/8")));
        Assert.Equal(1, Assets.Load<Sprite>("Assets/Faces/7")!.Rect.Width);
    }

    [Fact]
    public void Of_hundreds_of_pictures_in_an_atlas_only_those_asked_for_are_read()
    {
        using var content = new ContentFolder();
        for (var i = 0; i < 300; i++) content.Write($"Assets/GameData/SpriteAtlas/Crests/{i}.png", i == 7 ? Picture(6, 8, new(255, 0, 0)) : []);

        var crest = Assets.Load<Sprite>("Crests/7")!;
        Assert.Equal(new Vector2(6, 8), crest.Rect.Size);
        Assert.Same(crest, Assets.Load<SpriteAtlas>("Assets/GameData/SpriteAtlas/Crests.spriteatlas")!.Get("7"));
        Assert.Null(Assets.Load<Sprite>("Crests/300"));
    }

    [Fact]
    public void Only_what_nobody_holds_is_released()
    {
        using var content = new ContentFolder();
        content.Write("held.png", Picture(4, 4, new(1, 2, 3)));
        content.Write("dropped.png", Picture(4, 4, new(1, 2, 3)));
        var gpu = new CountingGpu();
        Loop.Start(new NullHost(), gpu, new NullAudio());
        // what earlier tests made counts no more
        Make64Megabytes();
        Assets.ReleaseUnused();
        var held = Assets.Load<Texture2D>("held.png")!;
        held.Twin = 901;
        Drop(902);

        Assets.ReleaseUnused();
        Assert.DoesNotContain(902u, gpu.Freed);
        Make64Megabytes();
        Assets.ReleaseUnused();
        Assert.Contains(902u, gpu.Freed);
        Assert.DoesNotContain(901u, gpu.Freed);
        Assert.Same(held, Assets.Load<Texture2D>("held.png"));
    }

    [Fact]
    public void A_window_that_changes_its_size_keeps_no_old_picture()
    {
        var (host, gpu) = (new NullHost(), new CountingGpu());
        Loop.Start(host, gpu, new NullAudio());
        Loop.Tick(.1f);
        FramePicture.Screen.Twin = 904;
        host.Resize(300, 200);
        Loop.Tick(.1f);
        Assert.Contains(904u, gpu.Freed);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Drop(uint twin) => Assets.Load<Texture2D>("dropped.png")!.Twin = twin;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Make64Megabytes() => new RenderTexture(4096, 4096).Twin = 903;
}
