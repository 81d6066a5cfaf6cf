namespace HV;

/// <summary>The man going off: he walks, then meets the man coming on at the touchline. The first of several runs the camera and the board.</summary>
internal sealed class SubstitutionStateMachine : Sequence
{
    private const float WalkSeconds = 1.5f, TouchlineSeconds = 2.5f;
    private const float FirstX = 3, Spacing = 1.8f, TouchlineZ = -36.5f;

    /// <summary>Metres round a man that the touchline shot keeps in the picture, and the height of the shot of his walk.</summary>
    private const float Radius = 1.5f, WalkFrame = 3.2f;

    /// <summary>From so many metres beside the middle of the row, away from the halfway line, nobody hides another man or the board.</summary>
    private const float StepAside = .75f;

    /// <summary>
    /// The same for one man, from his x, when he runs past the man going off and when they go hand in hand: he comes on beside him, not before him.
    /// </summary>
    private const float BesideLoose = .1f, BesideClose = -.4f;

    /// <summary>So wide a row of men fits the recorded shot as it is.</summary>
    private const float UsualRow = 4;

    /// <summary>So much of a clip lies between him and the man beside him.</summary>
    private const float PartAhead = .045f;

    private static readonly Vector3 WalksTowards = new(0, 0, 41), WalkCamera = new(8, 4, 13), TouchlineCamera = new(0, 1.25f, 9);
    private static readonly Vector3 OfficialsPlace = new(1.1f, 0, -37.1f);

    private IReadOnlyList<Change> changes = [];
    private SubstitutionGoupData group;
    private SceneObject? benchGo;
    private int idx;
    private bool hideOut, withBoard;

    public SubstitutionStateMachine(TimelinePlayerControler ctr) : base(ctr, "Substitution")
    {
        var walk = Luck.Range(0, 2) == 0 ? "substitution_walk_2" : "substitution_walk_1";
        Add(new TimelineAnimationState("start", ctr, walk, blendTime: 0) { OnEnterAction = _ => SetOut() })
            .LeadsTo("Subs", () => Lasted(BothTeams ? Win_MatchEvent.SwitchSeconds : WalkSeconds));
        var meeting = Add("Subs", Meet);
        meeting.OnLogicAction = _ => GoOnAfterClips();
        meeting.LeadsTo(Over, () => Lasted(TouchlineSeconds));
    }

    /// <summary>Two changes may show the same clip: nobody keeps step with the man beside him.</summary>
    private bool IsMirrored => group.IsLoose && idx % 2 == 1;
    private float Lead => group.IsLoose ? idx * PartAhead : 0;

    private Animator Incoming => benchGo!.Get<Animator>()!;

    private bool BothTeams => Side(changes[0]) != Side(changes[^1]);

    /// <summary>The banner names the home team while its man walks, and its guests at the touchline.</summary>
    private Change OnBoard => changes.First(change => Side(change) == Side(changes[^1]));

    public void Start(IReadOnlyList<Change> pairs)
    {
        changes = pairs;
        idx = pairs.Select(static pair => pair.Leaving).ToList().IndexOf(Owner.InGamePlayer!);
        if (idx < 0)
        {
            Finish();
            return;
        }
        hideOut = IsInjured(pairs[idx]);
        withBoard = !pairs.Any(IsInjured);
        group = GroupOf(idx);
        MakeIncoming(pairs[idx].Entering);
        Officials.Show(false);
        Begin(withBoard ? "start" : "Subs");
    }

    public override void Update(float elapseSeconds, float realElapseSeconds)
    {
        base.Update(elapseSeconds, realElapseSeconds);
        if (Step == "start" && idx == 0) Cameras.lookAtTarget.Position = Owner.Middle.Position;
    }

    protected override void End() => Director.HandOver();

    protected override void CleanUp()
    {
        benchGo?.SetActive(false);
        benchGo?.Destroy();
        benchGo = null;
        if (Halvorine.IsLowMemoryDevice()) Halvorine.MarkNeedUnLoadUnusedAssets();
        Officials.Show(true);
        Director.linesMenSubstitution.SetActive(false);
    }

    private static int Side(Change change) => change.Leaving.aiMatchTeamId == 0 ? 1 : -1;

    private static int Number(InGamePlayer player)
    {
        ClubPlayerDataConfigs.GetConfigByClubPlayer(player.clubPlayer, out var text);
        return int.TryParse(text, out var number) ? number : 0;
    }

    private bool IsInjured(Change change) => change.Leaving.clubPlayer.IsInjury || Director.aiMatch.IsOff(change.Leaving);

