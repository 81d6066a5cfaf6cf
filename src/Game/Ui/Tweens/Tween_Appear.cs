namespace Common;

/// <summary>Fades its object in whenever it appears, also while the game stands still.</summary>
public sealed class Tween_Appear : Component
{
    // what can't be seen at all is passed by when keys look for something to act on
    private const float Faintest = .02f;

    // the frame in which a window opens takes long
    private const float LongestStep = 1 / 30f;

    public float seconds = .12f;

    private CanvasGroup group = null!;

    protected override void Awake() => group = Owner.AddComponentNotExist<CanvasGroup>();
    protected override void OnEnable() => group.alpha = Faintest;
    protected override void OnDisable() => group.alpha = 1;

    protected override void Update()
    {
        if (group.alpha < 1) group.alpha = MathF.Min(1, group.alpha + MathF.Min(Clock.Unscaled, LongestStep) / seconds);
    }
}
