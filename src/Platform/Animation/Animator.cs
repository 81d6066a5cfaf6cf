namespace Platform;

/// <summary>
/// Plays clips on its object; a state is the clip of that name. Switched off, it writes nothing.
/// An object with OnAnimatorMove moves itself by what the clip goes.
/// </summary>
public sealed partial class Animator : Component
{
    private readonly List<AnimationClip> playing = [];
    private readonly List<ClipEvent> passed = [];
    private Skeleton skeleton = null!;
    private Pose pose = null!, other = null!, still = null!;
    private Playback? current, next;
    private float faded, fadeTime;
    private bool mirror, fromStill;

    /// <summary>The object moves as the clip does.</summary>
    public bool rootMotion { get; set; } = true;

    /// <summary>The first one plays by itself.</summary>
    public AnimationClip[] clips { get; set; } = [];

    /// <summary>How fast clips play; fades keep their seconds. Switching the animator off puts it back to 1.</summary>
    public float speed { get; set; } = 1;

    /// <summary>Sets the speed at which the feet of the clip that plays or fades in keep pace with a body that others move.</summary>
    public void KeepPace(float metresPerSecond)
    {
        var own = ((next ?? current)?.Clip.Pace ?? 0) * Transform.LocalScale.Z;
        speed = own > 0 ? metresPerSecond / own : 1;
    }

    /// <param name="normalized">Where to begin, as a part of the clip.</param>
    public void Play(string state, float normalized = 0)
    {
        if (Find(state) is not { } clip) return;
        current = new Playback(skeleton.Bind(clip), normalized * clip.Length);
        next = null;
    }

    /// <summary>Goes over to a state within a part of that state's length.</summary>
    public void CrossFade(string state, float partOfTarget, float offset = 0)
    {
        if (Find(state) is { } clip) Fade(clip, partOfTarget * clip.Length, offset * clip.Length);
    }

    public void CrossFadeSeconds(string state, float seconds, float offsetSeconds = 0)
    {
        if (Find(state) is { } clip) Fade(clip, seconds, offsetSeconds);
    }

    /// <summary>During a fade still the old state.</summary>
    public StateInfo Current()
    {
        if ((current ?? next) is { } shown) return shown.Info;
        return clips.Length > 0 ? new StateInfo(clips[0].Name, 0, clips[0].Length, clips[0].Loop) : default;
    }

    public bool InTransition() => next != null;

    /// <summary>The clips that are seen now: two during a fade.</summary>
    public IReadOnlyList<AnimationClip> Playing()
    {
        playing.Clear();
        if (current != null) playing.Add(current.Clip);
        if (next != null) playing.Add(next.Clip);
        return playing;
    }

    /// <summary>"mirror" swaps left and right in the clips that begin from now on.</summary>
    public void SetBool(string name, bool value)
    {
        if (name == "mirror") mirror = value;
        else Log.Warn($"{Owner.Path}: the animator has no switch \"{name}\".");
    }

    /// <summary>The object of a bone of the human body by its number from 0 to 54; null when the model lacks it.</summary>
    public SceneObject? Bone(int humanoidId) =>
        skeleton.Find(Humanoid.Name(humanoidId)) is >= 0 and var bone ? skeleton[bone].Owner : null;

    protected internal override void OnCopied(Component source) => Skeleton.Copy(source.Owner, Owner);

    protected internal override void Awake()
    {
        skeleton = Skeleton.Of(Owner);
        (pose, other, still) = (new Pose(skeleton.Count), new Pose(skeleton.Count), new Pose(skeleton.Count));
    }

    protected internal override void OnEnable()
    {
        // others may have posed the model since
        current = next = null;
        Animators.Add(this);
    }

    protected internal override void OnDisable()
    {
        speed = 1;
        Animators.Remove(this);
    }

    internal void Step(float seconds)
    {
        if (current == null && next == null && clips.Length > 0) Play(clips[0].Name);
        if ((next ?? current) is not { } aim) return;
        passed.Clear();
        var step = next == null ? Go(aim, seconds, pose) : GoOver(next, seconds);
        aim.SetValues();
        if (aim.MovesBody)
        {
            skeleton.Write(pose);
            if (rootMotion) Move(step);
            TellIk();
        }
        foreach (var e in passed) Tell(e.Method);
    }

    private RootStep Go(Playback playback, float seconds, Pose into)
    {
        var step = playback.Advance(seconds * speed, mirror, passed);
        playback.Read(into);
        return step;
    }

    private RootStep GoOver(Playback to, float seconds)
    {
        var part = MathF.Min(1, faded / fadeTime);
        faded += seconds;
        var from = RootStep.None;
        if (fromStill) pose.Take(still);
        else from = Go(current!, seconds, pose);
        var step = Go(to, seconds, other);
        pose.Approach(other, part);
        if (part >= 1) (current, next) = (to, null);
        return RootStep.Lerp(from, step, part);
    }

    private void Move(RootStep step)
    {
        var way = Vector3.Transform(step.Way * Transform.LocalScale, Transform.Rotation);
        var handled = false;
        for (var i = 0; i < Owner.Components.Count; i++)
        {
            var c = Owner.Components[i];
            if (!c.IsOn || (c.Type.Callbacks & Callback.OnAnimatorMove) == 0) continue;
            c.OnAnimatorMove(way, step.Turn);
            handled = true;
        }
        if (handled) return;
        Transform.Position += way;
        Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * step.Turn);
    }

    private void Tell(string method)
    {
        foreach (var c in Owner.Components.ToArray())
            if (c.IsOn && c.GetType().GetMethod(method, []) is { } call) Faults.Guard(c, method, () => call.Invoke(c, null));
    }

    private AnimationClip? Find(string state)
    {
        foreach (var clip in clips)
            if (clip.Name == state) return clip;
        Log.Warn($"{Owner.Path}: the animator has no clip \"{state}\".");
        return null;
    }

    private void Fade(AnimationClip clip, float seconds, float start)
    {
        var to = new Playback(skeleton.Bind(clip), start);
        if (seconds <= 0)
        {
            (current, next) = (to, null);
            return;
        }
        // a fade that is cut short goes on from the pose that it reached, and the first one from where others left the model
        fromStill = next != null || current == null;
        if (fromStill) skeleton.Read(still);
        (current, next) = (next ?? current, to);
        (faded, fadeTime) = (0, seconds);
    }
}