    /// <summary>A shot of both benches would show nobody well; it takes the team whose numbers are on the board.</summary>
    private bool IsInShot(int index) => Side(changes[index]) == Side(OnBoard);

    private SubstitutionGoupData GroupOf(int index)
    {
        var groups = Director.Shared(() => SubstitutionGoupData.Draw(Luck));
        return IsInjured(changes[index]) ? SubstitutionGoupData.Injury : groups[index % groups.Count];
    }

    private Vector3 PlaceOf(int index) => new(Side(changes[index]) * (FirstX + Spacing * index), 0, TouchlineZ);

    private void MakeIncoming(InGamePlayer player)
    {
        benchGo = Director.aiMatch.InstantiatePlayer();
        benchGo.Transform.Position = PlaceOf(idx);
        benchGo.SetActive(true);
        Director.aiMatch.ApplyPlayerTexture(benchGo, player.clubPlayer);
        if (!Halvorine.IsPoorMemoryDevice()) benchGo.Get<PlayerRender>()!.SwitchLod(high: true);
        Incoming.Enabled = true;
        Incoming.Play(Director.Waits.Draw(PlaceOf(idx), Luck), Luck.Value);
    }

    private void SetOut()
    {
        Owner.SetPlayerRotation(Ground.Facing(Owner.Place, WalksTowards));
        if (idx != 0) return;
        var from = Ground.BeforeTheStands(Owner.Place + WalkCamera);
        Cameras.lookAtTarget.Position = Owner.Middle.Position;
        Cameras.substitution.fov = CutsceneCameras.FovFor(WalkFrame, Vector3.Distance(from, Owner.Place));
        Cameras.Show(Cameras.substitution, from);
        RaiseBoard();
    }

    private void RaiseBoard()
    {
        var official = Director.linesMenSubstitution;
        official.SetActive(true);
        official.Transform.Position = OfficialsPlace with { X = OfficialsPlace.X * Side(OnBoard) };
        official.Transform.Rotation = Quaternion.Identity;
        official.Get<Animator>()!.Enabled = true;
        official.Get<Animator>()!.Play("linesmen_substitution");
        Director.board.ShowNumber(Number(OnBoard.Leaving), Number(OnBoard.Entering));
    }

    private void Meet()
    {
        if (idx == 0) ShootTouchline();
        benchGo!.Transform.Position = PlaceOf(idx);
        Incoming.SetBool("mirror", IsMirrored);
        Incoming.Play(group.InAnim, Lead);
        if (IsInShot(idx)) Cameras.Watch(benchGo.Find("Bip01")!.Transform, Radius);
        if (hideOut)
        {
            Owner.Vanish();
            return;
        }
        Owner.SetPlayerTransform(PlaceOf(idx) - group.distToBentch, Ground.Yaw(180));
        Owner.anim.SetBool("mirror", IsMirrored);
        Owner.Play(group.OutAnim, offset: Lead);
        if (IsInShot(idx)) Cameras.Watch(Owner.Middle, Radius);
    }

    private void ShootTouchline()
    {
        var official = Director.linesMenSubstitution;
        List<int> shown = [.. Enumerable.Range(0, changes.Count).Where(IsInShot)];
        List<float> row = [.. shown.Select(index => PlaceOf(index).X)];
        if (withBoard)
        {
            row.Add(official.Transform.Position.X);
            Cameras.Watch(official.Find("Bip01")!.Transform, Radius);
        }
        var middle = new Vector3((row.Min() + row.Max()) / 2, 0, TouchlineZ);
        var scale = MathF.Max(1, MathF.Sqrt((row.Max() - row.Min()) / UsualRow));
        if (shown is [var only]) middle.X = PlaceOf(only).X + (GroupOf(only).IsLoose ? BesideLoose : BesideClose);
        else middle.X += StepAside * Side(OnBoard);
        if (Luck.Range(0, 2) == 0) Cameras.Show(Cameras.substitution2, middle + TouchlineCamera * new Vector3(1, 1, scale));
        else Cameras.PlayCameraAnimation("substitution1").StandAt(middle, scale);
    }

    private void GoOnAfterClips()
    {
        if (!hideOut) Follow(Owner.anim, group.OutAnim, WaitState.Stand);
        Follow(Incoming, group.InAnim, "substitution_walk_2");

        static void Follow(Animator man, string clip, string next)
        {
            if (man.Current() is { Normalized: >= 1 } state && state.Name == clip && !man.InTransition()) man.CrossFadeSeconds(next, UsualBlend);
        }
    }
}
