using Schema;

namespace HV;

/// <summary>Takes a player's or the referee's model over from the match while a cutscene runs, and hands it back as it was.</summary>
public sealed class TimelinePlayerControler : Component
{
    private Sequence[] sequences = [];
    private IMatch aiMatach = null!;
    private List<(Vector3 Position, Quaternion Rotation)> aiPlayerBone = [];
    private Sequence? fsm;

    /// <summary>The clip that was asked for last, and the part of it to begin at.</summary>
    private (string Clip, float Offset) asked;

    /// <summary>He was put elsewhere in this frame, so the picture has cut.</summary>
    private bool placed;

    public Animator anim => field ??= Get<Animator>()!;

    /// <summary>As it was when this frame began.</summary>
    public StateInfo AnimatorStateInfo { get; private set; }

    /// <summary>Whom the model shows; null for the referee.</summary>
    public InGamePlayer? InGamePlayer { get; set; }

    public int orderInTeam { get; private set; }
    public bool isOfficials => InGamePlayer == null;
    public bool IsRunning => fsm is { IsRunning: true };

    /// <summary>Clips move him only up and down.</summary>
    public bool freezeXZOffset { get; set; }

    /// <summary>Sent off, or taken off injured.</summary>
    public bool IsOff => InGamePlayer is { } player && aiMatach.IsOff(player);

    internal TimelineMgr Director { get; private set; } = null!;
    internal Vector3 Place => Transform.Position;
    internal PlayerBoneHolder Bones => field ??= Get<PlayerBoneHolder>()!;

    /// <summary>At the height of his hips when he stands, and steady whatever he does.</summary>
    internal Transform Middle => field ??= Owner.Find("Bip01")!.Transform;

    internal Transform Spine => Bones.body[(int)PlayerBoneHolder.BoneName.middle];

    /// <summary>The step of his sequence; null between cutscenes.</summary>
    internal string? Step => fsm?.CurrentState?.Id;

    private Steering Steering => field ??= new Steering(Transform);
    private BoneBlend Blend => field ??= new BoneBlend(this);

    public void init(InGamePlayer? p, int orderInTeam, IMatch aiMatch)
    {
        InGamePlayer = p;
        this.orderInTeam = orderInTeam;
        aiMatach = aiMatch;
    }

    /// <summary>He plays one sequence at a time; a further one is passed over.</summary>
    public void OnTimelineStart(TimelineType type, object? extraData)
    {
        if (IsRunning) return;
        Owner.SetActive(true);
        aiPlayerBone = Bones.CloneBoneTransform(reviseRotationY: false);
        StandRootUpright();
        switch (type)
        {
            case TimelineType.March_In: Use<StartMatchStateMachine>().Start(); break;
            case TimelineType.March_In_Half: Use<HalfMarchInStateMachine>().Start(); break;
            case TimelineType.NormalCelebration: Use<CelebrationStateMachine>().Start(); break;
            case TimelineType.Foul: Use<FoulStateMachine>().Start((Booking)extraData!); break;
            case TimelineType.Match_Leave_Half: Use<LeaveMatchStateHalfMachine>().Start(isWin: null); break;
            case TimelineType.Match_Leave: Leave((MatchVerdict)extraData!); break;
            case TimelineType.Substitution: Use<SubstitutionStateMachine>().Start(extraData as IReadOnlyList<Change> ?? []); break;
            case TimelineType.Injured: Use<InjuredStateMachine>().Start((TimelinePlayerControler)extraData!); break;
        }
        EndFadeAtCut();
    }

    /// <summary>His sequence has ended; the last to say so ends the cutscene.</summary>
    public void OnTimelineOver()
    {
        anim.Enabled = false;
        anim.SetBool("mirror", false);
        Get<Mood>()?.Clear();
        TransitionPlayerBone(aiPlayerBone, 0, ignoreRoot: false);
        Steering.Reset();
        freezeXZOffset = false;
        Director.EndWhenAllAreDone();
    }

    /// <summary>The user skips.</summary>
    public void ShutDown() => fsm?.Shutdown();

    public void KillCurrnetState() => fsm?.Kill();

    /// <param name="bones">As <see cref="PlayerBoneHolder.CloneBoneTransform(bool)"/> took them from this model.</param>
    public void TransitionPlayerBone(IReadOnlyList<(Vector3 Position, Quaternion Rotation)> bones, float blendDuration, bool ignoreRoot) =>
        Blend.Start(bones, blendDuration, ignoreRoot);

    public IEnumerator ResetPlayerBone(IReadOnlyList<(Vector3 Position, Quaternion Rotation)> bones, float blendDuration, Action? action, bool ignoreRoot)
    {
        TransitionPlayerBone(bones, blendDuration, ignoreRoot);
        yield return new WaitSeconds(blendDuration);
        StopBoneTween();
        action?.Invoke();
    }

