using Platform.Tests.Resources;

namespace Platform.Tests.Objects;

public sealed class SceneTests : IDisposable
{
    private static readonly List<string> Woken = [];

    public SceneTests()
    {
        Loop.Reset();
        Template.Use(typeof(SceneTests).Assembly);
        Woken.Clear();
    }

    public void Dispose() => Loop.Reset();

    public sealed class Sleeper : Component
    {
        public SceneObject other = null!;
        protected override void Awake() => Woken.Add($"{Owner.Name} sees {other.Name} in {Owner.Scene!.Name}");
    }

    [Fact]
    public void A_scene_waits_for_permission_then_wakes_and_ends_with_its_objects()
    {
        using var content = new ContentFolder(("Assets/Scenes/Hall.xml", """
            <scene fog="true" ambient="#FF0000">
              <o name="lamp" pos="0 3 0"><Sleeper other="table"/></o>
              <o name="table"/>
            </scene>
            """));
        var op = Scenes.Load("Scenes/Hall");
        op.AllowActivation = false;
        Patiently.TickUntil(() => op.Progress >= .9f);
        Loop.Tick(.016f);
        Assert.Equal((false, .9f, 0, 0), (op.Done, op.Progress, Scenes.Loaded.Count, Woken.Count));

        op.AllowActivation = true;
        Loop.Tick(.016f);
        var hall = Assert.Single(Scenes.Loaded);
        Assert.Equal((true, "Assets/Scenes/Hall.scene", true, new Color(1, 0, 0)), (op.Done, hall.Path, hall.Fog, hall.Ambient));
        Assert.Equal(["lamp sees table in Hall"], Woken);
        Assert.Same(hall, Scenes.Active);

        var (added, kept) = (new SceneObject("added"), new SceneObject("kept"));
        kept.Persist();
        Scene? unloaded = null;
        Scenes.Unloaded += s => unloaded = s;
        Scenes.Unload(hall);
        Loop.Tick(.016f);
        Loop.Tick(.016f);
        Assert.Equal((false, false, true), (hall.IsValid, added.Alive(), kept.Alive()));
        Assert.Same(hall, unloaded);
    }

    [Fact]
    public void A_scene_built_by_code_sleeps_until_it_is_complete()
    {
        using var content = new ContentFolder(("Assets/Gate.xml", "<scene/>"));
        var gate = Scenes.Load("Gate");
        gate.AllowActivation = false;
        IEnumerator Inner()
        {
            var first = new SceneObject("first");
            first.Add<Sleeper>().other = first;
            yield return .5f;
            yield return gate;
        }
        IEnumerator Build()
        {
            yield return Inner();
            new SceneObject("second").Add<Sleeper>().other = new SceneObject("third");
        }
        Assets.Provide("Assets/Made", _ => Build());
        var op = Scenes.Load("Made");
        Patiently.TickUntil(() => gate.Progress >= .9f);
        Assert.Equal((.45f, 0), (op.Progress, Woken.Count));

        gate.AllowActivation = true;
        Patiently.TickUntil(() => op.Done);
        Assert.Equal(["first sees first in Made", "second sees third in Made"], Woken);
        Assert.Equal(3, Scenes.Loaded[^1].Roots.Count);
    }

    [Fact]
    public void A_missing_scene_is_logged_and_ends_the_wait()
    {
        var op = Scenes.Load("Nowhere");
        Patiently.TickUntil(() => op.Done);
        Assert.Empty(Scenes.Loaded);
    }
}
