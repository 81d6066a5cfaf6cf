namespace HV;

/// <summary>What the match controller does.</summary>
public enum AIMatchState
{
    NotStart,

    /// <summary>A period is being set up.</summary>
    Start,

    /// <summary>The first frames of a period are there; lasts one step.</summary>
    FirstFrame,

    /// <summary>The teams walk out before the kick-off.</summary>
    March_In,

    Runing,
    Replay,

    /// <summary>Behind a window.</summary>
    Pause,

    /// <summary>A card, an injury or a substitution is shown.</summary>
    TimeLine,

    Leave_TiemLine,
    Leave_Half_TiemLine,

    /// <summary>The teams come back for a later period.</summary>
    March_In_Half,

    End,
}
