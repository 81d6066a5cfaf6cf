/*
 * Leads one man through FirstStep for 2.3 seconds, then two solos of up to 4 seconds each, and on
 * to the trophy or the end, so the trophy's turn comes after about 10.3 seconds at the latest. The
 * men keep together through one shared ChampionPlan, whose solos deal out the roles and whose cues
 * end each solo for all of them. Start must prepare the states before Begin enters the first.
 */
namespace HV;

/// <summary>A title or a shoot-out is won: joy and grief where they stand, two solos, and the trophy.</summary>
internal sealed class ChampionCelebrationMachine : Sequence
{
    private const float FirstSeconds = 2.3f, CloseInSeconds = 1.5f;

    public static readonly string[] Sad = ["sad_handonhip", "worldcup_qualifier_lose1", "worldcup_end_lose2"];

    private static readonly string[] Happy =
    [
        "celebration_happy1", "celebration_happy3", "celebration_happy4", "match_win_stand_happy", "match_win_stand_happy3",
        "worldcup_qualifier_win3", "celebration_happy2",
    ];

    private readonly FirstStep first;
    private readonly CelebrateAlone celebrate1, celebrate2;
    private readonly HoldTrophy lifting;

    public ChampionCelebrationMachine(TimelinePlayerControler ctr) : base(ctr, "Champion")
    {
        first = Add(new FirstStep(ctr));
        first.LeadsTo("celebrate1", () => Lasted(FirstSeconds));
        celebrate1 = Add(new CelebrateAlone(ctr, "celebrate1"));
        celebrate2 = Add(new CelebrateAlone(ctr, "celebrate2"));
        lifting = Add(new HoldTrophy(ctr));
    }

    public void Start(bool isWin, bool needHoldTrophy)
    {
        if (Owner.isOfficials)
        {
            // Officials enter no state: they are hidden and reported as done at once.
            Officials.Show(false);
            Owner.OnTimelineOver();
            return;
        }
        var plan = Director.Shared(() => new ChampionPlan(Luck));
        first.StartState = isWin ? "win" : "lose";
        celebrate1.Init(plan.Celebrate1, isWin, "celebrate2");
        celebrate2.Init(plan.Celebrate2, isWin, needHoldTrophy ? "HoldTrophy" : Over);
        lifting.Init(plan, isWin);
        OfferToCamera(plan.AtWhistle, isWin, CloseInSeconds);
        Begin("FirstStep");
    }

    protected override void Skip()
    {
        // Moving the timer on fulfils the condition that leads out of FirstStep. In a solo, End
        // gives the shared cue, so one man's skip takes the others along; in any other state the
        // whole sequence finishes.
        if (CurrentState == first) timer = FirstSeconds;
        else if (CurrentState is CelebrateAlone solo) solo.End();
        else Finish();
    }

    protected override void CleanUp()
    {
        lifting.PutAway();
        Officials.Show(true);
    }

    private sealed class FirstStep : CutsceneState
    {
        public FirstStep(TimelinePlayerControler owner) : base(owner, "FirstStep")
        {
            Add(new LoopWithinGroup(owner, "win", Happy, fromMatchPose: true));
            Add(new LoopWithinGroup(owner, "lose", Sad, fromMatchPose: true));
        }
    }
}
