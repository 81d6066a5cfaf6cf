namespace Game.Tests.Render;

public sealed class DetailTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();
    private readonly SceneObject model = new("model");
    private readonly Camera camera = new SceneObject("camera").Add<Camera>();

    public void Dispose() => host.Dispose();

    private string Shown => string.Join(' ', model.Children.Where(static child => child.ActiveSelf).Select(static child => child.Name));

    [Theory]
    [InlineData(0, 7.9f, false, 0)]
    [InlineData(0, 8, false, 1)]
    [InlineData(0, 16, false, 2)]
    [InlineData(0, 16, true, 0)]
    [InlineData(2, 24, false, 0)]
    [InlineData(4, 400, false, 1)]
    public void The_level_goes_by_distance_and_quality(int quality, float metres, bool female, int level)
    {
        Add("lod0", "lod1", "lod2");
        model.Add(new PlayerRenderers { female = female });
        model.Add(new PlayerLODController { isDebug = true, debugQualityIdx = quality, distOffsetSwitch = false });
        model.Add<PlayerLODMatch>();
        model.Transform.Position = new Vector3(0, 0, metres);
        host.Run(15);
        Assert.Equal($"lod{level}", Shown);
    }

    // the camera looks down from 9 m: the middle lies 81 squared metres away, and half the picture covers 27
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 2.6f, 1)]
    [InlineData(-4.6f, 0, 1)]
    [InlineData(11.5f, 0, 1)]
    [InlineData(11.8f, 0, 2)]
    public void The_middle_of_the_picture_counts_as_nearer_and_its_outside_as_farther(float x, float z, int level)
    {
        camera.Transform.Position = new Vector3(0, 9, 0);
        camera.Transform.Euler = new Vector3(90, 0, 0);
        model.Transform.Position = new Vector3(x, 0, z);
        // the picture has the size of the test before until a frame is drawn
        host.Run(1);
        List<int> levels = [];
        model.Add<PlayerLODController>().OnSetLodLevel += levels.Add;
        host.Run(30);
        Assert.Equal([level], levels);
    }

    [Fact]
    public void A_forced_level_holds_until_it_is_cancelled_and_what_others_switch_is_undone()
    {
        Add("player_head_lod0", "uniform_lod0", "skin_lod0", "uniform_lod1", "uniform_lod2", "shoes_lod3");
        model.Add<PlayerLODTimeline>();
        model.Transform.Position = Vector3.UnitZ;
        host.Run(1);
        model.Get<PlayerLODController>()!.ForceChangeLOD3();
        Assert.Equal("shoes_lod3", Shown);
        model.Find("shoes_lod3")!.SetActive(false);
        host.Run(30);
        Assert.Equal("shoes_lod3", Shown);

        model.Get<PlayerLODController>()!.CancelForceLOD3();
        host.Run(10);
        Assert.Equal("shoes_lod3", Shown);
        host.Run(4);
        Assert.Equal("player_head_lod0 uniform_lod0 skin_lod0", Shown);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(40, true)]
    public void A_cutscene_is_focused_on_its_man_and_a_wide_view_is_sharp_all_over(float metres, bool wide)
    {
        Template.Use(typeof(PlayerRender).Assembly);
        camera.Transform.Position = new Vector3(0, 1.3f, 0);
        camera.Owner.Add<AutoGraphicQuality>().OnGraphicLevelChanged(5, applyExpensiveChanges: false);
        camera.Get<AutoGraphicQuality>()!.AutomaticQuality = false;
        var blur = camera.Owner.Add<FastDepthOfField>();
        camera.Owner.Add<FocusPuller>();
        // the others stand behind him, and behind the camera
        foreach (var place in (Vector3[])[new(0, 0, metres + 20), new(.5f, 0, metres), new(0, 0, -1)])
            Assets.Load<SceneObject>("Assets/Models/player2021/Team_1")!.Clone().Transform.Position = place;
        host.Run(1);
        Assert.Equal((metres, wide), (blur.focusDistance, blur.focusRange > 100));
    }

    [Fact]
    public void The_light_of_a_stadium_goes_with_it()
    {
        model.Add<PlayerLightingAmbientColor>();
        model.Add<PlayerLightingFieldLightmap>();
        Assert.Equal(3, Shader.GlobalKeywords(Shader.Find("Hv/Player")!));
        model.SetActive(false);
        Assert.Equal(0, Shader.GlobalKeywords(Shader.Find("Hv/Player")!));
    }

    [Fact]
    public void Who_cannot_be_painted_keeps_no_match_waiting()
    {
        var looks = new ActionPlayerTextureSupplier(default, default, IsFemale: false);
        // a job without a step fails at its first
        PaintQueue.Add(new PaintJob(model.Add<PlayerRender>(), looks, hairAtlas: null, near: false));
        Assert.False(PaintQueue.Idle);
        host.Run(10);
        Assert.True(PaintQueue.Idle);
        host.Expect(nameof(PaintJob));
    }

    private void Add(params string[] children)
    {
        foreach (var name in children) _ = new SceneObject(name, model);
    }
}
