namespace HV;

/// <summary>Runs a match: one lives in each stadium scene, as long as the scene.</summary>
public sealed partial class TestSample : Component, IMatch, ReplayHandler
{
    private const int StarterCount = 11;
    private const float ActiveSeconds = 60;

    /// <summary>The template's ball has this radius in metres.</summary>
    private const float TemplateBallRadius = .11f;

    /// <summary>The fixture that the match scene plays.</summary>
    public static CupMatchBase? matchData { get; set; }

    /// <summary>Matches can go on after the game was closed.</summary>
    public static bool EnablesMatchSnapshot { get; set; }

    /// <summary>Replays and cutscenes may offer rewards for a video.</summary>
    public static bool videoBtnState { get; set; } = true;

    public static IMatchManager MatchManager => matchData!.MatchManager;

    public Transform _ball = null!;

    public TouchInputSystem touchInput = null!;
    public KeyboardInputSystem keyboardInput = null!;

    public MatchMessagesCenter MatchMessagesCenter { get; } = new();

    public Transform transform => Transform;
    public Transform Ball => _ball;
    public GoalNet[] GoalNets { get; private set; } = [];
    public int UserTeamId => matchData!.UserTeam == matchData.awayTeam ? 1 : 0;
    public int OpponentId => 1 - UserTeamId;
    public int StarterPlayerCount => StarterCount;
    public float lerp_t { get; private set; } = 1;

    static TestSample() => Loop.OnReset(static () =>
    {
        ShowInterstitialAfterReplay = Match_goalInterstitial = EnablesMatchSnapshot = false;
        videoBtnState = true;
    });

    public TestSample() => pacer = new FramePacer(this);

    protected override void Awake()
    {
        matchData!.homeTeam.BeginMatchLineUp();
        matchData.awayTeam.BeginMatchLineUp();
        Resumed = ResumedMatch.Begin(matchData);
        if (Resumed == null) matchData.Highlight.Delete();
        PlaySpeed = Win_Setting.GetPlaySpeed();
        MatchMessagesCenter.Init(InScene<MatchListener>());
        (playersUpdater, officialsUpdater) = (GetAIMatchListener<MatchPlayersUpdater>(), GetAIMatchListener<OfficialsUpdater>());
        GoalNets = [.. InScene<GoalNet>().OrderBy(static net => net.Transform.Position.X)];
        touchInput.InitButtonTexts(static key => StringLoader.Instance.GetString(key));
        Offensive = true;
        CastPlaneShadow.StadiumName = "";
        PlayerModels.ChooseKits(matchData!);
        Snapshots = new SnapshotKeeper(this, matchData!, Resumed);
        InitPlayers();
    }

    protected override void Start()
    {
        MatchReports.Start();
        tuning = MatchTuning.For(MatchManager.Difficulty());
        tuning.RateTeams(matchData!, UserTeamId);
        _ball.LocalScale *= tuning.ballRadius / TemplateBallRadius;
        BindButtons();
        TimelineMgr.Instance?.SwitchCamera(TimelineMgr.CameraMode.Game);
        Run(Play());
        PlayMusic();
        MatchMessagesCenter.OnMatchCreate(this, Halvorine.peripherals);
        Repeat(ReportPlay, 0, ActiveSeconds);
        FollowDirector(true);
        touchInput.ChangeJoystickType(Win_Setting.GetJoystickType());
        MatchReports.CountTimeSpent();
        matchData!.UserTeam?.ResetInjuredTip();
    }

    protected override void OnDestroy()
    {
        FollowDirector(false);
        Connection.Instance.RemoveListener(ReceiveMessage);
        // a scene that ends in the middle of a match, whoever ends it, leaves no engine match behind
        if (!isStop && Connection.Instance.Connected) SoccerMatchAI.StopMatch();
        MatchMessagesCenter.OnMatchDestroy(this);
        Win_Statistics.ForgetMatch();
        ClearVideoRAM();
        ViewManager.Instance.CloseWindow(WindowID.Win_MatchEvent, false);
        ViewManager.Instance.CloseWindow(WindowID.Win_Splash, false);
    }

    private IEnumerable<T> InScene<T>() where T : Component => Owner.Scene!.Roots.SelectMany(static root => root.GetAll<T>());

    private void ReportPlay()
    {
        if (!gameOver) EventLog.LogEvent("match_active");
    }

    private static void PlayMusic() => SoundEffect.Instance.Play(SoundID.bgm, loop: true, isBg: true);
}
