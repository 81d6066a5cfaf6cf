namespace HV;

/// <summary>
/// Directs the cutscenes: starts them, lets the user skip them, and puts the match back when the last man is done.
/// It comes before the cast, so that nobody is a picture ahead of the others when the user skips.
/// </summary>
[Order(-1)]
public sealed partial class TimelineMgr : MatchListener
{
    /// <summary>A press before this many seconds was still meant for the ball.</summary>
    private const float SkipAfter = .8f;

    /// <summary>Far longer than any cutscene.</summary>
    private const float LongestSeconds = 45;

    /// <summary>The match needs less to put everybody in place for a restart.</summary>
    private const float LongestHandover = .5f;

    private const float CrowdFadeSeconds = 3.5f, HintFadeSeconds = .2f, FadeSeconds = .7f;

    public CutsceneCameras cameras = null!;
    public SceneObject timelineUI = null!;
    public VideoOffers offers = null!;

    /// <summary>Tells the key that skips.</summary>
    public CanvasGroup hint = null!;

    public SubstitutionLedNum board = null!;

    public SceneObject redCardProto = null!, yellowCardProto = null!;

    /// <summary>Its children mark where the champions stand; the first lifts the trophy.</summary>
    public SceneObject podium = null!;

    public SceneObject confetti = null!;

    private float timer, handoverEnd, endedAt = float.NegativeInfinity;
    private bool scored, starting;
    private object? shared;

    public enum CameraMode { Game, Timeline, Replay }

    public static TimelineMgr? Instance { get; private set; }

    public TimelineType CurrentType { get; private set; }
    public CameraMode currentMode { get; private set; }
    public List<TimelinePlayerControler> PlayerCtrs { get; } = [];

    /// <summary>The substitutions that the running cutscene shows; the controller carries them out when it ends.</summary>
    public List<EngineMessages.SwtichPlayer> SwtichPlayerDatas { get; } = [];

    /// <summary>A reward ended a celebration or a card scene. Its replay follows all the same; the replays clear this.</summary>
    public bool SkipReplay { get; set; }

    public Event<TimelineType> OnTimelineStart { get; set; } = new();
    public Event<TimelineType> BeforeTimelineOver { get; set; } = new();
    public Event<TimelineType> OnTimelineOver { get; set; } = new();

    /// <summary>The fourth official with his board.</summary>
    public SceneObject linesMenSubstitution { get; private set; } = null!;

    public Button btnSkip => offers.btnSkip;
    public Transform CameraTransform => cameras.TimelineCamera.Transform;

    /// <summary>A cutscene has run long enough to be skipped.</summary>
    public bool CanSkip => CurrentType != TimelineType.None && timer >= SkipAfter;

    /// <summary>The cutscene is over, and its last picture stays until the match has something new to show.</summary>
    public bool HandsOver { get; private set; }

    /// <summary>A scene or replay ended a moment ago: whoever presses now may still have meant to skip it.</summary>
    public bool JustEnded => Clock.Now < endedAt + SkipAfter;

    internal TestSample aiMatch { get; private set; } = null!;
    internal RestartHold Hold { get; } = new();

    /// <summary>How men wait before a kick-off, and how they take a breather after the whistle.</summary>
    internal Deck Waits { get; } = WaitState.Ways();
    internal Deck Breathers { get; } = Breather.Ways();

    internal Rng Luck { get; set; } = new(Rng.Shared.Next());

    /// <summary>The first of the cast.</summary>
    internal TimelinePlayerControler? Leader { get; private set; }

    /// <summary>Runs once, when every man has had his turn in this frame.</summary>
    internal Action? AfterCast { get; set; }

    internal OfficialsUpdater Officials => aiMatch.GetAIMatchListener<OfficialsUpdater>()!;
    private MatchPlayersUpdater Players => aiMatch.GetAIMatchListener<MatchPlayersUpdater>()!;

    static TimelineMgr() => Loop.OnReset(static () => Instance = null);

    public override void OnMatchCreate(IMatch match, Peripherals peripherals)
    {
        aiMatch = Owner.GetInParents<TestSample>()!;
        aiMatch.StateChangeEvent += OnMatchStateChange;
        linesMenSubstitution = aiMatch.InstantiatePlayer();
        linesMenSubstitution.Name = "linesMenSubstitution";
        board.Owner.SetParent(linesMenSubstitution.Find("Dummy_cup"));
        // painted with everybody else, so that his scene begins without a halt
        TeamAvatarHelper.ApplyOfficials([linesMenSubstitution], match.Fixture.HomeJersey, match.Fixture.AwayJersey);
        linesMenSubstitution.Get<PlayerRender>()!.SwitchLod(high: false);
        linesMenSubstitution.SetActive(false);
        Assets.Foresee(
        [
            ResourcesManager.AtlasPath(Const.SpriteAtlas2DTexture),
            Const.SkipMatchBtnPath, Const.RestoreStaminaBtnPath, Const.BoostMoraleBtnPath, .. HoldTrophy.FilesFor(match.Fixture.MatchManager),
        ]);
    }

    public override void OnMatchDestroy(IMatch match)
    {
        Instance = null;
        StartSession.DeregisterCamera();
        ViewManager.Instance.CloseWindow(WindowID.Win_PreMatchFormation, withAnim: false);
    }

