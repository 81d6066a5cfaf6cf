namespace HV;

/// <summary>How the user leaves a match of a standalone cup.</summary>
public enum CupExit
{
    Played,
    Simulated,

    /// <summary>Simulated, and its score is shown only among those of its round.</summary>
    Unannounced,
}
