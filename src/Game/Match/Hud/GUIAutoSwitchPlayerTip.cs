using Proposal = (HV.InGamePlayer Leaving, HV.InGamePlayer Entering);

namespace HV;

/// <summary>Proposes a substitution for ten seconds. The mouse, Enter or the gamepad's back button accepts it.</summary>
public sealed class GUIAutoSwitchPlayerTip : Component
{
    private const float Seconds = 10, FadeSeconds = .2f, PunchSeconds = .4f, LastFadeSeconds = .1f;

    private static readonly Color Accepted = new(.913f, 1, .43f);

    public SubstitutionCard Out = null!, In = null!;

    /// <summary>The place that one takes from the other: his own may be elsewhere.</summary>
    public SceneObject pos = null!;

    public Button btn = null!;
    public CustomProgressBar progressBar = null!;
    public CanvasGroup group = null!;

    private Proposal? CurrentData;
    private Func<Proposal?>? onComplete;
    private Action<Proposal>? SwitchAction;

    /// <summary>The share of the time that has passed.</summary>
    private float value;

    public bool Working => Owner.ActiveSelf;

    /// <param name="onComplete">Is asked for another proposal when one has ended; null closes the panel.</param>
    public void Show(Proposal data, Func<Proposal?> onComplete, Action<Proposal> SwitchAction)
    {
        this.onComplete = onComplete;
        this.SwitchAction = SwitchAction;
        Fill(data);
        Owner.SetActive(true);
        OnEnableAnim();
    }

    protected override void Awake() => btn.onClick.Add(Accept);

    /// <summary>After a scene that hid it the user has all the time again. One that was just going away does not come back.</summary>
    protected override void OnEnable()
    {
        value = 0;
        if (CurrentData == null) Owner.SetActive(false);
    }

    protected override void Update()
    {
        // it waits below a pause
        if (CurrentData == null || !Focus.Blocked) return;
        // Enter also skips the scene that may have ended just now
        if (TimelineMgr.Instance is not { JustEnded: true } && (Input.KeyDown(Keys.Enter) || Input.KeyDown(Keys.PadBack)))
        {
            Accept();
            return;
        }
        value = MathF.Min(1, value + Clock.Delta / Seconds);
        progressBar.Value = 1 - value;
        if (value == 1) DoNext(switching: false);
    }

    private void Fill(Proposal data)
    {
        CurrentData = data;
        value = 0;
        GUIPlayer.UpdatePositionUI(data.Leaving.clubPlayer, pos, isStarter: false);
        Out.Fill(data.Leaving);
        In.Fill(data.Entering);
    }

    private void Accept()
    {
        if (CurrentData is not { } data) return;
        SwitchAction?.Invoke(data);
        DoNext(switching: true);
    }

    private void DoNext(bool switching)
    {
        CurrentData = null;
        if (onComplete?.Invoke() is { } next) Fill(next);
        else OnDisableAnim(switching).OnDone(() => Owner.SetActive(CurrentData != null));
    }

    private void OnEnableAnim()
    {
        Tween.Of(group).Kill();
        group.alpha = 0;
        group.FadeTo(1, FadeSeconds).Ease(Ease.InCirc);
        btn.Get<Image>()!.color = Color.White;
    }

    private Tween OnDisableAnim(bool switching)
    {
        Tween.Of(group).Kill();
        group.alpha = 1;
        if (!switching) return group.FadeTo(0, FadeSeconds).Ease(Ease.OutCirc);
        btn.Get<Image>()!.color = Accepted;
        group.FadeTo(0, LastFadeSeconds).Ease(Ease.OutCirc).Delay(PunchSeconds - LastFadeSeconds);
        return btn.Owner.GetInChildren<Label>()!.Transform.PunchScale(new Vector3(1.03f), PunchSeconds);
    }
}
