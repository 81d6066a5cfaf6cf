namespace HV;

/// <summary>The way the match camera looks.</summary>
public enum MatchCameraMode
{
    /// <summary>Across the pitch, beside the touchline.</summary>
    Parallel,

    /// <summary>Along the pitch.</summary>
    Vertical,
}
