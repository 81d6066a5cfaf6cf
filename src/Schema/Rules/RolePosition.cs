/*
 * Maps the slots of a line-up to the smaller set of positions, so that the left, middle and right
 * slots of a line share one. The result can go straight to PlayerRating.At, where SUB, the answer
 * for all other values, rates 0.
 */
using HV;

namespace Schema.Rules;

/// <summary>
/// Equal names needn't match: the slot CF becomes SS, while ST becomes CF.
/// </summary>
public static class RolePosition
{
    /// <summary>The position at which a player is rated when he fills a role.</summary>
    public static UIPosition Of(UIRole role) => role switch
    {
        UIRole.GK => UIPosition.GK,
        UIRole.LB => UIPosition.LB,
        UIRole.LCB or UIRole.CB or UIRole.RCB => UIPosition.CB,
        UIRole.RB => UIPosition.RB,
        UIRole.LWB => UIPosition.LWB,
        UIRole.LDM or UIRole.CDM or UIRole.RDM => UIPosition.DM,
        UIRole.RWB => UIPosition.RWB,
        UIRole.LM => UIPosition.LM,
        UIRole.LCM or UIRole.CM or UIRole.RCM => UIPosition.CM,
        UIRole.RM => UIPosition.RM,
        UIRole.LAM or UIRole.CAM or UIRole.RAM => UIPosition.AM,
        UIRole.LW => UIPosition.LW,
        UIRole.LF or UIRole.CF or UIRole.RF => UIPosition.SS,
        UIRole.RW => UIPosition.RW,
        UIRole.LS or UIRole.ST or UIRole.RS => UIPosition.CF,
        _ => UIPosition.SUB,
    };
}