    public void StopBoneTween() => Blend.Stop();

    public void SetPlayerPosition(Vector3 pos)
    {
        Transform.Position = pos;
        placed = true;
    }

    public void SetPlayerRotation(Quaternion rotation) => Transform.Rotation = rotation;

    public void SetPlayerTransform(Vector3 pos, Quaternion rotation)
    {
        SetPlayerPosition(pos);
        SetPlayerRotation(rotation);
    }

    /// <summary>Steers him for one frame; true when he has arrived.</summary>
    /// <param name="targetRotation">How he is to stand there; the identity for any way.</param>
    public bool MoveToTarget(Vector3 targetPos, Quaternion targetRotation, float speed, float deltaTime)
    {
        anim.KeepPace(speed);
        return Steering.Aim(targetPos, targetRotation, speed, deltaTime);
    }

    internal AnimationClip? Clip(string name) => Array.Find(anim.clips, clip => clip.Name == name);

    /// <param name="blend">Seconds; with an offset a part of the clip, as the offset is.</param>
    internal void Play(string clip, float blend = 0, float offset = 0)
    {
        asked = (clip, offset);
        anim.Enabled = true;
        if (offset > 0) anim.CrossFade(clip, blend, offset: offset);
        else anim.CrossFadeSeconds(clip, blend);
    }

    /// <summary>Out of sight, though his sequence goes on.</summary>
    internal void Vanish()
    {
        anim.Enabled = false;
        SetPlayerPosition(Ground.BelowThePitch);
    }

    internal void MoveRoot(Vector3 deltaPosition, Quaternion deltaRotation)
    {
        Steering.Move(freezeXZOffset ? deltaPosition with { X = 0, Z = 0 } : deltaPosition, deltaRotation, Clock.Delta);
        foreach (var other in Director.PlayerCtrs)
            if (other != this && other.IsRunning) Steering.GiveWay(other.Place, Clock.Delta);
        if (Director.currentMode == TimelineMgr.CameraMode.Timeline) Steering.PassBy(Director.CameraTransform.Position, Clock.Delta);
    }

    protected override void OnAnimatorMove(Vector3 deltaPosition, Quaternion deltaRotation) => MoveRoot(deltaPosition, deltaRotation);

    protected override void Start()
    {
        if (TimelineMgr.Instance is not { } director) return;
        Director = director;
        Director.PlayerCtrs.Add(this);
        // while the match still loads: made for a whole cast at a whistle, they would halt the picture
        sequences =
        [
            new StartMatchStateMachine(this), new HalfMarchInStateMachine(this), new CelebrationStateMachine(this), new FoulStateMachine(this),
            new LeaveMatchStateHalfMachine(this), new LeaveMatchStateMachine(this), new ChampionCelebrationMachine(this),
            new SubstitutionStateMachine(this), new InjuredStateMachine(this),
        ];
    }

    protected override void OnDestroy() => Director?.PlayerCtrs.Remove(this);

    protected override void Update()
    {
        if (fsm is not { IsRunning: true } || Director.HandsOver) return;
        AnimatorStateInfo = anim.Current();
        anim.speed = 1;
        try
        {
            fsm.Update(Clock.Delta, Clock.Delta);
        }
        catch (Exception e)
        {
            // a broken scene must not hold the match
            Faults.Report(this, "cutscene", e);
            Director.Abandon();
        }
        EndFadeAtCut();
    }

    /// <summary>After a cut he is in his new clip from the first picture on.</summary>
    private void EndFadeAtCut()
    {
        if (placed && anim.Enabled && anim.InTransition()) anim.Play(asked.Clip, normalized: asked.Offset);
        placed = false;
    }

    private T Use<T>() where T : Sequence => (T)(fsm = sequences.OfType<T>().Single());

    private void Leave(MatchVerdict verdict)
    {
        bool? isWin = verdict.Winner is { } side && InGamePlayer is { } player ? player.aiMatchTeamId == side : null;
        if (verdict.IsChampion) Use<ChampionCelebrationMachine>().Start(isWin == true, verdict.LiftsTrophy);
        else Use<LeaveMatchStateMachine>().Start(isWin);
    }

    /// <summary>Clips expect a root that stands level on the grass and faces his way. His body stays where it is seen.</summary>
    private void StandRootUpright()
    {
        var pelvis = Bones.body[(int)PlayerBoneHolder.BoneName.body];
        var (place, turn) = (pelvis.Position, pelvis.Rotation);
        Bones.TransferBodyRotationToPlayer(reviseRotationY: true);
        Middle.LocalRotation = Rig.RestTurn(Middle.Owner.Name);
        Transform.Rotation = Ground.Yaw(Transform.Euler.Y);
        Transform.Position = Place.Flat();
        (pelvis.Position, pelvis.Rotation) = (place, turn);
    }
}
