namespace HV;

/// <summary>A slot of a line-up. Stored in saves: never renumber.</summary>
public enum UIRole
{
    GK, LB, LCB, CB, RCB, RB, LWB, LDM, CDM, RDM, RWB, LM, LCM, CM, RCM, RM, LAM, CAM, RAM, LW, LF, CF, RF, RW, LS, ST, RS, SUB,
}
