/*
 * Gives one man his role in a solo that he shares with others, and keeps him there until the
 * solo's Ending is due. Init draws the role and picks the inner state from it; it must come before
 * the state is entered, as solo is null until then. Ending is given when the star's inner state
 * leads to Over, after four seconds, or by a call of End from outside, and each man then changes
 * to his nextState.
 */
namespace HV;

/// <summary>A man's part in a champion's solo.</summary>
internal sealed class CelebrateAlone : CutsceneState
{
    private const float maxDuration = 4, CameraHeight = 1.4f, Radius = .5f;

    /// <summary>The others stand within so many degrees of the camera's line, and so many metres behind the champion.</summary>
    private const float FanDegrees = 50;
    private const int Nearest = 5, Farthest = 14;

    private static readonly string[] Beside = ["end_match_champion_happy2", "worldcup_qualifier_win1", "match_win_stand_happy", "match_win_cheers_to_crowd"];

    private string nextState = Over;
    private Solo solo = null!;
    private Solo.Role role;

    public CelebrateAlone(TimelinePlayerControler owner, string name) : base(owner, name)
    {
        Add(new LoopWithinGroup(owner, "win", Beside));
        Add(new LoopWithinGroup(owner, "lose", ChampionCelebrationMachine.Sad));
        Add("celebrate", Perform).AddTransition(new TimelineAnimationStateTransition(Over, 1));
        Add("idle", owner.Vanish);
        Add(Over, End);
    }

    public void Init(Solo solo, bool isWin, string nextState)
    {
        this.nextState = nextState;
        this.solo = solo;
        role = solo.Draw(isWin);
        StartState = role switch
        {
            Solo.Role.Star => "celebrate",
            Solo.Role.Winner => "win",
            Solo.Role.Loser => "lose",
            _ => "idle",
        };
    }

    public void End() => solo.Ending.Give();

    public override void OnEnter(CutsceneFsm fsm)
    {
        base.OnEnter(fsm);
        if (role is not (Solo.Role.Winner or Solo.Role.Loser)) return;
        // The line from the camera to the champion goes on behind him, turned by up to 50 degrees
        // either way, so the others stand 5 to 14 metres beyond him and not before the lens.
        var away = Ground.Towards(solo.CameraPlace, solo.Place).Turned(Luck.Range(-FanDegrees, FanDegrees));
        Owner.SetPlayerTransform(solo.Place + away * Luck.Range(Nearest, Farthest + 1), Ground.Yaw(Luck.Range(0f, 360f)));
    }

    public override void OnUpdate(CutsceneFsm fsm, float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(fsm, elapseSeconds, realElapseSeconds);
        if (fsm.CurrentStateTime >= maxDuration) End();
        if (solo.Ending.IsDue) ChangeState(fsm, nextState);
    }

    private void Perform()
    {
        Owner.SetPlayerTransform(solo.Place, solo.Heading);
        Owner.Play(solo.Clip);
        // Watch only adds to the group, so without this whoever was watched before would stay in
        // it.
        Cameras.WatchNobody();
        Cameras.Watch(Owner.Spine, Radius);
        Cameras.Show(Cameras.champion, solo.CameraPlace with { Y = CameraHeight });
    }
}
