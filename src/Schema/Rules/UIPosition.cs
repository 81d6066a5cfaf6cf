namespace HV;

/// <summary>A playing position. Stored in saves and in the player file: never renumber.</summary>
public enum UIPosition
{
    GK, LB, CB, RB, LWB, DM, RWB, LM, CM, RM, AM, LW, SS, RW, CF, SUB, COUNT,
}
