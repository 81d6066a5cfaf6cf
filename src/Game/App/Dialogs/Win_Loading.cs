namespace HV;

/// <summary>A bar that follows the loading of scenes.</summary>
public sealed class Win_Loading : WindowBase
{
    public Slider slider = null!;

    private float shown;

    public LoadingSceneProgress? loadingProgress { get; set; }

    public override void OnOpen(object? parameter)
    {
        slider.value = 0;
        slider.direction = LanguageSetting.language == LanguageSetting.eLanguage.AR ? Direction.RightToLeft : Direction.LeftToRight;
    }

    protected override void Update()
    {
        if (loadingProgress == null || loadingProgress.GetProgress == shown) return;
        shown = loadingProgress.GetProgress;
        Tween.Of(slider).Kill(false);
        Tween.To(v => slider.value = v, slider.value, shown, .1f).Bind(slider);
    }
}
