namespace HV;

/// <summary>What the camera shows: open play or a set piece.</summary>
public enum InGameCameraModel
{
    NORMAL,
    PENALTY,
    FREE_KICK,
    GOAL_KICK,
    CORNER,
    ThrowIn,
}
