/*
 * Ends the walk six seconds after the cut, which shows the man in the light from near with up to
 * three team mates placed around him.
 */
namespace HV;

/// <summary>Off the pitch at half time.</summary>
internal sealed class LeaveMatchStateHalfMachine : LeavePitch
{
    private const float SecondWalkSeconds = 6;

    public LeaveMatchStateHalfMachine(TimelinePlayerControler ctr) : base(ctr)
    {
        walk2.OnEnterAction = _ => ShootFromNear("half_leave", new(1.25f, -.5f), new(-1.5f, -1.1f), new(-3.1f, -.2f));
        walk2.LeadsTo(Over, () => Lasted(SecondWalkSeconds));
    }

    protected override Vector2 ShareLeft => new(.3f, .8f);
}
