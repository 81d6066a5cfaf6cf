namespace Platform;

/// <summary>
/// A change over time, or a sequence of such changes. It runs by itself on game time, after all updates,
/// eases out quadratically unless told otherwise, and ends silently with the object that it belongs to.
/// </summary>
public sealed class Tween
{
    private readonly Func<Action<float>>? begin;
    private Ease ease = Platform.Ease.OutQuad;
    private readonly float length;
    private float delay, overshoot = 1.70158f;
    private int loops = 1;
    private bool yoyo, begun;
    private Action? done;
    private Action<float>? apply;
    private double elapsed;

    /// <param name="begin">Reads the state at the start and gives the function that sets it for a progress from 0 to 1.</param>
    internal Tween(float seconds, Func<Action<float>>? begin)
    {
        length = Math.Max(0, seconds);
        this.begin = begin;
        BornIn = Clock.Frame;
        Tweens.Add(this);
    }

    /// <summary>Changes a number.</summary>
    public static Tween To(Action<float> set, float from, float to, float seconds) => new(seconds, () => part => set(from + (to - from) * part));

    /// <summary>An empty sequence: add to it with <see cref="Append"/> and <see cref="Wait"/>.</summary>
    public static Tween Sequence() => new(0, null) { Steps = new TweenSteps() };

    /// <summary>All running tweens of an object.</summary>
    public static TweenSet Of(LiveObject o) => new(o);
    public static TweenSet Of(Transform t) => new(t.Owner);

    /// <summary>It reached its end or was killed.</summary>
    public bool Done { get; private set; }

    public bool Paused { get; private set; }

    /// <summary>What it belongs to.</summary>
    internal LiveObject? Bound { get; private set; }

    /// <summary>The frame in which it was made; its time begins with the next one.</summary>
    private int BornIn { get; }

    private TweenSteps? Steps { get; init; }

    /// <summary>It belongs to a sequence and no longer runs by itself.</summary>
    internal bool IsPart { get; private set; }

    private float Length => Steps?.Length ?? length;
    internal double FullLength => loops < 0 ? double.PositiveInfinity : delay + (double)Length * loops;

    public Tween Ease(Ease curve, float overshoot = 1.70158f)
    {
        (ease, this.overshoot) = (curve, overshoot);
        return this;
    }

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Repeats, for ever with -1; with <paramref name="yoyo"/> every second time backwards.</summary>
    public Tween Loop(int times = -1, bool yoyo = false)
    {
        (loops, this.yoyo) = (times < 0 ? -1 : Math.Max(1, times), yoyo);
        return this;
    }

    /// <summary>Called at the end, also when killed with completion; not after each loop.</summary>
    public Tween OnDone(Action action)
    {
        done += action;
        return this;
    }

    public Tween Bind(LiveObject o)
    {
        Bound = o;
        return this;
    }

    /// <summary>Begins where the sequence ends so far.</summary>
    public Tween Append(Tween next)
    {
        Parts.Add(next);
        next.IsPart = true;
        Bound ??= next.Bound;
        return this;
    }

    /// <summary>Moves the end of the sequence; back with a negative time, so that the next part overlaps.</summary>
    public Tween Wait(float seconds)
    {
        Parts.Wait(seconds);
        return this;
    }

    public void Pause() => Paused = true;
    public void Resume() => Paused = false;

    /// <summary>Ends it where it is, or in its final state; an endless one then stands as at the end of a round.</summary>
    public void Kill(bool complete = false)
    {
        if (Done) return;
        if (complete) Show(loops < 0 ? delay + Length : FullLength);
        Done = true;
        if (complete && loops > 0) TellDone();
    }

    internal void Advance(float seconds)
    {
        if (BornIn != Clock.Frame) elapsed += seconds;
        var ended = elapsed + Clock.Rounding >= FullLength;
        Show(ended ? FullLength : elapsed);
        if (!ended) return;
        Done = true;
        TellDone();
    }

    /// <summary>Sets the state that belongs to a time since the start.</summary>
    internal void Show(double time)
    {
        if (!IsOwnerAlive || time < delay && !begun) return;
        begun = true;
        time = Math.Clamp(time - delay, 0, FullLength - delay);
        var round = Length > 0 ? (int)(time / Length) : loops - 1;
        // the end belongs to the last round, not to one after it
        if (loops > 0) round = Math.Min(round, loops - 1);
        var inRound = (float)(time - round * (double)Length);
        ShowRound(yoyo && round % 2 == 1 ? Length - inRound : inRound);
    }

    internal void TellDone() => done?.Invoke();

    internal bool IsOwnerAlive => Bound == null || Bound.Alive();

    private TweenSteps Parts => Steps ?? throw new InvalidOperationException("Only a sequence has parts.");

    private void ShowRound(float time)
    {
        if (Steps != null)
        {
            Steps.Seek(time);
            return;
        }
        apply ??= begin!();
        apply(TweenCurve.At(ease, Length > 0 ? time / Length : 1, overshoot));
    }
}
