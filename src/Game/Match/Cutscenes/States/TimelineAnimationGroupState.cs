/*
 * Each clip is a child that leads to the Over child after loopTimes rounds; entering Over shuts
 * the inner machine down, and OnUpdate then moves the parent to NextState.
 */
namespace HV;

/// <summary>Plays one clip of several, drawn anew at each entry, and then moves its parent on.</summary>
internal class TimelineAnimationGroupState : CutsceneState
{
    public TimelineAnimationGroupState(string name, TimelinePlayerControler owner, string nextState, IReadOnlyList<string> anims,
        float loopTimes = 1, bool TransitioningFromAI = false, float blend = UsualBlend) : base(owner, name)
    {
        NextState = nextState;
        statesNames = anims;
        Add(Over, Shutdown);
        foreach (var clip in anims) AddClip(clip, blend).Then(Over, loopTimes).SetTransitioningFromAIFlag(TransitioningFromAI);
    }

    /// <summary>
    /// Read only when the group ends, so LevalWalkState can set it anew before each start.
    /// </summary>
    public string NextState { get; set; }

    protected IReadOnlyList<string> statesNames { get; }

    public override void OnEnter(CutsceneFsm fsm)
    {
        StartState = Choose();
        base.OnEnter(fsm);
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        // Checked after the base update, so a clip that ends in this frame moves the parent on in
        // the same frame.
        if (Step is null or Over) ChangeState(fsm, NextState);
    }

    protected virtual string? Choose() => statesNames.Count > 0 ? Luck.Pick(statesNames) : null;
}
