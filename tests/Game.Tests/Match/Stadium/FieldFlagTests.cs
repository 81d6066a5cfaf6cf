using Support.Competitions;

namespace Game.Tests.Match.Stadium;

public sealed class FieldFlagTests
{
    [Fact]
    public void Supporters_wave_no_flags_in_front_of_the_large_ones()
    {
        using var game = new StartedGame();
        var stadium = Assets.Load<SceneObject>("Assets/Models/stadium/Stadium")!.Clone();
        var dressing = stadium.Find("decoration")!.Get<StadiumDecoration>()!;
        dressing.Init(Cups.Begin("worldCup_W").GetNextMatch()!);
        Bounds[] large = [dressing.corwd_HomeFlag.Bounds, dressing.corwd_AwayFlag.Bounds];
        Assert.Equal(0, Covering());
        dressing.OnTimelineOver(TimelineType.March_In);
        Assert.NotEqual(0, Covering());

        int Covering() => stadium.Find("supporters_flags")!.Children.Where(static flags => flags.ActiveSelf)
            .SelectMany(static flags => flags.Get<MeshRenderer>()!.mesh!.Vertices)
            .Count(v => large.Any(flag => v.Z > flag.Min.Z && v.X > flag.Min.X && v.X < flag.Max.X));
    }
}
