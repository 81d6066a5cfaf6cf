namespace Platform;

/// <summary>Waits seconds of game time.</summary>
public sealed record WaitSeconds(float Seconds);

/// <summary>Waits seconds of real time, whatever the time scale.</summary>
public sealed record WaitReal(float Seconds);

/// <summary>Waits until the answer is true, asked once a frame.</summary>
public sealed record WaitUntil(Func<bool> Ready);

/// <summary>Waits for the next fixed step.</summary>
public sealed class WaitFixed
{
    public static readonly WaitFixed I = new();
    private WaitFixed() { }
}

/// <summary>Waits until this frame's picture is drawn.</summary>
public sealed class EndOfFrame
{
    public static readonly EndOfFrame I = new();
    private EndOfFrame() { }
}
