namespace HV;

/// <summary>Lies over the highlights after a match, and lets keys and gamepad press its two buttons.</summary>
public sealed class HighlightOverlay : Component
{
    /// <summary>Leaves the highlights.</summary>
    public Button skip_icon = null!;

    /// <summary>Goes on to the next one.</summary>
    public Button Button = null!;

    protected override void Update()
    {
        if (!DeviceWatch.Playing) return;
        // while the way out is hidden, any press shows it
        if (BackKey.TakeInPlay() || Input.KeyDown(Keys.PadEast)) (skip_icon.Owner.ActiveSelf ? skip_icon : Button).onClick.Invoke();
        else if (Input.KeyDown(Keys.Enter) || Input.KeyDown(Keys.PadSouth)) Button.onClick.Invoke();
    }
}
