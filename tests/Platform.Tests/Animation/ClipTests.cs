/*
 * Checks animation clips in two forms: body motion that goes through ClipFile to bytes and back,
 * and property tracks written as XML that an Animator plays on a small tree of UI objects. The
 * second test loads its clip from a temporary content folder, then steps the host and compares
 * values at chosen times. The first frame shows time zero, so n frames reach (n - 1) / 60 seconds.
 */
using Platform.Tests.Resources;

namespace Platform.Tests.Animation;

public sealed class ClipTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_body_clip_is_the_same_after_writing_and_reading_and_a_damaged_one_is_refused()
    {
        var clip = Man.Clip("run", "Bip01 Head", Turn.Euler(1, 2, 3), speed: 5);
        clip.Events = [new ClipEvent(.5f, "Step")];
        var file = new MemoryStream();
        ClipFile.Write(clip, file);
        var bytes = file.ToArray();
        Assert.Equivalent(clip, ClipFile.Read(bytes), strict: true);

        // Each cut-off length tried, from nothing upwards in steps of seven, must give the same
        // kind of exception and not a half-read clip.
        for (var length = 0; length < bytes.Length; length += 7) Assert.Throws<InvalidDataException>(() => ClipFile.Read(bytes[..length]));
        // Hips must have as many entries as the motion has frames, three here, so an empty list is
        // refused on writing.
        clip.Body!.Hips = [];
        Assert.Throws<ArgumentException>(() => ClipFile.Write(clip, new MemoryStream()));
    }

    [Fact]
    public void A_written_clip_changes_values_below_its_object()
    {
        using var content = new ContentFolder(("Assets/twinkle.anim", """
            <clip length="1" loop="true">
              <track property="Image.color"><key time="0" value="#FFFFFFFF"/><key time="0.5" value="#FF000000"/></track>
              <track path="panel/title" property="scale"><key time="0" value="0"/><key time="1" value="2"/></track>
              <track path="title" property="position"><key time="0.2" value="10 20"/></track>
              <track path="hint" property="active"><key time="0" value="false"/><key time="0.5" value="true"/></track>
              <track path="hint" property="Image.wings"><key time="0" value="1"/></track>
            </clip>
            """));
        var button = new SceneObject("button", null, ui: true);
        var image = button.Add<CutRect>();
        // The title is a grandchild of the button, yet the tracks name it both as "panel/title"
        // and as plain "title"; both must find it.
        var title = new SceneObject("title", new SceneObject("panel", button, ui: true), ui: true);
        var hint = new SceneObject("hint", button, ui: true);

        var animator = button.Add<Animator>();
        animator.clips = [Assets.Load<AnimationClip>("Assets/twinkle.anim")!];
        animator.Play("twinkle");
        // Announced before the frames run, because the complaint comes while the clip plays.
        host.Expect("button: a clip can't change \"hint\" Image.wings.");
        host.Run(16); // a quarter of a second
        Assert.Equal((1, .5f, .5f), (image.color.R, MathF.Round(image.color.G, 3), MathF.Round(image.color.A, 3)));
        // Scale is a quarter of the way from 0 to 2. The switch doesn't blend: it keeps false
        // until its key at half a second.
        Assert.Equal((.5f, new Vector2(10, 20), false), (MathF.Round(title.Transform.LocalScale.X, 3), title.Rect.AnchoredPosition, hint.ActiveSelf));
        host.Run(30);
        Assert.True(hint.ActiveSelf);
        // Frame 76 is at 1.25 seconds, which the loop brings back to .25, before the hint is
        // switched on.
        host.Run(30);
        Assert.False(hint.ActiveSelf);
    }
}
