namespace HV;

/// <summary>Shows a user who plays with the pointer how to swipe a set piece: until he does the first time, and once at each later one.</summary>
public sealed class SwipeLesson : MatchListener
{
    private const float GoalX = 55, CornerX = 49, ShootsFrom = 25;

    public TutorialHint tutorial = null!;
    public SlideInput slideInput = null!;
    public DeviceWatch devices = null!;

    private IMatch aiMatch = null!;

    /// <summary>A cutscene, a replay or a pause has the picture.</summary>
    private bool InScene => aiMatch.CurrentState != AIMatchState.Runing || TimelineMgr.Instance is { CurrentType: not TimelineType.None };

    public override IEnumerable<OpCode>? FocusOpcode() => null;

    public override void OnMatchCreate(IMatch match, Peripherals peripherals) => aiMatch = match;

    public override void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy)
    {
        StopRoutines();
        tutorial.HideTutorial();
        if (isMy && to is not (InGameCameraModel.NORMAL or InGameCameraModel.ThrowIn)) Run(Teach(to, ballPos, faceLeft ? -1 : 1));
    }

    /// <summary>A good target for the kick; null where that is the nearest team-mate.</summary>
    /// <param name="dir">The sign of x of the attacked goal.</param>
    internal static Vector3? ArrowEnd(InGameCameraModel kind, Vector3 ball, int dir) => kind switch
    {
        InGameCameraModel.PENALTY => new Vector3(GoalX * dir, 1.7f, 3),
        InGameCameraModel.CORNER => new Vector3(CornerX * dir, 0, 0),
        InGameCameraModel.FREE_KICK when ball.X * dir >= ShootsFrom => new Vector3(GoalX * dir, 2.1f, ball.Z >= 0 ? -2.8f : 2.8f),
        _ => null,
    };

    private IEnumerator Teach(InGameCameraModel kind, Vector3 ball, int dir)
    {
        // the picture that has the men in their places comes after the news of the restart
        do yield return null;
        while (!aiMatch.EnableInput || InScene);
        if (devices.Device != InputDevice.Pointer || (ArrowEnd(kind, ball, dir) ?? NearestMate()) is not { } end) yield break;
        var key = $"tutorial{kind}";
        tutorial.OnAnimCycleEndAction = EasySave.GetInt(key) == 0 ? null : tutorial.HideTutorial;
        EasySave.SetInt(key, 1);
        tutorial.Line = slideInput.tutorial;
        tutorial.ShowArrow(ball, end, curve: 0);
        while (devices.Device == InputDevice.Pointer && !slideInput.Kicking && !InScene) yield return null;
        // from now on the line follows his own hand
        tutorial.HideTutorial();
        while (slideInput.Kicking) yield return null;
        if (InScene || !slideInput.Kicked) Run(Teach(kind, ball, dir));
    }

    private Vector3? NearestMate() =>
        aiMatch.GetNearestGamePlayerToPosition(aiMatch.UserTeamId, aiMatch.Ball.Position, ignoreBallCarrier: true, checkDir: false)
            ?.playerBoneHolder?.Transform.Position;
}
