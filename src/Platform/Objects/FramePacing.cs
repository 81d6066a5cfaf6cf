using System.Diagnostics;

namespace Platform;

/// <summary>Keeps the frames in the rhythm of the display, or in that of the target rate where it is slower.</summary>
internal sealed class FramePacing
{
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double last, owed;

    /// <summary>Waits until the next frame is due and gives the seconds since the last one.</summary>
    public float Next()
    {
        var period = 1.0 / Math.Max(1, Clock.TargetRate);
        var now = watch.Elapsed.TotalSeconds;
        // nearly a whole period is over when the display itself held the last picture back
        if (now - last < period * .9) now = WaitUntil(last + period);
        var passed = now - last;
        last = now;
        return (float)Even(passed, 1 / Loop.Host.RefreshHz, ref owed);
    }

    /// <summary>
    /// Pictures are shown at even steps, whenever they were calculated. So things must move by even steps too:
    /// times near to whole steps are evened, and the rest is made up for little by little.
    /// </summary>
    internal static double Even(double passed, double step, ref double owed)
    {
        var even = Math.Round(passed / step) * step;
        if (even == 0 || Math.Abs(passed - even) > step * .12)
        {
            var all = Math.Max(0, passed + owed);
            owed = 0;
            return all;
        }
        owed += passed - even;
        var back = owed / 4;
        owed -= back;
        return even + back;
    }

    /// <summary>Sleeps as long as that is exact, then spins. Gives the time that was asked for, so that no rest adds up.</summary>
    private double WaitUntil(double due)
    {
        while (true)
        {
            var left = due - watch.Elapsed.TotalSeconds;
            if (left <= 0) return due;
            if (left > .002) Thread.Sleep((int)((left - .001) * 1000));
            else Thread.SpinWait(50);
        }
    }
}
