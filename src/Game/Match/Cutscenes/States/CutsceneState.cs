global using CutsceneFsm = Common.Fsm<HV.TimelinePlayerControler, string>;

namespace HV;

/// <summary>A step of a cutscene for one man; it may hold smaller steps.</summary>
internal class CutsceneState(TimelinePlayerControler owner, string id) : HFSM<TimelinePlayerControler, string>(id, owner, id)
{
    /// <summary>The child whose entry ends a composite.</summary>
    protected const string Over = "shutdown";

    /// <summary>Seconds in which one clip usually fades into the next.</summary>
    protected const float UsualBlend = .2f;

    protected TimelineMgr Director => Owner.Director;
    protected CutsceneCameras Cameras => Director.cameras;
    protected Rng Luck => Director.Luck;

    /// <summary>The id of the child that runs.</summary>
    protected string? Step => CurrentState?.Id;

    public void LeadsTo(string next, Func<bool> when) => AddTransition(new(next, _ => when()));

    protected T Add<T>(T state) where T : CutsceneState
    {
        AddState(state);
        return state;
    }

    protected CutsceneState Add(string id, Action onEnter) => Add(new CutsceneState(Owner, id) { OnEnterAction = _ => onEnter() });

    /// <summary>A child that plays the clip of its name.</summary>
    protected TimelineAnimationState AddClip(string clip, float blend = UsualBlend, bool freeze = false) =>
        Add(new TimelineAnimationState(clip, Owner, clip, blend, freezeXZOffset: freeze));

    /// <summary>Stops this machine and those inside it without leaving any state, so that all can be started again.</summary>
    protected void Drop()
    {
        (CurrentState as CutsceneState)?.Drop();
        CurrentState = null;
    }
}
