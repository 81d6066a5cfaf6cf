namespace Platform.Tests.Objects;

public sealed class CallbackOrderTests : IDisposable
{
    private static readonly List<string> Trace = [];

    public CallbackOrderTests() => Loop.Reset();

    public void Dispose()
    {
        Loop.Reset();
        Trace.Clear();
    }

    private class Probe : Component
    {
        protected void Note(string what) => Trace.Add($"{Owner.Name}.{what}");
        protected override void Awake() => Note("Awake");
        protected override void OnEnable() => Note("OnEnable");
        protected override void Start() => Note("Start");
        protected override void Update() => Note("Update");
        protected override void LateUpdate() => Note("LateUpdate");
        protected override void OnDisable() => Note("OnDisable");
        protected override void OnDestroy() => Note("OnDestroy");
    }

    [Order(-5)]
    private sealed class EarlyProbe : Probe;

    private sealed class Doubtful : Probe
    {
        protected override void Awake()
        {
            base.Awake();
            Enabled = false;
        }
    }

    private sealed class Maker : Component
    {
        protected override void Update()
        {
            if (Clock.Frame != 1) return;
            new SceneObject("made").Add<Probe>();
            Trace.Add("made it");
        }
    }

    private sealed class AllSteps : Probe
    {
        private int frame;
        protected override void FixedUpdate() => Note("FixedUpdate");

        protected override void Update()
        {
            base.Update();
            if (frame++ > 0) return;
            Run(Routine());
            Tween.To(_ => Note("tween"), 0, 1, 1);
            Loop.Post(() => Note("posted"));
        }

        private IEnumerator Routine()
        {
            Note("routine at once");
            yield return EndOfFrame.I;
            Note("end of frame");
            yield return null;
            Note("next frame");
            yield return WaitFixed.I;
            Note("after the fixed step");
        }
    }

    private sealed class Throwing : Component
    {
        protected override void Update() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void Every_object_below_wakes_before_any_is_enabled()
    {
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        parent.Add<Probe>();
        new SceneObject("child", parent).Add<EarlyProbe>();
        Assert.Empty(Trace);

        parent.SetActive(true);
        Assert.Equal(["parent.Awake", "child.Awake", "parent.OnEnable", "child.OnEnable"], Trace);
        Trace.Clear();

        Loop.Tick(.016f);
        Assert.Equal(["parent.Start", "child.Start", "child.Update", "parent.Update", "child.LateUpdate", "parent.LateUpdate"], Trace);
        Trace.Clear();

        parent.Destroy();
        Assert.True(parent.Alive());
        Loop.Tick(.016f);
        Assert.False(parent.Alive());
        Assert.Equal(["parent.OnDisable", "child.OnDisable", "child.OnDestroy", "parent.OnDestroy"], Trace.TakeLast(4));
    }

    [Fact]
    public void A_frame_keeps_its_order()
    {
        new SceneObject("o").Add<AllSteps>();
        Trace.Clear();
        for (var i = 0; i < 3; i++) Loop.Tick(.02f);
        Assert.Equal(
        [
            "o.Start", "o.FixedUpdate", "o.Update", "o.routine at once", "o.tween", "o.LateUpdate", "o.end of frame",
            "o.posted", "o.FixedUpdate", "o.Update", "o.next frame", "o.tween", "o.LateUpdate",
            "o.FixedUpdate", "o.after the fixed step", "o.Update", "o.tween", "o.LateUpdate",
        ], Trace);
    }

    [Fact]
    public void A_component_that_switches_itself_off_while_waking_hears_nothing_until_it_is_switched_on()
    {
        var doubtful = new SceneObject("o").Add<Doubtful>();
        Loop.Tick(.001f);
        Assert.Equal(["o.Awake"], Trace);
        doubtful.Enabled = true;
        Loop.Tick(.001f);
        Assert.Equal(["o.Awake", "o.OnEnable", "o.Start", "o.Update", "o.LateUpdate"], Trace);
    }

    [Fact]
    public void What_is_made_during_a_step_joins_at_the_next_one()
    {
        new SceneObject("maker").Add<Maker>();
        Loop.Tick(.001f);
        Assert.Equal(["made.Awake", "made.OnEnable", "made it", "made.Start", "made.LateUpdate"], Trace);
        Trace.Clear();
        Loop.Tick(.001f);
        Assert.Equal(["made.Update", "made.LateUpdate"], Trace);
    }

    [Fact]
    public void A_callback_that_throws_is_logged_with_its_path_and_stops_nothing_else()
    {
        var errors = new List<string>();
        void Listen(LogLevel level, string text) => errors.Add(text);
        Log.Written += Listen;
        new SceneObject("bad", new SceneObject("root")).Add<Throwing>();
        new SceneObject("good").Add<Probe>();
        Loop.Tick(.016f);
        Loop.Tick(.016f);
        Log.Written -= Listen;
        Assert.Equal(2, Trace.Count(t => t == "good.Update"));
        Assert.Contains("root/bad: Throwing.Update", Assert.Single(errors));
    }

    [Fact]
    public void Routines_wait_as_asked_and_end_with_their_object()
    {
        var host = new SceneObject("host");
        var probe = host.Add<Probe>();
        var steps = new List<string>();
        IEnumerator Inner()
        {
            steps.Add("inner");
            yield return null;
        }
        IEnumerator Steps()
        {
            steps.Add("at once");
            yield return Inner();
            steps.Add("next frame");
            yield return new WaitSeconds(.05f);
            steps.Add("later");
            yield return new WaitSeconds(.05f);
            steps.Add("never");
        }
        var routine = probe.Run(Steps());
        Assert.Equal(["at once", "inner"], steps);
        Loop.Tick(.02f);
        Assert.Equal("next frame", steps[^1]);
        Loop.Tick(.02f);
        Loop.Tick(.02f);
        Assert.Equal("next frame", steps[^1]);
        Loop.Tick(.02f);
        Assert.Equal("later", steps[^1]);
        probe.Enabled = false;
        Assert.False(routine.Done);
        host.SetActive(false);
        for (var i = 0; i < 5; i++) Loop.Tick(.05f);
        Assert.Equal("later", steps[^1]);
        Assert.True(routine.Done);
    }

    [Fact]
    public void A_repeated_action_goes_on_after_a_fault()
    {
        var calls = 0;
        new SceneObject("saver").Add<Probe>().Repeat(() =>
        {
            calls++;
            throw new IOException("on purpose");
        }, 0, .5f, real: true);
        Clock.Scale = 0;
        for (var i = 0; i < 12; i++) Loop.Tick(.1f);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void Anchored_rectangles_follow_their_parent()
    {
        var canvas = new SceneObject("canvas", null, ui: true);
        canvas.Rect.SizeDelta = new Vector2(1000, 500);
        canvas.Rect.LocalPosition = new Vector3(500, 250, 0);
        var box = new SceneObject("box", canvas, ui: true);
        box.Rect.Fill(left: 10, bottom: 20, right: 30, top: 40);
        Assert.Equal(new Vector2(960, 440), box.Rect.Size);
        Span<Vector3> corners = stackalloc Vector3[4];
        box.Rect.Corners(corners);
        Assert.Equal(new Vector3(10, 20, 0), corners[0]);
        canvas.Rect.SizeDelta = new Vector2(2000, 500);
        Assert.Equal(new Vector2(1960, 440), box.Rect.Size);
        Assert.Equal(new Vector3(490, 240, 0), new Vector3(box.Rect.ToLocal(new Vector2(980, 480)), 0));
    }
}