    public void SwitchCamera(CameraMode mode)
    {
        cameras.TimelineCamera.Owner.SetActive(mode == CameraMode.Timeline);
        CameraSetting.ControlCamera?.Enabled = mode == CameraMode.Game;
        MatchReplayManager.Camera?.Owner.SetActive(mode == CameraMode.Replay);
        if (mode == currentMode) return;
        currentMode = mode;
        var camera = mode switch
        {
            CameraMode.Timeline => cameras.TimelineCamera.Get<Camera>(),
            CameraMode.Replay => MatchReplayManager.Camera,
            _ => CameraSetting.ControlCamera,
        };
        if (camera != null) StartSession.RegisterCamera(camera);
    }

    public void SkipTimeline()
    {
        if (!CanSkip) return;
        foreach (var man in PlayerCtrs) man.ShutDown();
    }

    public void NoticeTimelineOver()
    {
        var type = CurrentType;
        if (type is TimelineType.Foul or TimelineType.Substitution) ShowAllBut(null);
        if (type == TimelineType.Substitution)
        {
            SoundEffect.Instance.FadeOutSound(SoundID.sfx_away_foul_boos, CrowdFadeSeconds);
            SoundEffect.Instance.FadeOutSound(SoundID.sfx_game_applause, CrowdFadeSeconds);
        }
        // the match's picture has nothing to show until the statistics come
        if (type is TimelineType.Match_Leave_Half or TimelineType.Match_Leave) ViewManager.Instance.OpenWindow(WindowID.Win_Fade, parameter: FadeSeconds);
        offers.HideAll();
        cameras.Rest();
        SwitchCamera(CameraMode.Game);
        // before the events, since a replay may begin in them
        GiveBackToMatch();
        try
        {
            BeforeTimelineOver.Invoke(type);
            OnTimelineOver.Invoke(type);
        }
        finally
        {
            // a replay that has begun in the events holds it too
            Hold.LetGo(this);
            CurrentType = TimelineType.None;
            HandsOver = false;
            NoteEnd();
        }
    }

    /// <summary>What the whole cast of the running cutscene has in common; the first to ask makes it.</summary>
    internal T Shared<T>(Func<T> make) where T : class => (T)(shared ??= make());

    internal void NoteEnd() => endedAt = Clock.Now;

    internal void EndWhenAllAreDone()
    {
        if (!starting && CurrentType != TimelineType.None && !PlayerCtrs.Exists(static man => man.IsRunning)) NoticeTimelineOver();
    }

    /// <summary>Ends the running cutscene as soon as everybody is in place for the restart. Until then the match would show where they were before.</summary>
    internal void HandOver()
    {
        if (HandsOver) return;
        HandsOver = true;
        handoverEnd = Clock.Now + LongestHandover;
        NoteEnd();
        Hold.LetGo(this);
    }

    /// <summary>Ends the running cutscene at once.</summary>
    internal void Abandon()
    {
        foreach (var man in PlayerCtrs) Faults.Guard(man, "end of a cutscene", man.KillCurrnetState);
        EndWhenAllAreDone();
    }

    protected override void Awake()
    {
        Instance = this;
        OnTimelineStart += _ => aiMatch.ShowUI(false);
        OnTimelineOver += _ => aiMatch.ShowUI(true);
        btnSkip.onClick.Add(SkipTimeline);
        offers.OnTaken += OnOfferTaken;
    }

    protected override void Update()
    {
        if (CurrentType == TimelineType.None) return;
        if (DeviceWatch.Playing && BackKey.TakeSkip()) SkipTimeline();
        timer += Clock.Delta;
        hint.alpha = Math.Clamp((timer - SkipAfter) / HintFadeSeconds, 0, 1);
        // a substitution is shown before any restart
        if (HandsOver && (Clock.Now >= handoverEnd || aiMatch.HasChanges)) Abandon();
        if (timer < LongestSeconds) return;
        Log.Error($"The cutscene {CurrentType} does not end.");
        Abandon();
    }

    protected override void LateUpdate()
    {
        var action = AfterCast;
        AfterCast = null;
        action?.Invoke();
    }

    private void OnOfferTaken(VideoOffer offer)
    {
        // the scene may have ended behind the video
        if (CurrentType == TimelineType.None) return;
        if (offer != VideoOffer.SkipMatch) SkipReplay = CurrentType is TimelineType.NormalCelebration or TimelineType.Foul;
        timer = SkipAfter;
        SkipTimeline();
        if (!HandsOver) Abandon();
    }

    private void GiveBackToMatch()
    {
        shared = Leader = null;
        AfterCast = null;
        timelineUI.SetActive(false);
        Players.ResetSkipMark();
        Players.TakeOverBallWithPhysics(false);
        Officials.SkipAIUpdate = false;
        aiMatch.Ball.Owner.SetActive(true);
    }

    /// <param name="hidden">Null shows every player.</param>
    private void ShowAllBut(Predicate<TimelinePlayerControler>? hidden)
    {
        foreach (var man in PlayerCtrs)
            if (!man.isOfficials) man.Owner.SetActive(hidden?.Invoke(man) != true);
    }
}
