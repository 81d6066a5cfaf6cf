namespace HV;

/// <summary>The scorer sprints to a point, round whoever stands in his way.</summary>
internal sealed class CelebrationRunState : CutsceneState
{
    /// <summary>He sees a man so many metres ahead and passes him at this distance.</summary>
    private const float Foresight = 5, Berth = 1.3f;

    private readonly string NextState;
    private Vector3 endPos;
    private Quaternion endRotation;
    private float speed;

    public CelebrationRunState(string name, TimelinePlayerControler owner, string nextState, string clip) : base(owner, name)
    {
        NextState = nextState;
        AddClip(clip).SetTransitioningFromAIFlag(true);
        StartState = clip;
    }

    public void SetPath(Vector3 end, Quaternion endRotation, float speed)
    {
        endPos = end;
        this.endRotation = endRotation;
        this.speed = speed;
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        if (fsm.CurrentState != this) return;
        var aim = RoundOthers();
        var arrived = Owner.MoveToTarget(aim ?? endPos, endRotation, speed, elapseSeconds);
        // where another man stands already, he stops beside him
        if (aim == null ? arrived : Vector3.Distance(Owner.Place, endPos) < Berth) ChangeState(fsm, NextState);
    }

    /// <summary>A point on the course past the next man on the way; none when the way is free.</summary>
    private Vector3? RoundOthers()
    {
        var way = Ground.Towards(Owner.Place, endPos);
        var right = way.Turned(90);
        var left = Vector3.Distance(Owner.Place, endPos);
        Vector3? aim = null;
        foreach (var other in Director.PlayerCtrs)
        {
            if (other == Owner || !other.Owner.Active) continue;
            var offset = other.Place - Owner.Place;
            var (ahead, beside) = (Vector3.Dot(offset, way), Vector3.Dot(offset, right));
            if (ahead <= 0 || ahead > MathF.Min(Foresight, left + Berth) || MathF.Abs(beside) >= Berth) continue;
            var past = way * MathF.Max(ahead, Berth) + right * (beside - (beside > 0 ? Berth : -Berth));
            // far off, or he would stop there and trot beside a man who walks the same way
            aim = Owner.Place + Vector3.Normalize(past) * Foresight;
            left = ahead - Berth;
        }
        return aim;
    }
}
