namespace HV;

/// <summary>Walks off towards the tunnel in changing ways, perhaps after a moment of joy, grief or rest.</summary>
internal sealed class LevalWalkState : CutsceneState
{
    private const string HandsOnHips = "walk_leave_handonhip", Calm = "walk_leave_normal", Wave = "walk_leave_risehand", Tired = "walk_leave_tired";
    private const float SlowestSpeed = .8f, FastestSpeed = 1.3f, LatestStart = .35f;

    /// <summary>The beaten go no faster than this, and winners no slower.</summary>
    private const float MiddleSpeed = 1.05f;

    /// <summary>Between the benches the way to the tunnel is so many metres wide to either side, from this z on.</summary>
    private const float LaneHalfWidth = 3.2f, LaneZ = -38;

    private static readonly string[] Happy = [Wave, "walk_leave_clap", "walk_leave_joy", Calm];
    private static readonly string[] Beaten = [Tired, "walk_leave_beaten", "lose_match_walk2", HandsOnHips];
    private static readonly string[] Even = [Calm, "walk_leave_talk", HandsOnHips, "walk_leave_shirt", Tired];
    private static readonly string[] Official = [Calm, HandsOnHips];
    private static readonly string[] Walks = [.. Happy.Union(Beaten).Union(Even)];

    private readonly TimelineAnimationState[] walks;
    private readonly TimelineAnimationGroupState joy, sad, idle;

    /// <summary>How he and those beside him walk.</summary>
    private readonly HashSet<string> seen = [];
    private string[] suited = [];
    private float speed = 1;

    /// <summary>The walk that blends from the match's pose, which it can't do mirrored.</summary>
    private TimelineAnimationState? fromMatch;

    public LevalWalkState(string name, TimelinePlayerControler owner) : base(owner, name)
    {
        walks = Array.ConvertAll(Walks, clip => AddClip(clip));
        foreach (var walk in walks)
        {
            walk.OnEnterAction = _ => Owner.anim.SetBool("mirror", walk != fromMatch && Luck.Range(0, 2) == 1);
            walk.OnExitAction = _ => Leave(walk);
        }
        joy = Add(new LeaveCelebration("LeaveCelebration", owner, Tired));
        sad = Add(new TimelineAnimationGroupState("sad", owner, Tired, ["sad_handonhip", "sad_handonhead"], TransitioningFromAI: true));
        idle = Add(new Breather("idle", owner, Tired));
    }

    /// <summary>The point to walk at from a place: past boards and benches, and on through the doorway.</summary>
    public static Vector3 WayOut(Vector3 from)
    {
        var inLane = MathF.Abs(from.X) <= LaneHalfWidth + .5f;
        if (inLane && from.Z < LaneZ + 1) return new(from.X / 2, 0, from.Z + Ground.Tunnel.Z - LaneZ);
        var crossing = float.Lerp(0, from.X, (LaneZ - Ground.Tunnel.Z) / MathF.Max(from.Z - Ground.Tunnel.Z, 1));
        return new(Math.Clamp(crossing, -LaneHalfWidth, LaneHalfWidth), 0, LaneZ);
    }

    /// <summary>The nearest place from which the way out is free.</summary>
    public static Vector3 ClearOfBenches(Vector3 place) =>
        place.Z < LaneZ ? place with { X = Math.Clamp(place.X, -LaneHalfWidth, LaneHalfWidth) } : place;

    /// <param name="isWin">Null when he has neither won nor lost.</param>
    /// <param name="celebration">He may show his feelings first.</param>
    /// <param name="skipIdle">He never rests first.</param>
    public void Init(bool? isWin, bool celebration, bool skipIdle, bool TransitionFromAI)
    {
        speed = Luck.Range(isWin == true ? MiddleSpeed : SlowestSpeed, isWin == false ? MiddleSpeed : FastestSpeed);
        suited = Suited(isWin);
        seen.Clear();
        Link();
        var first = (TimelineAnimationState)GetState(Luck.Pick(suited))!;
        var prelude = Prelude(isWin == true, celebration, skipIdle);
        prelude?.NextState = first.Id;
        fromMatch = TransitionFromAI && prelude == null ? first : null;
        first.SetTransitioningFromAIFlag(fromMatch != null);
        StartState = prelude?.Id ?? first.Id;
    }

    /// <summary>Beside another man he walks as fast as he, but not in the same way.</summary>
    public void KeepPaceWith(LevalWalkState other)
    {
        speed = other.speed;
        other.seen.Add(other.Step!);
        if (!other.seen.Add(Step!) && suited.FirstOrDefault(other.seen.Add) is { } way) ChangeState(way);
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        if (fsm.CurrentState == this && CurrentState is TimelineAnimationState)
            Owner.MoveToTarget(WayOut(Owner.Place), Quaternion.Identity, speed, elapseSeconds);
    }

    private TimelineAnimationGroupState? Prelude(bool isWin, bool celebration, bool skipIdle)
    {
        if (celebration && isWin && Luck.Range(0, 5) > 1) return joy;
        if (celebration && !isWin && Luck.Range(0, 3) == 0) return sad;
        return skipIdle || Luck.Range(0, 4) == 0 ? null : idle;
    }

    /// <summary>Winners and losers can be told apart from afar.</summary>
    private string[] Suited(bool? isWin) => isWin switch
    {
        true => Happy,
        false => Beaten,
        null => Owner.isOfficials ? Official : Even,
    };

    /// <summary>After two or three rounds a walk may change into another.</summary>
    private void Link()
    {
        foreach (var walk in walks)
        {
            walk.ClearTransition();
            walk.SetNormalizedTimeOffset(Luck.Range(0, LatestStart));
            foreach (var next in suited.Where(next => next != walk.Id))
                walk.Then(next, Luck.Range(2, 4), () => Luck.Range(0, next == Wave ? 6 : 4) == 1);
        }
    }

    private void Leave(TimelineAnimationState walk)
    {
        walk.SetTransitioningFromAIFlag(false);
        fromMatch = null;
        Owner.anim.SetBool("mirror", false);
    }
}
