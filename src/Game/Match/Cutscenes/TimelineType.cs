namespace HV;

/// <summary>The kinds of cutscenes in a match.</summary>
public enum TimelineType
{
    None,
    March_In,
    NormalCelebration,
    Foul,
    Match_Leave_Half,
    Match_Leave,
    March_In_Half,
    Substitution,
    Injured,
}
