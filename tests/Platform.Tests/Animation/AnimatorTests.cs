using Schema;

namespace Platform.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    // an arm that rests to the side points forward
    private static readonly Quaternion LeftForward = Turn.Euler(0, 90, 0);

    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    private static void Near(Vector3 expected, Vector3 actual, float by = .001f) =>
        Assert.True(Vector3.Distance(expected, actual) < by, $"Expected {expected}, got {actual}");

    private sealed class Mover : Component
    {
        public Vector3 Way { get; private set; }
        public int Events { get; private set; }
        public Action<Animator>? Ik { get; set; }
        public void Step() => Events++;
        protected override void OnAnimatorMove(Vector3 step, Quaternion turn) => Way += step;
        protected override void OnAnimatorIk(int layer) => Ik?.Invoke(Get<Animator>()!);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_man_runs_to_the_right_of_the_picture_with_his_left_hand_away_from_it(bool mirror)
    {
        var man = Man.Make(Man.Clip("run", "Bip01 L UpperArm", LeftForward, speed: 6));
        man.Transform.Euler = new(0, 90, 0);
        var animator = man.Get<Animator>()!;
        animator.SetBool("mirror", mirror);
        host.Run(1 + 90); // one and a half rounds
        Near(new(9, 0, 0), man.Transform.Position);

        // he faces +x, so his left is +z; the swung hand is in front of him, the other at its side
        var (left, right) = (man.Place("Bip01 L Hand"), man.Place("Bip01 R Hand"));
        var (swung, still) = mirror ? (right, left) : (left, right);
        Assert.InRange(swung.X, 9.5f, 9.6f);
        Assert.Equal(mirror ? .741f : -.741f, still.Z, 3);
        Assert.True(left.Z > right.Z);
        Assert.Equal(1.308f, left.Y, 3); // the hips are lowest now
    }

    [Fact]
    public void A_clip_goes_on_where_a_body_turned_by_its_pelvis_was_taken_over()
    {
        var man = Man.Make(Man.Clip("run", "Bip01 L UpperArm", LeftForward, speed: 6));
        var (root, hips) = (man.Transform, man.FindDeep("Bip01 Pelvis")!.Transform);
        // as in play: the root stays unturned and the pelvis faces +x
        hips.LocalRotation = Turn.Euler(0, 90, 0) * Rig.RestTurn("Bip01 Pelvis");
        // as a scene begins: the turn moves to the root, with half a turn more, and the pelvis rests
        root.LocalRotation = root.LocalRotation * hips.LocalRotation * Turn.Euler(0, 180, 0);
        hips.LocalRotation = Rig.RestTurn("Bip01 Pelvis");
        host.Run(61);
        Near(new(6, 0, 0), root.Position);
        Near(new(6 + .741f - .741f, 1.508f, .741f), man.Place("Bip01 L Hand"), .01f);
    }

    [Fact]
    public void Fades_keep_the_old_state_until_they_end_and_never_jump()
    {
        var man = Man.Make(Man.Clip("stand", "Bip01 Head", Quaternion.Identity), Man.Clip("wave", "Bip01 L UpperArm", LeftForward));
        var animator = man.Get<Animator>()!;
        host.Run(30);
        animator.CrossFadeSeconds("wave", .5f, offsetSeconds: .5f);
        var last = man.Place("Bip01 L Hand");
        for (var i = 0; i < 50; i++)
        {
            if (i == 15) animator.CrossFade("stand", .5f); // changes its mind half-way
            host.Run(1);
            Assert.Equal((i < 15 ? "stand" : i < 45 ? "wave" : "stand", i < 45), (animator.Current().Name, animator.InTransition()));
            Assert.InRange(Vector3.Distance(last, man.Place("Bip01 L Hand")), 0, .08f);
            last = man.Place("Bip01 L Hand");
        }
    }

    [Fact]
    public void Progress_counts_rounds_and_events_come_once_a_round()
    {
        var clip = Man.Clip("walk", "Bip01 Head", Quaternion.Identity, length: .5f);
        clip.Events = [new ClipEvent(0, nameof(Mover.Step)), new ClipEvent(.3f, nameof(Mover.Step))];
        var man = Man.Make(clip);
        var mover = man.Add<Mover>();
        host.Run(61);
        Assert.Equal(2, man.Get<Animator>()!.Current().Normalized, 3);
        Assert.Equal(5, mover.Events);
        man.Get<Animator>()!.Play("walk", normalized: .5f);
        host.Run(1);
        Assert.Equal(.5f, man.Get<Animator>()!.Current().Normalized, 3);
    }

    [Fact]
    public void Who_handles_root_motion_moves_himself_and_a_sleeping_animator_writes_nothing()
    {
        var man = Man.Make(Man.Clip("run", "Bip01 Head", Quaternion.Identity, speed: 3));
        var mover = man.Add<Mover>();
        host.Run(61);
        Near(new(0, 0, 3), mover.Way);
        Near(Vector3.Zero, man.Transform.Position);
        man.Get<Animator>()!.Enabled = false;
        man.FindDeep("Bip01 Head")!.Transform.LocalRotation = Turn.Euler(10, 0, 0);
        host.Run(10);
        Assert.Equal(10, man.FindDeep("Bip01 Head")!.Transform.LocalEuler.X, 3);
    }

    [Fact]
    public void Hands_reach_their_places_and_the_head_looks_round_as_far_as_a_neck_can()
    {
        var man = Man.Make(Man.Clip("stand", "Bip01 Head", Quaternion.Identity));
        man.Transform.Euler = new(0, 30, 0);
        var (up, behind) = (man.Transform.ToWorld(new(-.1f, 2, .2f)), man.Transform.ToWorld(new(3, 1.7f, -3)));
        man.Add<Mover>().Ik = animator =>
        {
            animator.Hand(left: true, up, Turn.Euler(0, 45, 0), 1, 1);
            animator.LookAt(behind, 1);
        };
        host.Run(2);
        Near(up, man.Place("Bip01 L Hand"));
        Near(new(0, 45, 0), man.FindDeep("Bip01 L Hand")!.Transform.Euler, .01f);
        Assert.Equal(30 + 75, man.FindDeep("Bip01 Head")!.Transform.Euler.Y, 0);
        host.Run(1);
        Assert.Throws<InvalidOperationException>(() => man.Get<Animator>()!.LookAt(up, 1));
    }

    [Fact]
    public void A_copy_of_a_posed_model_rests_as_its_original()
    {
        var man = Man.Make(Man.Clip("run", "Bip01 L UpperArm", LeftForward));
        host.Run(31);
        var copy = man.Clone();
        host.Run(61);
        Near(new(-.741f, 1.508f, -.004f), copy.Place("Bip01 L Hand"));
    }

    [Fact]
    public void Sampling_poses_the_model_and_puts_it_where_the_clip_has_gone()
    {
        var clip = Man.Clip("run", "Bip01 L UpperArm", LeftForward, speed: 6);
        var man = Man.Make(clip);
        man.Get<Animator>()!.Enabled = false;
        clip.Sample(man, .5f);
        Near(new(0, 0, 3), man.Transform.Position);
        Near(new(-.172f, 1.308f, 3.545f), man.Place("Bip01 L Hand"), .01f);
    }

    [Fact]
    public void A_running_crowd_makes_no_garbage()
    {
        var clip = Man.Clip("run", "Bip01 L UpperArm", LeftForward, speed: 6);
        for (var i = 0; i < 25; i++) Man.Make(clip);
        host.Run(60);
        Assert.Equal(0, Garbage.Of(static () =>
        {
            for (var i = 0; i < 60; i++) Loop.Tick(1 / 60f);
        }));
    }
}
