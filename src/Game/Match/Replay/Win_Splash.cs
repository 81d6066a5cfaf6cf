namespace HV;

/// <summary>The wipe between the match and a replay. It covers the whole picture from its fade-in to its fade-out; both may be told twice.</summary>
public sealed class Win_Splash : WindowBase
{
    private const float CoverSeconds = .25f, HoldSeconds = .95f, UncoverSeconds = .3f, LongestSeconds = 1.6f;

    /// <summary>So far from the middle the bands are out of sight on the widest screen; the sign drifts a little while they rest.</summary>
    private const float Outside = 3700, Drift = 70;

    /// <summary>The match needs nearly so long to show what follows a replay: another scene, or everybody in place for a restart.</summary>
    private const float HandoverSeconds = .2f;

    public RectTransform bands = null!, sign = null!;

    private Action? fadeInAction, fadeOutAction;
    private Tween? sweep;
    private float timer;

    /// <summary>The picture comes to light again.</summary>
    public bool Uncovers { get; private set; }

    /// <summary>The picture comes to light in a moment.</summary>
    public bool OpensSoon => timer >= CoverSeconds + HoldSeconds - HandoverSeconds;

    public override void OnOpen(object? parameter)
    {
        Run(Splash());
        Sweep(from: -Outside);
        sign.ScaleTo(sign.LocalScale * 1.12f, CoverSeconds + HoldSeconds).Ease(Ease.Linear);
    }

    /// <summary>Ends a wipe whose routine was stopped, as when another window hid it.</summary>
    public override void OnUpdate(float deltaTime)
    {
        timer += deltaTime;
        if (timer <= LongestSeconds) return;
        timer = 0;
        OnSplashAnimationFadeout();
        OnSplashAnimationOver();
    }

    /// <summary>For a cut that is made as the wipe opens: the bands are there from the first picture.</summary>
    public void CoverAtOnce()
    {
        sweep?.Kill();
        Sweep(from: -2 * Drift);
    }

    public Win_Splash Fill(Action? onFadeIn, Action? onFadeOut)
    {
        fadeInAction = onFadeIn;
        fadeOutAction = onFadeOut;
        return this;
    }

    public void OnSplashAnimationFadein() => fadeInAction?.Invoke();
    public void OnSplashAnimationFadeout() => fadeOutAction?.Invoke();
    public void OnSplashAnimationOver() => ViewManager.Instance.CloseWindow(this, withAnim: true);

    private void Sweep(float from)
    {
        bands.AnchoredPosition = new Vector2(from, 0);
        sweep = Tween.Sequence()
            .Append(bands.MoveTo(new Vector2(-Drift, 0), CoverSeconds).Ease(Ease.OutQuad))
            .Append(bands.MoveTo(new Vector2(Drift, 0), HoldSeconds).Ease(Ease.Linear))
            .Append(bands.MoveTo(new Vector2(Outside, 0), UncoverSeconds).Ease(Ease.InSine))
            .Bind(this);
    }

    private IEnumerator Splash()
    {
        yield return new WaitSeconds(CoverSeconds);
        OnSplashAnimationFadein();
        yield return new WaitSeconds(HoldSeconds);
        Uncovers = true;
        OnSplashAnimationFadeout();
        yield return new WaitSeconds(UncoverSeconds);
        OnSplashAnimationFadein();
        OnSplashAnimationFadeout();
        OnSplashAnimationOver();
    }
}
