namespace HV;

/// <summary>How far a match is from its end. It never goes back.</summary>
internal enum MatchRun
{
    /// <summary>From the loading window to the last whistle.</summary>
    On,

    /// <summary>The result is stored, and the teams leave the pitch.</summary>
    Decided,

    /// <summary>Its engine still has to stop.</summary>
    Ending,

    Stopped,
}
