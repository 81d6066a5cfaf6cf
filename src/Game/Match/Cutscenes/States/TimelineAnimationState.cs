namespace HV;

/// <summary>Plays one clip.</summary>
internal sealed class TimelineAnimationState : CutsceneState
{
    private readonly string animation;
    private float blend, normalizedTimeOffset;
    private bool applyRootMotion, freezeXZOffset, isTransitioningFromAI;
    private MotionTransitionHelper? transitionHelper;

    /// <param name="TransitioningFromAI">Blends from the pose that the match left, not from another clip.</param>
    public TimelineAnimationState(string name, TimelinePlayerControler owner, string playAnimation, float blendTime, bool applyRootMotion = true,
        bool freezeXZOffset = false, bool TransitioningFromAI = false) : base(owner, name)
    {
        animation = playAnimation;
        isTransitioningFromAI = TransitioningFromAI;
        SetAnimationInfo(blendTime, applyRootMotion, freezeXZOffset);
    }

    public void SetAnimationInfo(float blend, bool applyRootMotion, bool freezeXZOffset)
    {
        this.blend = blend;
        this.applyRootMotion = applyRootMotion;
        this.freezeXZOffset = freezeXZOffset;
    }

    public void SetTransitioningFromAIFlag(bool flag) => isTransitioningFromAI = flag;

    /// <summary>The part of the clip at which the next entry, and only that, begins.</summary>
    public void SetNormalizedTimeOffset(float tm) => normalizedTimeOffset = tm;

    /// <summary>Leaves for a sibling when the clip has been played so often.</summary>
    public TimelineAnimationState Then(string next, float rounds = 1, Func<bool>? condition = null)
    {
        AddTransition(new TimelineAnimationStateTransition(next, rounds, condition));
        return this;
    }

    public override void OnEnter(CutsceneFsm fsm)
    {
        base.OnEnter(fsm);
        Owner.anim.rootMotion = applyRootMotion;
        if (isTransitioningFromAI) (transitionHelper ??= new(blend, Owner)).Start(animation, normalizedTimeOffset);
        else Owner.Play(animation, blend, normalizedTimeOffset);
        Owner.freezeXZOffset = freezeXZOffset;
        normalizedTimeOffset = 0;
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        // once it is left, its blend would take the animator from the clip that followed
        if (isTransitioningFromAI && fsm.CurrentState == this) transitionHelper?.Update();
    }

    public override void OnLeave(CutsceneFsm fsm, bool isShutdown)
    {
        base.OnLeave(fsm, isShutdown);
        Owner.freezeXZOffset = false;
    }
}
