namespace Game.Tests.Render;

public sealed class AutoGraphicQualityTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(.6f * 6000 * 2.34375f, 162.72f, 3)]
    [InlineData(.8f * 6000 * 2.7734375f, 158.832f, 4)]
    [InlineData(.3f * 6000 * 1.7578125f, 76.32f, 2)]
    [InlineData(100, 10, 0)]
    [InlineData(1e9f, 10, 5)]
    public void Strong_devices_and_small_windows_get_high_levels(float has, float need, int level) =>
        Assert.Equal(level, AutoGraphicQuality.LevelOf(has, need));

    [Theory]
    [InlineData(30, 60, 2)]
    [InlineData(30, 30, 3)]
    [InlineData(60, 60, 3)]
    public void Frames_slower_than_wanted_take_a_level_away(int frames, int wanted, int level)
    {
        Clock.TargetRate = wanted;
        var quality = new SceneObject("camera").Add<AutoGraphicQuality>();
        host.Run(1);
        quality.OnGraphicLevelChanged(3, false);
        host.Run(8 * frames, 1f / frames);
        Assert.Equal(level, AutoGraphicQuality.CurQualityIndex);
    }

    [Fact]
    public void Blurred_backgrounds_come_back_with_the_level()
    {
        var camera = new SceneObject("camera");
        camera.Add<Camera>();
        var quality = camera.Add<AutoGraphicQuality>();
        var blur = camera.Add<FastDepthOfField>();
        host.Run(1);
        foreach (var (level, on) in new[] { (1, false), (2, true), (0, false), (5, true) })
        {
            quality.OnGraphicLevelChanged(level, false);
            Assert.Equal(on, blur.Enabled);
        }
    }

    [Fact]
    public void The_mean_frame_time_forgets_old_frames()
    {
        var mean = new MeasureFrameTime.FrameTimeCalculator(6, 10);
        Assert.Equal(.016f, mean.GetAvgTime());
        for (var i = 0; i < 60; i++) mean.AddFrame(1, i);
        for (var i = 60; i < 115; i++) mean.AddFrame(.5f, i);
        Assert.Equal(.5f, mean.GetAvgTime(), 4);
    }
}
