using EngineMessages;

namespace Game.Tests.Match.Replay;

public sealed class ReplayRuleTests
{
    /// <param name="play">F a free kick is whistled, p a pass, s a shot, w the woodwork.</param>
    [Theory]
    [InlineData("s", GameMode.GoalKick, 52, 5, "NormalShoot", true)]
    [InlineData("s", GameMode.Corner, -51, 20, "NormalShoot", false)]
    [InlineData("s", GameMode.ThrowIn, 49, 36, "None", false)]
    [InlineData("sw", GameMode.ThrowIn, 49, 36, "NormalShoot", false)]
    [InlineData("swp", GameMode.GoalKick, 55, 5, "None", false)]
    [InlineData("s", GameMode.KickOff, 55, 0, "None", false)]
    [InlineData("Fs", GameMode.GoalKick, 55, 12, "NormalShoot", false)]
    [InlineData("Fps", GameMode.ThrowIn, 40, 36, "FreeKickShoot", true)]
    [InlineData("Fpps", GameMode.ThrowIn, 40, 36, "None", false)]
    [InlineData("FpFps", GameMode.ThrowIn, 40, 36, "None", false)]
    public void A_shot_is_shown_again_when_it_just_missed(string play, GameMode restart, float x, float z, string shown, bool close)
    {
        var shots = new MissedShots();
        foreach (var moment in play)
        {
            if (moment == 'F') shots.OnSetPiece(GameMode.FreeKick);
            else if (moment == 'w') shots.OnWoodwork();
            else shots.OnKick(isShot: moment == 's');
        }
        Assert.Equal((Enum.Parse<MissedShots.Replay>(shown), close), shots.OnBallOut(restart, new Vector3(x, 0, z)));
    }

    [Theory]
    [InlineData(40, 0, true, 20, 0)]
    [InlineData(40, 30, true, 31.06f, 37)]
    [InlineData(30, 0, false, 20, 17.32f)]
    public void A_low_camera_stands_twenty_metres_from_a_man_who_is_alone(float x, float z, bool behind, float cameraX, float cameraZ)
    {
        var man = new Vector3(x, 0, z);
        var (place, _) = Sightlines.Search(man, side: 1, behind ? Sightlines.Behind : Sightlines.Beside, new() { [1] = man });
        Assert.InRange(Vector3.Distance(place, new Vector3(cameraX, 1, cameraZ)), 0, .01f);
    }

    [Fact]
    public void It_steps_aside_for_a_man_in_the_way_and_hides_one_at_its_lens()
    {
        var man = new Vector3(40, 0, 0);
        var (place, hidden) = Sightlines.Search(man, side: 1, Sightlines.Behind, new() { [1] = man, [2] = new(32, 0, 1), [3] = new(22, 0, -4) });
        Assert.InRange(place.Z, -10, -9);
        Assert.Equal([3], hidden);
    }

    /// <summary>Man 5 stands aside while the camera looks at the shooter, but between it and the ball in the goal's corner.</summary>
    [Fact]
    public void Nobody_runs_through_its_picture_close_to_the_lens()
    {
        Vector3 camera = new(20, 1, 0), man = new(40, 0, 0);
        Dictionary<int, Vector3> before = new() { [1] = man, [2] = new(26, 0, 9), [3] = new(34, 0, -4), [4] = new(30, 0, -5), [5] = new(24, 0, 4) };
        Dictionary<int, Vector3> after = new() { [1] = man, [2] = new(27, 0, 2), [3] = new(34, 0, 0), [4] = new(32, 0, 0) };
        Assert.Empty(Sightlines.Crossing(camera, man: 1, [new(man, before)]));
        Assert.Equal([2, 4], Sightlines.Crossing(camera, man: 1, [new(man, before), new(man, after)]).Order());
        Assert.Equal([5], Sightlines.Crossing(camera, man: 1, [new(new Vector3(40, 0, 15), before)]));
    }

    [Theory]
    [InlineData(40, 0, 55, 1)]
    [InlineData(45, 30, 55, .32f)]
    [InlineData(-45, 30, -55, .32f)]
    [InlineData(45, 30, 0, 0)]
    public void A_shot_is_the_less_frontal_the_nearer_the_touchline(float x, float z, float outAt, float frontal) =>
        Assert.Equal(frontal, Sightlines.Frontal(new Vector3(x, 1, z), new Vector3(outAt, 0, 0)), .005f);

    [Theory]
    [InlineData(40, new[] { 2 })]
    [InlineData(30, new[] { 1, 2 })]
    public void A_fixed_camera_is_not_the_last_one_nor_a_near_one_nor_at_the_goal_for_a_scene_in_the_box(float x, int[] chosen)
    {
        using var host = TestHost.Headless();
        Platform.Camera[] row = [At("High", 30, -58), At("Goal_Right", 63, 9), At("Corner", 52, -47), At("Side_Far", 35, 25)];
        var rng = new Rng(1);
        Assert.Equal(chosen, Enumerable.Range(0, 30).Select(_ => FixedCameras.Choose(row, new Vector3(x, 0, 10), last: 0, rng)).Distinct().Order());

        static Platform.Camera At(string name, float x, float z)
        {
            var camera = new SceneObject(name).Add<Platform.Camera>();
            camera.Transform.Position = new Vector3(x, 30, z);
            return camera;
        }
    }
}
