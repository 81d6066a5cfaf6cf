/*
 * Fades its image out over the seconds passed on opening, then closes itself; Pause and Resume
 * hold and continue the fade.
 */
namespace HV;

/// <summary>Covers the screen and fades away.</summary>
public sealed class Win_Fade : WindowBase
{
    private Image image = null!;
    /// <summary>
    /// The largest float stands for no fade running, both before opening and after the end.
    /// </summary>
    private float duration = float.MaxValue, nowTime;
    private bool pause;

    public override void OnOpen(object? parameter)
    {
        // Must be a boxed float; an int or null throws here.
        duration = (float)parameter!;
        image = Owner.GetInChildren<Image>()!;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (pause || duration == float.MaxValue) return;
        nowTime = Math.Clamp(nowTime + deltaTime, 0, duration);
        // A zero duration counts as done at once, avoiding 0 / 0; half a second into 2 gives .25,
        // hence an alpha of .75.
        var part = duration > 0 ? nowTime / duration : 1;
        image.color = image.color with { A = 1 - part };
        if (part < 1) return;
        duration = float.MaxValue;
        Close();
    }

    public Win_Fade Pause()
    {
        pause = true;
        return this;
    }

    public Win_Fade Resume()
    {
        pause = false;
        return this;
    }
}
