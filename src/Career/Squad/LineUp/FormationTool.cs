using Schema.Rules;
using PlayerRole = HVLevel.PlayerRole;

namespace HV;

/// <summary>Translates between roles, positions, lines and the places of the match engine.</summary>
public static partial class FormationTool
{
    /// <summary>In the engine's units: how far from the middle the wide positions begin, and where the strikers stand.</summary>
    private const float WingBackLane = .6f, WingerLane = .3f, FrontLine = .8f;

    /// <summary>Groups of similar positions, for wages and prices.</summary>
    public enum PositionWithLine { GK, SB, CB, DM, CM_AM, WF, CF }

    public static UIPosition ConvertUIRoleToUIPosition(UIRole role) => RolePosition.Of(role);

    public static PositionWithLine Convert2LinePos(UIPosition position) => position switch
    {
        UIPosition.GK => PositionWithLine.GK,
        UIPosition.LB or UIPosition.RB or UIPosition.LWB or UIPosition.RWB => PositionWithLine.SB,
        UIPosition.CB => PositionWithLine.CB,
        UIPosition.DM => PositionWithLine.DM,
        UIPosition.CM or UIPosition.AM => PositionWithLine.CM_AM,
        UIPosition.LM or UIPosition.RM or UIPosition.LW or UIPosition.RW => PositionWithLine.WF,
        _ => PositionWithLine.CF,
    };

    /// <summary>A player's natural position as the match engine names it.</summary>
    public static PlayerRole ConvertUIPositionToAIRole(UIPosition position) => position switch
    {
        UIPosition.GK => PlayerRole.GK,
        UIPosition.LB => PlayerRole.LB,
        UIPosition.CB => PlayerRole.CB,
        UIPosition.RB => PlayerRole.RB,
        UIPosition.LWB or UIPosition.DM or UIPosition.RWB => PlayerRole.DM,
        UIPosition.LM => PlayerRole.LM,
        UIPosition.CM => PlayerRole.CM,
        UIPosition.RM or UIPosition.AM => PlayerRole.RM,
        _ => PlayerRole.CF,
    };

    /// <summary>Reads a place of the engine back. Unlike the places that it is given, this takes negative y for the left.</summary>
    public static UIPosition ConvertAIRoleToUIPosition(FormationEntry entry) => (entry.Role, entry.Position.X, entry.Position.Y) switch
    {
        (PlayerRole.GK, _, _) => UIPosition.GK,
        (PlayerRole.CB, _, _) => UIPosition.CB,
        (PlayerRole.LB, _, _) => UIPosition.LB,
        (PlayerRole.RB, _, _) => UIPosition.RB,
        (PlayerRole.DM, _, <= -WingBackLane) => UIPosition.LWB,
        (PlayerRole.DM, _, >= WingBackLane) => UIPosition.RWB,
        (PlayerRole.DM, _, _) => UIPosition.DM,
        (PlayerRole.CF, >= FrontLine, <= -WingerLane) => UIPosition.LW,
        (PlayerRole.CF, >= FrontLine, >= WingerLane) => UIPosition.RW,
        _ => UIPosition.CF,
    };

    /// <summary>Formations have no codes of their own; all share this one.</summary>
    public static int ConvertFormationToCode(IEnumerable<UIRole> roles) => 0;

    /// <summary>The other position on the same side that a player can take as well; empty for those in the middle.</summary>
    public static List<UIPosition> GetSimilarPosition(UIPosition position) => position switch
    {
        UIPosition.LB or UIPosition.LWB => [UIPosition.LWB, UIPosition.LB],
        UIPosition.LM or UIPosition.LW => [UIPosition.LM, UIPosition.LW],
        UIPosition.RB or UIPosition.RWB => [UIPosition.RWB, UIPosition.RB],
        UIPosition.RM or UIPosition.RW => [UIPosition.RM, UIPosition.RW],
        _ => [],
    };

    /// <summary>Such as 4-4-2: defenders, midfielders, wingers and strikers.</summary>
    public static string GetFormationName(IEnumerable<UIRole> roles)
    {
        var lines = roles.CountBy(NameGroup).ToDictionary();
        return $"{lines.GetValueOrDefault(1)}-{lines.GetValueOrDefault(2)}-{lines.GetValueOrDefault(3)}";
    }

    private static int NameGroup(UIRole role) => role switch
    {
        UIRole.GK => 0,
        <= UIRole.RB => 1,
        <= UIRole.RAM => 2,
        <= UIRole.RS => 3,
        _ => -1,
    };
}
