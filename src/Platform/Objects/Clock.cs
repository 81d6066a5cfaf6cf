namespace Platform;

/// <summary>All times are seconds.</summary>
public static class Clock
{
    /// <summary>Game time of this frame: at most 0.1, times <see cref="Scale"/>.</summary>
    public static float Delta { get; internal set; }

    /// <summary>Time of this frame, at most 0.1, not scaled.</summary>
    public static float Unscaled { get; internal set; }

    /// <summary>Game time since the start.</summary>
    public static float Now => (float)Time;

    public static float Scale { get; set; } = 1;
    public static float FixedDelta { get; set; } = .02f;

    /// <summary>Real time since the start, never clamped.</summary>
    public static double Real { get; internal set; }

    public static int Frame { get; internal set; }

    /// <summary>Frames a second that the loop waits for.</summary>
    public static int TargetRate { get; set; } = 60;

    /// <summary>The calendar; tests set their own.</summary>
    public static Func<DateTime> Local { get; set; } = () => DateTime.Now;
    public static Func<DateTime> Utc { get; set; } = () => DateTime.UtcNow;

    internal static double Time { get; set; }

    /// <summary>Frame times are rounded; nothing should last a frame longer for that.</summary>
    internal const double Rounding = 1e-5;

    internal static void Reset()
    {
        Delta = Unscaled = 0;
        Real = Time = 0;
        Frame = 0;
        Scale = 1;
        FixedDelta = .02f;
        TargetRate = 60;
        Local = () => DateTime.Now;
        Utc = () => DateTime.UtcNow;
    }
}
