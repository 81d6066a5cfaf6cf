namespace HV;

/// <summary>Runs a match: one lives in each stadium scene, as long as the scene.</summary>
public sealed partial class TestSample : Component, IMatch, ReplayHandler
{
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

    /// <summary>The one of this match, also when the next has been chosen.</summary>
    public CupMatchBase Fixture => field ??= matchData!;

    public Transform transform => Transform;
    public Transform Ball => _ball;
    public GoalNet[] GoalNets { get; private set; } = [];
    public int UserTeamId => Fixture.UserTeam == Fixture.awayTeam ? 1 : 0;
    public int OpponentId => 1 - UserTeamId;
    public float lerp_t { get; private set; } = 1;

    static TestSample() => Loop.OnReset(static () =>
    {
        ShowInterstitialAfterReplay = Match_goalInterstitial = EnablesMatchSnapshot = false;
        videoBtnState = true;
    });

    public TestSample()
    {
        pacer = new FramePacer(this);
        squads = new MatchSquads(this);
        nearest = new NearestPlayers(squads);
        substitutions = new Substitutions(this, squads);
        Score = new MatchScore(squads);
        board = new Scoreboard(this);
        pauseMenu = new PauseMenu(this, numbers);
    }

    protected override void Awake()
    {
        Fixture.homeTeam.BeginMatchLineUp();
        Fixture.awayTeam.BeginMatchLineUp();
        Resumed = ResumedMatch.Begin(Fixture);
        if (Resumed == null) Fixture.Highlight.Delete();
        PlaySpeed = Win_Setting.GetPlaySpeed();
        MatchMessagesCenter.Init(InScene<MatchListener>());
        (playersUpdater, officialsUpdater) = (GetAIMatchListener<MatchPlayersUpdater>(), GetAIMatchListener<OfficialsUpdater>());
        GoalNets = [.. InScene<GoalNet>().OrderBy(static net => net.Transform.Position.X)];
        touchInput.InitButtonTexts(static key => StringLoader.Instance.GetString(key));
        Offensive = true;
        CastPlaneShadow.StadiumName = "";
        PlayerModels.ChooseKits(Fixture);
        Snapshots = new SnapshotKeeper(this, Fixture, Resumed);
        settlement = new MatchSettlement(Fixture, squads, Score);
        InitPlayers();
    }

    protected override void Start()
    {
        MatchReports.Start();
        tuning = MatchTuning.For(MatchManager.Difficulty());
        tuning.RateTeams(Fixture, UserTeamId);
        _ball.LocalScale *= tuning.ballRadius / TemplateBallRadius;
        uiCanvas.SetActive(true);
        pauseMenu.Bind();
        TimelineMgr.Instance?.SwitchCamera(TimelineMgr.CameraMode.Game);
        Run(Play());
        PlayMusic();
        MatchMessagesCenter.OnMatchCreate(this, Halvorine.peripherals);
        Repeat(ReportPlay, 0, ActiveSeconds);
        FollowDirector(true);
        touchInput.ChangeJoystickType(Win_Setting.GetJoystickType());
        MatchReports.CountTimeSpent();
        Fixture.UserTeam?.ResetInjuredTip();
    }

    protected override void OnDestroy()
    {
        FollowDirector(false);
        Connection.Instance.RemoveListener(ReceiveMessage);
        // a scene that ends in the middle of a match, whoever ends it, leaves no engine match behind
        if (run != MatchRun.Stopped && Connection.Instance.Connected) SoccerMatchAI.StopMatch();
        MatchMessagesCenter.OnMatchDestroy(this);
        ClearVideoRAM();
        ViewManager.Instance.CloseWindow(WindowID.Win_MatchEvent, false);
        ViewManager.Instance.CloseWindow(WindowID.Win_Splash, false);
    }

    /// <summary>The first listener of exactly this type.</summary>
    public T? GetAIMatchListener<T>() where T : MatchListener => (T?)MatchMessagesCenter.Listeners.FirstOrDefault(static l => l.GetType() == typeof(T));

    private IEnumerable<T> InScene<T>() where T : Component => Owner.Scene!.Roots.SelectMany(static root => root.GetAll<T>());

    private void ReportPlay()
    {
        if (running) EventLog.LogEvent("match_active");
    }

    internal static void PlayMusic() => SoundEffect.Instance.Play(SoundID.bgm, loop: true, isBg: true);
}
