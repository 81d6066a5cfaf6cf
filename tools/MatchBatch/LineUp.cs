using Common;
using HV;

namespace MatchBatch;

/// <summary>A line-up as the game's window arranges it.</summary>
internal static class LineUp
{
    private static readonly string[]
        backs = ["", "CB", "LCB RCB", "LCB CB RCB", "LB LCB RCB RB", "LB LCB CB RCB RB"],
        holding = ["", "CDM", "LDM RDM", "LDM CDM RDM", "LWB LDM RDM RWB", "LWB LDM CDM RDM RWB"],
        middle = ["", "CM", "LCM RCM", "LCM CM RCM", "LM LCM RCM RM", "LM LCM CM RCM RM"],
        attacking = ["", "CAM", "LAM RAM", "LM CAM RM", "LM LAM RAM RM", "LM LAM CAM RAM RM"],
        front = ["", "ST", "LS RS", "LW ST RW", "LW LS RS RW", "LW LS ST RS RW", "LW CAM LS ST RS RW", "LW LAM RAM LS ST RS RW"];

    /// <summary>
    /// The keeper's place and those of the others, back to front. The text counts the men of three or four lines, as in 3-5-2, or names
    /// their roles, as in "LCB CB RCB LWB LCM CM RCM RWB LS RS". With fewer than ten of them the side plays short of men.
    /// </summary>
    public static FormationEntry[] Read(string text)
    {
        var names = char.IsDigit(text.FirstOrDefault()) ? Lines([.. text.Split('-').Select(int.Parse)]) : text;
        UIRole[] roles = [UIRole.GK, .. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<UIRole>)];
        if (roles.Length > MatchSetup.MostOnPitch) throw new ArgumentException($"{text} has too many men");
        return [.. roles.Select(role => FormationTool.ConvertUIRoleToAIRole(role, roles))];
    }

    private static string Lines(int[] men) => men switch
    {
        [var back, var mid, var top] => $"{backs[back]} {middle[mid]} {front[top]}",
        [var back, var deep, var high, var top] => $"{backs[back]} {holding[deep]} {attacking[high]} {front[top]}",
        _ => throw new ArgumentException("a line-up has three or four lines"),
    };
}
