namespace HV;

/// <summary>Frames are recorded in the first two steps only.</summary>
public enum ReplayStep
{
    Recording,

    /// <summary>A goal was scored a moment ago.</summary>
    AdditionalRecording,

    /// <summary>The ring holds a goal until its celebration is over.</summary>
    WaitCelebration,

    /// <summary>The whole ring is shown.</summary>
    Playing,
}
