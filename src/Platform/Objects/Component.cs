namespace Platform;

/// <summary>A part of a scene object that the loop calls. Override only the callbacks that are needed.</summary>
public abstract class Component : LiveObject
{
    private bool enabled = true;
    private bool awake;

    public SceneObject Owner { get; internal set; } = null!;
    public Transform Transform => Owner.Transform;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Refresh();
        }
    }

    /// <summary>Switched on, on an active object, and awake.</summary>
    public bool IsOn { get; private set; }

    internal bool Started { get; set; }

    /// <summary>Ends with this frame.</summary>
    internal bool Dying { get; private set; }

    /// <summary>A routine was started here since the last time all were stopped.</summary>
    internal bool HasRoutines { get; set; }

    /// <summary>Counts the times of enabling, so that an old place in the loop's lists is recognised.</summary>
    internal int Term { get; private set; }

    internal ComponentType Type => field ??= ComponentType.Of(GetType());

    public T? Get<T>() where T : class => Owner.Get<T>();

    /// <summary>Starts a routine; its first step runs at once. It ends with the object's activity.</summary>
    public Routine Run(IEnumerator steps) => Routines.Start(this, steps);

    /// <summary>Removes this component at the end of the frame.</summary>
    public void Destroy()
    {
        if (Dying) return;
        Dying = true;
        Loop.Bury(this);
    }

    public void StopRoutines() => Routines.StopAll(this);

    /// <summary>Calls the action after <paramref name="first"/> seconds and then again and again.</summary>
    public Routine Repeat(Action action, float first, float every, bool real = false) => Run(Repeating(action, first, every, real));

    protected internal virtual void Awake() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void Start() { }
    protected internal virtual void FixedUpdate() { }
    protected internal virtual void Update() { }
    protected internal virtual void LateUpdate() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnQuit() { }
    protected internal virtual void OnVisible() { }
    protected internal virtual void OnInvisible() { }
    protected internal virtual void OnPostRender() { }
    protected internal virtual void OnRenderImage(RenderTexture source, RenderTexture target) { }
    protected internal virtual void OnAnimatorMove(Vector3 step, Quaternion turn) { }
    protected internal virtual void OnAnimatorIk(int layer) { }
    protected internal virtual void OnRectChanged() { }
    protected internal virtual void OnParentChanging() { }
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnCanvasChanged() { }

    /// <summary>Takes the other's switch without any callback.</summary>
    internal void TakeSwitch(Component from) => enabled = from.enabled;

    /// <summary>This is a copy whose fields are filled; takes over what needs more than that.</summary>
    protected internal virtual void OnCopied(Component source) { }

    internal void WakeUp()
    {
        if (awake || Dead) return;
        awake = true;
        if (!Call(Callback.Awake)) enabled = false;
    }

    /// <summary>Brings <see cref="IsOn"/> in line with the switches, calling the matching callback.</summary>
    internal void Refresh()
    {
        var objectActive = Owner.Active;
        if (!objectActive && HasRoutines) Routines.StopAll(this);
        var should = !Dead && awake && enabled && objectActive;
        if (should == IsOn) return;
        IsOn = should;
        if (should)
        {
            Term++;
            Loop.Join(this);
            Call(Callback.OnEnable);
        }
        else
        {
            Call(Callback.OnDisable);
        }
    }

    internal void Kill()
    {
        if (Dead) return;
        if (awake) Call(Callback.OnDestroy);
        Routines.StopAll(this);
        Dead = true;
        IsOn = false;
    }

    /// <summary>Runs a callback if this class has it; false when it threw.</summary>
    internal bool Call(Callback callback)
    {
        if ((Type.Callbacks & callback) == 0) return true;
        try
        {
            switch (callback)
            {
                case Callback.Awake: Awake(); break;
                case Callback.OnEnable: OnEnable(); break;
                case Callback.Start: Start(); break;
                case Callback.OnDisable: OnDisable(); break;
                case Callback.OnDestroy: OnDestroy(); break;
                default: throw new ArgumentOutOfRangeException(nameof(callback), callback, null);
            }
            return true;
        }
        catch (Exception e)
        {
            Faults.Report(this, callback.ToString(), e);
            return false;
        }
    }

    private IEnumerator Repeating(Action action, float first, float every, bool real)
    {
        object wait = real ? new WaitReal(every) : new WaitSeconds(every);
        if (first > 0) yield return real ? new WaitReal(first) : new WaitSeconds(first);
        while (true)
        {
            // a save that fails once must be tried again
            Faults.Guard(this, "repeated action", action);
            yield return wait;
        }
    }
}
