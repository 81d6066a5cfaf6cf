namespace HV;

/// <summary>How far a match is from its end. It never goes back.</summary>
internal enum MatchRun
{
    /// <summary>From the loading window to the last whistle.</summary>
    On,

    /// <summary>It was played to its end or is being left; its engine still has to stop.</summary>
    Ending,

    Stopped,
}
