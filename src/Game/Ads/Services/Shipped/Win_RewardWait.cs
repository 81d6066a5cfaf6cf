namespace HV;

/// <summary>The short wait that a reward costs. It runs in real time and takes all input.</summary>
[Order(-300)]
public sealed class Win_RewardWait : WindowBase
{
    public const string Id = "UI/Windows/Win_RewardWait";
    public const float Seconds = 3;

    /// <summary>The second half of a double click is not meant for the cancel button.</summary>
    private const float DeafSeconds = .3f;

    public Slider bar = null!;
    public StringID reward = null!;

    private Action<bool>? ended;
    private double began;
    private float? scaleBefore;
    private bool waited;

    private float Passed => (float)(Clock.Real - began);

    /// <summary>False when no window may open now. Else the action learns once whether the user waited to the end.</summary>
    internal static bool Open(bool pause, Action<bool> ended)
    {
        if (ViewManager.Instance.OpenWindow<Win_RewardWait>(Id, onTop: true) is not { } window) return false;
        window.ended = ended;
        if (!pause) return true;
        window.scaleBefore = Clock.Scale;
        Clock.Scale = 0;
        return true;
    }

    public override void OnOpen(object? parameter) => began = Clock.Real;

    /// <summary>It lies on the top layer: a window that opens meanwhile does not hide it.</summary>
    public override void OnOccludedByOtherWin(WindowBase other) { }

    public override void OnClose()
    {
        Resume();
        base.OnClose();
        ended?.Invoke(waited);
    }

    /// <param name="textId">Names what is waited for.</param>
    public void Announce(string textId) => reward.SetString(textId);

    public void Cancel()
    {
        if (Passed >= DeafSeconds) Close();
    }

    protected override void Update()
    {
        var back = BackKey.Take() || BackKey.TakeInPlay();
        Input.State.UseAll();
        bar.SetQuiet(MathF.Min(1, Passed / Seconds));
        waited = Passed >= Seconds;
        if (waited || back) Close();
    }

    protected override void OnDestroy() => Resume();

    private void Resume()
    {
        if (scaleBefore is { } scale) Clock.Scale = scale;
        scaleBefore = null;
    }
}
