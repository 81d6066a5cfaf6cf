namespace HV;

/// <summary>Plays one clip of a list after the other until it is left.</summary>
internal sealed class LoopWithinGroup : CutsceneState
{
    /// <param name="fromMatchPose">The very first clip blends from the pose that the match left.</param>
    public LoopWithinGroup(TimelinePlayerControler owner, string name, IReadOnlyList<string> clips, bool fromMatchPose = false) : base(owner, name)
    {
        Add(new TimelineAnimationGroupState("win", owner, "win2", clips, TransitioningFromAI: fromMatchPose));
        Add(new TimelineAnimationGroupState("win2", owner, "win2", clips));
        StartState = "win";
    }
}
