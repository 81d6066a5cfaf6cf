namespace HV;

/// <summary>Waits on the spot: every second man stands still, the others loosen up in turns of three ways.</summary>
internal sealed class WaitState : CutsceneState
{
    public const string Stand = "kickoff_wait_stand";

    private const int RoundsOfOneWay = 2;

    private static readonly string[] Idles = ["kickoff_wait1", "kickoff_wait2", "kickoff_wait3"];

    public WaitState(TimelinePlayerControler owner, string name) : base(owner, name)
    {
        foreach (var idle in Idles)
        {
            var state = AddClip(idle, freeze: true);
            foreach (var other in Idles.Except([idle])) state.Then(other, RoundsOfOneWay, () => Luck.Range(0, 2) == 1);
        }
        AddClip(Stand, freeze: true);
        StartState = Luck.Range(0, 2) == 0 ? Stand : Luck.Pick(Idles);
    }

    public override void OnEnter(CutsceneFsm fsm)
    {
        ((TimelineAnimationState)GetState(StartState!)!).SetNormalizedTimeOffset(Luck.Value);
        base.OnEnter(fsm);
    }
}
