/*
 * Gives a man one part on the podium: he lifts the trophy, loops a mate's clip beside the lifter,
 * or is hidden. Init must come first, since it sets the plan and the start state that OnEnter,
 * OnUpdate and the state actions read. The scene ends through plan.Lifted: the lifter's clip runs
 * into Over, whose action gives the cue, and OnUpdate moves a man to Over once it is due. PutAway
 * then clears the trophy and the confetti.
 */
namespace HV;

/// <summary>A man's part in the lifting of the trophy.</summary>
internal sealed class HoldTrophy : CutsceneState
{
    private const string Trophies = "Assets/Models/Trophy/prefab/", PlainTrophy = "Assets/Timeline/worlducp_hold_trophy/trophy.prefab";
    private const float SecondsWithoutLifter = 6;
    private const int NoMark = -1, LiftersMark = 0;

    private static readonly string[] Mates = ["worlducp_hold_trophy_teammate_1", "worlducp_hold_trophy_teammate_2", "worlducp_hold_trophy_teammate_3"];

    private ChampionPlan plan = null!;
    private SceneObject? trophy;
    private int mark;

    public HoldTrophy(TimelinePlayerControler owner) : base(owner, "HoldTrophy")
    {
        Add(new LoopWithinGroup(owner, "other", Mates));
        Add(new TimelineAnimationState("hold", owner, "worlducp_hold_trophy", blendTime: 0) { OnEnterAction = _ => TakeTrophy() }).Then(Over);
        Add("idle", owner.Vanish);
        Add(Over, () => plan.Lifted.Give());
    }

    /// <summary>What is read for the lifting of a competition's trophy.</summary>
    public static string[] FilesFor(IMatchManager competition) => competition.Type == MatchManagerType.Friendly
        ? []
        : [$"{Trophies}{CompetitionLook.TrophyOf(competition)}.prefab", PlainTrophy, HoldCupIKConfigs.Path];

    public void Init(ChampionPlan plan, bool isWin)
    {
        this.plan = plan;
        // Only a winner draws from the plan's roles. A loser keeps -1 and so starts in "idle",
        // which makes him vanish.
        mark = isWin ? ChampionPlan.RandomRole(plan.holdTrophyRoles, NoMark, Luck) : NoMark;
        StartState = mark switch
        {
            LiftersMark => "hold",
            NoMark => "idle",
            _ => "other",
        };
    }

    public override void OnEnter(CutsceneFsm fsm)
    {
        base.OnEnter(fsm);
        if (mark == NoMark) return;
        // The mark is also the index of his place among the podium's children, so a role in the
        // plan needs a child of that number.
        var place = Director.podium.Children[mark].Transform;
        Owner.SetPlayerTransform(place.Position, place.Rotation * Ground.Yaw(180));
        Cameras.PlayCameraAnimation("holdCup").StandAt(Director.podium.Transform.Position);
        Director.confetti.SetActive(true);
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        // If 0 is still among the roles after six seconds, the cue comes from here and does not
        // wait for a lifter's clip to end. Giving it again changes nothing, as a cue keeps its
        // first frame.
        if (plan.holdTrophyRoles.Contains(LiftersMark) && fsm.CurrentStateTime >= SecondsWithoutLifter) plan.Lifted.Give();
        if (plan.Lifted.IsDue) ChangeState(fsm, Over);
    }

    /// <summary>The highlights must not show him with it.</summary>
    public void PutAway()
    {
        Director.confetti.SetActive(false);
        // This is missing on mates and on a lifter with the plain trophy, which hangs from the
        // right hand without it.
        Owner.Get<IKHoldCup>()?.Destroy();
        trophy?.SetActive(false);
        trophy?.Destroy();
        trophy = null;
    }

    private void TakeTrophy()
    {
        var (model, resources) = (Owner.Owner, ResourcesManager.Instance);
        var name = CompetitionLook.TrophyOf(Director.aiMatch.Fixture.MatchManager);
        if (resources.IsFileExist($"{Trophies}{name}.prefab"))
        {
            trophy = resources.LoadPrefab($"{Trophies}{name}.prefab")!.Clone(model.Find("Dummy_cup"));
            trophy.Name = name;
            model.AddComponentNotExist<IKHoldCup>().Init(model);
        }
        else
        {
            trophy = resources.LoadPrefab(PlainTrophy)!.Clone(Owner.Bones.body[(int)PlayerBoneHolder.BoneName.right_hand].Owner);
            trophy.Name = "trophy";
        }
        Layers.SetLayerRecursively(trophy, Layer.Of(Layers.GamePlayer));
    }
}
