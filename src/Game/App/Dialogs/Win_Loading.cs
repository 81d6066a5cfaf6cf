namespace HV;

/// <summary>A bar that follows the loading of scenes. The window lies above all others until what it covers can be seen.</summary>
public sealed class Win_Loading : WindowBase
{
    /// <summary>Shares of the rest that the bar takes in a second: after the progress, and where that stands still.</summary>
    private const float Quick = 12, Slow = .25f;

    public Slider slider = null!;

    public LoadingSceneProgress? loadingProgress { get; set; }

    public override void OnOpen(object? parameter)
    {
        slider.value = 0;
        slider.direction = LanguageSetting.language == LanguageSetting.eLanguage.AR ? Direction.RightToLeft : Direction.LeftToRight;
    }

    public override void OnOccludedByOtherWin(WindowBase other) { }

    protected override void Update()
    {
        if (loadingProgress is not { GetProgress: var reached }) return;
        var (aim, speed) = reached > slider.value ? (reached, Quick) : ((1 + reached) / 2, Slow);
        if (aim > slider.value) slider.value += (aim - slider.value) * MathF.Min(1, speed * Clock.Unscaled);
    }
}
