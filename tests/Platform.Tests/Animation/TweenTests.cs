/*
 * Checks tweens against a loop that is ticked by hand, without a host. Run feeds time in small
 * steps, and the tests then read what the tweens wrote, either into the seen list or into scene
 * objects. The loop is shared by the process, so it is reset before and after each test.
 */
namespace Platform.Tests.Animation;

public sealed class TweenTests : IDisposable
{
    private readonly List<float> seen = [];

    public TweenTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    private static void Run(float seconds)
    {
        // Steps are .05 at most and the last one takes the rest, as in .05, .05, .02 for .12. Less
        // than a thousandth left over is rounding and gets no tick.
        for (var left = seconds; left > .001f; left -= .05f) Loop.Tick(Math.Min(left, .05f));
    }

    /// <summary>
    /// The values follow from the usual formulas: OutQuad 1 - .5² = .75, InOutCubic 4 * .25³ =
    /// .0625, InExpo 2^-5 = .03125, OutCirc √(1 - .6²) = .8.
    /// </summary>
    [Theory]
    [InlineData(Ease.Linear, .5f, .5f)]
    [InlineData(Ease.OutQuad, .5f, .75f)]
    [InlineData(Ease.InOutCubic, .25f, .0625f)]
    [InlineData(Ease.InExpo, .5f, .03125f)]
    [InlineData(Ease.OutCirc, .4f, .8f)]
    [InlineData(Ease.InSine, .5f, .292893f)]
    [InlineData(Ease.OutBack, .5f, 1.0876975f)]
    [InlineData(Ease.OutElastic, .5f, 1.015625f)]
    [InlineData(Ease.OutBounce, .5f, .765625f)]
    public void Curves_pass_through_their_points(Ease ease, float time, float value)
    {
        Tween.To(seen.Add, 0, 1, 1).Ease(ease);
        Run(time);
        Assert.Equal(value, seen[^1], 4);
        Run(1 - time);
        Assert.Equal(1, seen[^1]);
    }

    [Fact]
    public void A_sequence_overlaps_its_parts_by_negative_waits_and_runs_again_from_the_start()
    {
        var strip = new SceneObject("strip", null, ui: true).Add<Image>();
        strip.fillAmount = 0;
        strip.color = Color.White.Faded(0);
        var ends = 0;
        // The fill lasts from 0 to .3; the negative waits let jump and fade both run from .1 to
        // .2. The last wait makes a round 1.7 long.
        var sequence = Tween.Sequence()
            .Append(strip.FillTo(1, .3f).Ease(Ease.Linear)).Wait(-.2f)
            .Append(strip.Rect.JumpTo(new Vector2(0, 10), 1, 1, .1f)).Wait(-.1f)
            .Append(strip.FadeTo(1, .1f).Ease(Ease.Linear)).Wait(1.5f)
            .Loop(2).OnDone(() => ends++);

        void Shows(float fill, float alpha, float y)
        {
            Assert.Equal(fill, strip.fillAmount, 3);
            Assert.Equal(alpha, strip.color.A, 3);
            Assert.Equal(y, strip.Rect.AnchoredPosition.Y, 3);
        }
        Run(.15f);
        Shows(.5f, .5f, 8.25f);
        Run(1.5f);
        Shows(1, 1, 10);
        Run(.1f);
        // At 1.75 in all, the second round is .05 old. Jump and fade haven't begun again, but
        // their values are already back at the start.
        Shows(.05f / .3f, 0, 0);
        Assert.Equal((0, false), (ends, sequence.Done));
        Run(1.7f);
        Assert.Equal((1, true), (ends, sequence.Done));
    }

    [Fact]
    public void Tweens_pause_are_completed_and_end_with_their_object()
    {
        var o = new SceneObject("wheel");
        var done = 0;
        // A turn by -360 ends where it began, so fullTurns is needed for it to move at all. After
        // .3 seconds it is at -108, read as 252.
        var endless = o.Transform.RotateTo(new Vector3(0, 0, -360), 1, fullTurns: true).Ease(Ease.Linear).Loop();
        o.Transform.ScaleTo(2, 1).OnDone(() => done++);
        Run(.3f);
        Assert.Equal(252, o.Transform.LocalEuler.Z, 2);
        Tween.Of(o).Pause();
        Run(.5f);
        Assert.Equal(252, o.Transform.LocalEuler.Z, 2);
        // Completing also ends the endless one, and the scale jumps to its goal and reports once.
        Tween.Of(o).Kill(complete: true);
        Assert.Equal((true, 1, 2f), (endless.Done, done, o.Transform.LocalScale.X));

        var last = Tween.To(seen.Add, 0, 1, 1).Bind(o).OnDone(() => done++);
        o.Destroy();
        Run(1.5f);
        // Destroying the object ends the bound tween without its OnDone, so the count stays at the
        // 1 from before.
        Assert.Equal((true, 1, 1), (last.Done, done, seen.Count));
    }
}
