namespace HV;

/// <summary>What the finger on the pitch does at a set piece. Each state is known by its type.</summary>
internal abstract class SlideState : FsmState<SlideInput, Type>
{
    protected SlideState() => Id = GetType();

    protected SlideInput Input { get; private set; } = null!;

    public sealed override void OnInit(Fsm<SlideInput, Type> fsm) => Input = fsm.Owner;

    public sealed override void OnUpdate(Fsm<SlideInput, Type> fsm, float elapseSeconds, float realElapseSeconds)
    {
        var next = Follow();
        if (next != Id) ChangeState(fsm, next);
    }

    /// <summary>Follows the finger for one frame and answers the state of the next.</summary>
    protected abstract Type Follow();
}
