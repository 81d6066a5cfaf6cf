namespace HV;

/// <summary>
/// Chooses a reward for a video, shows it beside the skip button of a cutscene or replay, and gives it.
/// It is taken by the pointer, or by a key and a button that do nothing else, and not in the picture's first moment.
/// </summary>
public sealed class VideoOffers : Component
{
    /// <summary>What <see cref="Const.SkipMatchBtnPath"/> and the others show on them.</summary>
    public const int TakeKey = Keys.Tab, TakeButton = Keys.PadRightStick;

    private const float LockSeconds = 2, Gap = 16;

    /// <summary>Before that a press was still meant for the ball; then the offer fades in.</summary>
    private const float FirstMoment = 1, FadeSeconds = .2f;

    /// <summary>Does not answer for a moment after an offer appeared, so that a click meant for the offer ends nothing.</summary>
    public Button btnSkip = null!;

    public SceneObject skip_icon = null!;

    /// <summary>So long the skip button waits beside the offer to skip the match.</summary>
    public float skipMatchLockSeconds = LockSeconds;

    private readonly Dictionary<VideoOffer, RewardWithVideo> made = [];
    private float lockedFor, seenFor;

    /// <summary>Of the hint to skip. It loses its key when the mouse clicks it, and no offer may slip below the next click.</summary>
    private float widest;

    /// <summary>A video was watched to its end. Only the match is skipped after the listeners have returned.</summary>
    public event Action<VideoOffer>? OnTaken;

    private TestSample Match => field ??= Owner.GetInParents<TestSample>()!;
    private IngameTacticsMgr Tactics => Match.GetAIMatchListener<IngameTacticsMgr>()!;
    private TeamsData? UserTeam => Match.Fixture.UserTeam;

    private OfferChoice Choice => new(
        AdPlan: ABTest.ad_plan != 0,
        Lead: Match.Socres[Match.UserTeamId] - Match.Socres[Match.OpponentId],
        VideoTurn: TestSample.videoBtnState,
        CanRestore: Tactics.CanRestoreStamina(),
        Fatigue: Match.inGamePlayers[Match.UserTeamId].Max(static player => player.ingameFatigues),
        NeedsMorale: UserTeam is { NeedBoostMorale: true });

    /// <summary>Shows at most one offer, by the score and the state of the user's team.</summary>
    /// <param name="skipMatchPos">The name under which a video for skipping the match is reported.</param>
    public void ShowVideoBtn(string skipMatchPos)
    {
        switch (Choice.Offer)
        {
            case VideoOffer.SkipMatch: ShowSkipMatchBtn(skipMatchPos); break;
            case VideoOffer.RestoreStamina: ShowRestoreStaminaBtn(); break;
            case VideoOffer.BoostMorale: ShowBoostMoraleBtn(); break;
        }
    }

    /// <summary>A friendly is never skipped.</summary>
    public bool ShowSkipMatchBtn(string pos) =>
        Match.Fixture.MatchManager.Type != MatchManagerType.Friendly && Show(VideoOffer.SkipMatch, pos, skipMatchLockSeconds);

    public bool ShowRestoreStaminaBtn(bool cehckFatigues = true) =>
        Choice is { CanRestore: true } choice && (choice.Tired || !cehckFatigues)
        && Show(VideoOffer.RestoreStamina, "boost_stamina_timeline" + Match.Fixture.MatchManager.GetLogTag(), LockSeconds);

    public bool ShowBoostMoraleBtn() =>
        Choice.NeedsMorale && Show(VideoOffer.BoostMorale, "boost_morale_timeline" + Match.Fixture.MatchManager.GetLogTag(), LockSeconds);

    public void HideSkipMatchBtn() => Hide(VideoOffer.SkipMatch);
    public void HideRestoreStaminaBtn() => Hide(VideoOffer.RestoreStamina);
    public void HideBoostMoraleBtn() => Hide(VideoOffer.BoostMorale);

    public void HideAll()
    {
        HideSkipMatchBtn();
        HideRestoreStaminaBtn();
        HideBoostMoraleBtn();
    }

    protected override void Update()
    {
        if (lockedFor > 0 && (lockedFor -= Clock.Delta) <= 0) btnSkip.interactable = true;
        seenFor += Clock.Delta;
        var taken = seenFor >= FirstMoment && DeviceWatch.Playing && (Input.KeyDown(TakeKey) || Input.KeyDown(TakeButton));
        // the hint is as wide as its language makes it
        var hint = skip_icon.Parent!.Rect;
        widest = MathF.Max(widest, hint.Rect.Width);
        foreach (var video in made.Values)
        {
            if (!video.Owner.ActiveSelf) continue;
            video.Owner.Rect.AnchoredPosition = hint.AnchoredPosition - new Vector2(widest + Gap, 0);
            FadeIn(video);
            if (taken) Press(video.Get<Button>()!);
        }
    }

    protected override void OnEnable() => seenFor = widest = 0;

    private static void Press(Button button) => (button.interactable ? button.onClick : button.onLockedClick).Invoke();

    private void FadeIn(RewardWithVideo video)
    {
        var group = video.Get<CanvasGroup>()!;
        group.alpha = Math.Clamp((seenFor - FirstMoment) / FadeSeconds, 0, 1);
        group.interactable = group.blocks = seenFor >= FirstMoment;
    }

    private bool Show(VideoOffer offer, string logName, float lockSeconds)
    {
        if (!made.TryGetValue(offer, out var video)) made[offer] = video = Make(offer);
        lockedFor = lockSeconds;
        seenFor = 0;
        btnSkip.interactable = false;
        skip_icon.SetActive(false);
        video.SetTunnel(logName);
        FadeIn(video);
        video.Owner.SetActive(true);
        return true;
    }

    private RewardWithVideo Make(VideoOffer offer)
    {
        var (name, path) = offer switch
        {
            VideoOffer.SkipMatch => ("skipMatch", Const.SkipMatchBtnPath),
            VideoOffer.RestoreStamina => ("restoreStamina", Const.RestoreStaminaBtnPath),
            _ => ("boostMorale", Const.BoostMoraleBtnPath),
        };
        var button = ResourcesManager.Instance.LoadPrefab(path)!.Clone(Owner);
        button.Name = name;
        var video = button.Get<RewardWithVideo>()!;
        video.OnVideoSucceed.Add(() => Reward(offer));
        return video;
    }

    private void Reward(VideoOffer offer)
    {
        if (!this.Alive()) return;
        // a replay that begins now must not offer the same once more
        if (offer == VideoOffer.RestoreStamina) Tactics.RestoreStamina();
        if (offer == VideoOffer.BoostMorale) UserTeam?.BoostPlayerState(maxLevel: false);
        OnTaken?.Invoke(offer);
        Hide(offer);
        if (offer == VideoOffer.SkipMatch) Match.FakeSimulateMatch();
    }

    private void Hide(VideoOffer offer)
    {
        lockedFor = 0;
        btnSkip.interactable = true;
        skip_icon.SetActive(true);
        made.GetValueOrDefault(offer)?.Owner.SetActive(false);
    }
}
