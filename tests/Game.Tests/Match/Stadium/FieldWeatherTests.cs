namespace Game.Tests.Match.Stadium;

public sealed class FieldWeatherTests
{
    [Fact]
    public void Rain_falls_also_where_the_middle_of_the_pitch_is_out_of_sight()
    {
        using var game = new StartedGame();
        var climate = Assets.Load<SceneObject>("Assets/Models/stadium/Stadium")!.Find("climate")!.Clone();
        var rain = climate.Find("rain_root")!;
        rain.SetActive(true);
        var camera = new SceneObject("camera").Add<Platform.Camera>();
        camera.Transform.Position = new(40, 5, 30);
        camera.Transform.LookAt(new(55, 0, 36));
        game.Host.Run(2);
        Assert.True(rain.Get<Renderer>()!.IsVisible);
    }
}
