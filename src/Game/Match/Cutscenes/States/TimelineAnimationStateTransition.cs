namespace HV;

/// <summary>Fires when the clip has come so far: 1 is the end of its first round, 2 that of its second.</summary>
internal sealed class TimelineAnimationStateTransition(string to, float normalizedTime, Func<bool>? condition = null)
    : HFSMTransition<TimelinePlayerControler, string>(to)
{
    // an animator that is off still tells of its last clip
    public override bool ShouldTransition(HFSM<TimelinePlayerControler, string> fms) =>
        fms.Owner.anim.Enabled && !fms.Owner.anim.InTransition() && fms.Owner.AnimatorStateInfo.Normalized >= normalizedTime
        && (condition?.Invoke() ?? true);
}
