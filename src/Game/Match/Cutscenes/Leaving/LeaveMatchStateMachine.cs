namespace HV;

/// <summary>Off the pitch after every later period, unless there is a champion: all of them, then one from near.</summary>
internal sealed class LeaveMatchStateMachine : LeavePitch
{
    private const float WideSeconds = 5, NearSeconds = 4;

    private bool near;

    public LeaveMatchStateMachine(TimelinePlayerControler ctr) : base(ctr)
    {
        walk2.OnEnterAction = _ => ShowAll();
        walk2.LeadsTo(Over, BothShotsAreOver);
    }

    protected override Vector2 ShareLeft => new(.45f, .6f);

    private void ShowAll()
    {
        near = false;
        Officials.HideLinesman();
        ShootFromAhead("leave_match");
    }

    private bool BothShotsAreOver()
    {
        if (near) return Lasted(NearSeconds);
        near = Lasted(WideSeconds);
        if (near) ShootFromNear("leave_match2", new(1.5f, -.6f), new(-.25f, -2));
        return false;
    }
}
