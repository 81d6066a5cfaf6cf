namespace HV;

/// <summary>What both ways onto the pitch share: a walk, and at the end a wait on the kick-off places, seen from above.</summary>
internal abstract class MarchIn : Sequence
{
    protected const float WalkSeconds = 3.5f, WaitSeconds = 5;

    /// <summary>A timer beyond the length of every step.</summary>
    protected const float Overdue = 10;

    private const float FileX = .586f, FirstZ = -40, RefereeZ = -38.5f, Spacing = 1.5f;

    private readonly TransformState toOrgPos;

    protected MarchIn(TimelinePlayerControler ctr, string id, string afterWalk) : base(ctr, id)
    {
        Walk = Add(new WalkState("walk", ctr, afterWalk));
        Walk.LeadsTo(afterWalk, () => Lasted(WalkSeconds));
        toOrgPos = Add(new TransformState(ctr, "toOrgPos", "wait") { OnEnterAction = _ => Shoot("startMatchTopView") });
        Add(new WaitState(ctr, "wait")).LeadsTo(Over, () => Lasted(WaitSeconds));
    }

    protected WalkState Walk { get; }

    /// <summary>Towards which end his team lines up: -1 at home, 1 away, 0 for the referee.</summary>
    protected int Side => Owner.InGamePlayer is { } player ? 2 * player.aiMatchTeamId - 1 : 0;

    /// <summary>His place in the two files that wait in the tunnel.</summary>
    protected Vector3 StartPos => new(Side * FileX, 0, Owner.isOfficials ? RefereeZ : FirstZ - Spacing * Owner.orderInTeam);

    /// <summary>He ends where the match has put him.</summary>
    protected void KeepKickOffPlace() => toOrgPos.SetTransform(Owner.Place, Owner.Transform.Rotation);

    protected void Shoot(string move)
    {
        if (IsLeader) Cameras.PlayCameraAnimation(move);
    }

    protected override void Skip() => timer = Overdue;
}
