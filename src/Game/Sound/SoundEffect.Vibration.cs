namespace Common;

public sealed partial class SoundEffect
{
    private const int LongMilliseconds = 150;

    private DateTime lastVibration;

    public bool VibrateOn
    {
        get => Prefs.GetInt("vibrate", 0) == 1;
        set => Prefs.SetInt("vibrate", value ? 1 : 0);
    }

    /// <param name="interval">Seconds that must have passed since the last time.</param>
    /// <param name="duration">Milliseconds.</param>
    public void Vibrate(float interval, int duration)
    {
        if (!VibrateOn || (Clock.Local() - lastVibration).TotalSeconds <= interval) return;
        Log.Info("<color=#00ffff>Vibrate</color>");
        Device.Vibrate(duration);
        lastVibration = Clock.Local();
    }

    public void LongVibrate(float interval) => Vibrate(interval, LongMilliseconds);
}
