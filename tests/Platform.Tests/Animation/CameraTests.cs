/*
 * Drives a camera through a headless host and checks where virtual views put it. CameraBrain sits
 * on the camera's own object and moves it while the host runs frames, so each change to a view
 * shows after the next host.Run. One test covers switching and blending between views, the other
 * following, aiming and widening. Positions set by hand last as long as no view is on.
 */
namespace Platform.Tests.Animation;

public sealed class CameraTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();
    /// <summary>
    /// Initialisers run from top to bottom, so the host exists before the first scene object is
    /// made.
    /// </summary>
    private readonly Camera camera = new SceneObject("camera").Add<Camera>();
    private readonly CameraBrain brain;

    public CameraTests() => brain = camera.Owner.Add<CameraBrain>();

    public void Dispose() => host.Dispose();

    private static VirtualCamera View(Vector3 at, float fov)
    {
        var view = new SceneObject("view").Add<VirtualCamera>();
        (view.Transform.Position, view.fov) = (at, fov);
        return view;
    }

    [Fact]
    public void The_view_switched_on_last_counts_and_the_next_one_is_reached_slowly_at_both_ends()
    {
        camera.Transform.Position = new(1, 2, 3);
        host.Run(1);
        Assert.Equal(new Vector3(1, 2, 3), camera.Transform.Position);

        var first = View(new(10, 0, 0), 30);
        host.Run(1);
        Assert.Equal((new Vector3(10, 0, 0), 30), (camera.Transform.Position, camera.fov));

        brain.Blend = CameraBlend.EaseInOut(1);
        var second = View(new(20, 0, 0), 50);
        host.Run(15);
        // Fifteen frames are a quarter of the one second blend: 3 * .25² - 2 * .25³ = .15625 of
        // the ten units between the views.
        Assert.Equal(10 + 10 * .15625f, camera.Transform.Position.X, 2);
        host.Run(15);
        Assert.Equal((15, 40), (MathF.Round(camera.Transform.Position.X, 2), MathF.Round(camera.fov, 2)));
        host.Run(31);
        Assert.Equal(20, camera.Transform.Position.X, 3);

        brain.Blend = CameraBlend.Cut;
        // With the later view asleep the earlier one, still on, takes over again, and Cut lets it
        // do so in a single frame.
        second.Owner.SetActive(false);
        host.Run(1);
        Assert.Equal(10, camera.Transform.Position.X, 3);
        first.Enabled = false;
        camera.Transform.Position = Vector3.One;
        host.Run(1);
        Assert.Equal(Vector3.One, camera.Transform.Position);
    }

    [Fact]
    public void It_follows_in_the_axes_of_its_man_and_opens_for_a_group()
    {
        var man = new SceneObject("man").Transform;
        (man.Position, man.Euler) = (new(5, 0, 5), new(0, 90, 0));
        var group = new SceneObject("group").Add<TargetGroup>();
        // what has no weight need not be seen
        var apart = new SceneObject("apart").Transform;
        apart.Position = new(5, 0, 30);
        group.Targets.AddRange([new(man, 3, 0), new(new SceneObject("other").Transform, 1, 0), new(apart, 0, 1)]);
        var view = View(default, 20);
        (view.follow, view.offset, view.lookAt) = (man, new(0, 1, -10), group.Transform);
        host.Run(1);
        // He is turned by 90 degrees, so ten behind him lies along negative X: 5 - 10 = -5, with
        // one unit of height added.
        Assert.True(Vector3.Distance(new(-5, 1, 5), camera.Transform.Position) < .001f);
        // The weighted mean is (3 * 5 + 1 * 0) / 4 = 3.75; the third target weighs nothing and
        // doesn't pull.
        Assert.True(Vector3.Distance(new(3.75f, 0, 3.75f), group.Transform.Position) < .001f);
        Assert.Equal(20, camera.fov);
        group.Targets[0] = group.Targets[0] with { Radius = 3 };
        host.Run(1);
        // A radius of 3 seen from about ten units away takes some 17 degrees to each side, more
        // than half of the 20 set on the view, so the camera must open for this point to be in the
        // picture.
        var seen = camera.ToScreen(man.Position + camera.Transform.Up * 3);
        Assert.InRange(seen.Y, 600, 721);
    }
}
