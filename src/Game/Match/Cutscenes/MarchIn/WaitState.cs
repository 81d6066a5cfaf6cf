namespace HV;

/// <summary>Waits on the spot: each man in a way, on a side and at a time of his own.</summary>
internal sealed class WaitState : CutsceneState
{
    public const string Stand = "kickoff_wait_stand";

    private const int RoundsOfOneWay = 2;

    private static readonly string[] LoosenUp = ["kickoff_wait1", "kickoff_wait2", "kickoff_wait3"];

    public WaitState(TimelinePlayerControler owner, string name) : base(owner, name)
    {
        foreach (var way in Director.Waits.Ways) AddClip(way, freeze: true);
        foreach (var way in LoosenUp)
        {
            var state = (TimelineAnimationState)GetState(way)!;
            foreach (var other in LoosenUp.Except([way])) state.Then(other, RoundsOfOneWay, () => Luck.Range(0, 2) == 1);
        }
    }

    /// <summary>The ways of men who are fresh, for one match.</summary>
    public static Deck Ways() => new(
    [
        Stand, .. LoosenUp, "wait_behind", "wait_socks", "wait_shirt", "wait_sleeve", "wait_thigh", "wait_clap", "wait_talk", "wait_search",
    ]);

    public override void OnEnter(CutsceneFsm fsm)
    {
        StartState = Director.Waits.Draw(Owner.Place, Luck);
        ((TimelineAnimationState)GetState(StartState)!).SetNormalizedTimeOffset(Luck.Value);
        Owner.anim.SetBool("mirror", Luck.Range(0, 2) == 1);
        base.OnEnter(fsm);
    }

    public override void OnLeave(CutsceneFsm fsm, bool isShutdown)
    {
        base.OnLeave(fsm, isShutdown);
        Owner.anim.SetBool("mirror", false);
    }
}
