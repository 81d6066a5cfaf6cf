/*
 * Runs the injury scene in two phases, with one such machine for each man and an InjuryPlan that
 * they share. Start fetches the plan and picks each man's part, then "Injured0" lasts until
 * plan.Reached is due and "Injured1" until plan.Shown is. Each cue takes effect a frame after it
 * is given, so the men change phase together. The actions read the plan only when they run, since
 * it is null until Start.
 */
namespace HV;

/// <summary>A man goes down and the referee walks over, in the match's picture, which stands still; then the two alone from near.</summary>
internal sealed class InjuredStateMachine : Sequence
{
    private const string Hurt = "injury_style2";
    private const float RefereeDistance = 4, Radius = .5f, CloseUpOffset = .1f;

    /// <summary>He lies so many degrees off the camera's line, so that his face and his leg are seen.</summary>
    private const float LyingDegrees = 65;

    private readonly Phase approach, closeUp;
    private InjuryPlan plan = null!;

    public InjuredStateMachine(TimelinePlayerControler ctr) : base(ctr, "Injured")
    {
        // Reached is given by whichever comes first: the end of the hurt man's clip, through Over,
        // or the referee coming near enough in WalkOver.
        approach = Add(new Phase(ctr, "Injured0", () => plan.Reached.Give()));
        approach.AddState(new TimelineAnimationState("injured", ctr, Hurt, UsualBlend, TransitioningFromAI: true).Then(Over));
        var walk = new TimelineAnimationState("referee", ctr, "walk_relax1", UsualBlend, TransitioningFromAI: true);
        walk.OnLogicAction = _ => WalkOver();
        approach.AddState(walk);
        approach.AddState(new Waiting(ctr, () => plan.Waits));
        approach.LeadsTo("Injured1", () => plan.Reached.IsDue);

        closeUp = Add(new Phase(ctr, "Injured1", () => plan.Shown.Give()));
        var lying = new TimelineAnimationState("injured", ctr, Hurt, UsualBlend).Then(Over);
        lying.OnEnterAction = _ => ShootFromNear(lying);
        closeUp.AddState(lying);
        closeUp.AddState(new TimelineAnimationState("referee", ctr, "injury_referee", UsualBlend) { OnEnterAction = _ => StandBy() });
        closeUp.AddState(new CutsceneState(ctr, "idle") { OnEnterAction = _ => ctr.Vanish() });
        closeUp.LeadsTo(Over, () => plan.Shown.IsDue);
    }

    public void Start(TimelinePlayerControler injuredPlayer)
    {
        plan = Director.Shared(() => new InjuryPlan(injuredPlayer));
        // Both phases use the same three state names, so one choice serves for both. "idle" means
        // waiting about in the first and being hidden in the second.
        approach.StartState = closeUp.StartState = Owner == injuredPlayer ? "injured" : Owner.isOfficials ? "referee" : "idle";
        Begin("Injured0");
    }

    protected override void End() => Director.HandOver();

    protected override void CleanUp()
    {
        // The whole cast runs this, but the officials and banners need putting back only once.
        if (Owner != plan.Injured) return;
        Officials.Show(true);
        SceneBanners.CloseEvent();
    }

    private void WalkOver()
    {
        const float speed = 1.5f;
        // At 1.5 metres a second, a referee who starts 10 metres away gives the cue after about
        // four seconds.
        if (Vector3.Distance(Owner.Place, plan.Place) < RefereeDistance) plan.Reached.Give();
        Owner.MoveToTarget(plan.Place, Quaternion.Identity, speed, Clock.Delta);
    }

    private void ShootFromNear(TimelineAnimationState clip)
    {
        clip.SetNormalizedTimeOffset(CloseUpOffset);
        Owner.SetPlayerTransform(plan.Place, Ground.Facing(plan.Place, plan.CameraPlace) * Ground.Yaw(LyingDegrees));
        Officials.HideLinesman();
        SceneBanners.ClearFoot();
        Cameras.Watch(Owner.Spine, Radius);
        Cameras.Show(Cameras.injured, plan.CameraPlace);
    }

    private void StandBy()
    {
        // He stands behind the hurt man as the camera sees it: with the man at z 10 the camera is
        // at z 16 and the referee at z 6, facing it.
        var place = plan.Place + Ground.Towards(plan.CameraPlace, plan.Place) * RefereeDistance;
        Owner.SetPlayerTransform(place, Ground.Facing(place, plan.CameraPlace));
    }

    /// <summary>
    /// The deck comes through a function because this state is built before Start has set the plan.
    /// </summary>
    private sealed class Waiting(TimelinePlayerControler owner, Func<Deck> ways)
        : TimelineAnimationGroupState("idle", owner, "idle", InjuryPlan.Ways, Rounds, TransitioningFromAI: true)
    {
        private const float Rounds = 4;

        protected override string Choose() => ways().Draw(Owner.Place, Luck);
    }

    private sealed class Phase : CutsceneState
    {
        public Phase(TimelinePlayerControler owner, string id, Action notifyFinish) : base(owner, id) => Add(Over, notifyFinish);
    }
}
