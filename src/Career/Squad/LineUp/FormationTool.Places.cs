/*
 * Turns the roles of a line-up into places and roles for the match engine, and finds free roles. A
 * role is first folded, so that attacking midfielders share a line with the forwards, then matched
 * to one of five lines. The line gives x, and the number of roles in it decides how y is spread.
 * Settle uses the same side step as the placing, so both agree.
 */
using PlayerRole = HVLevel.PlayerRole;

namespace HV;

public static partial class FormationTool
{
    /// <summary>
    /// Gives five slots, from left to right: -.9, -.45, 0, .45 and .9.
    /// </summary>
    private const float Left = -.9f, Width = 2.25f, Step = Width / 5;

    /// <summary>Every role that a line-up may hold.</summary>
    private static readonly UIRole[] allRoles =
        [.. Enum.GetValues<UIRole>().Where(r => r is not (UIRole.LF or UIRole.CF or UIRole.RF or UIRole.SUB))];

    /// <summary>Where a role stands when all others are taken too.</summary>
    public static Vector2 getUIRole2DPos(UIRole role) => ConvertUIRoleToAIRole(role, allRoles).Position;

    /// <summary>Where a role stands in a line-up: players spread over their line.</summary>
    public static FormationEntry ConvertUIRoleToAIRole(UIRole role, IEnumerable<UIRole> roles)
    {
        var r = Fold(role);
        if (r == UIRole.GK) return new FormationEntry { Role = PlayerRole.GK, Position = -Vector2.UnitX };
        if (LineOf(r) is not { } line) return new FormationEntry();
        var others = InLine(line, roles);
        // Across grows from left to right but y falls, hence the minus.
        return new FormationEntry { Role = EngineRole(r), Position = new Vector2(line.X, -Across(StepAside(r, others, line), others, line)) };
    }

    /// <summary>The role whose place he really takes in a line-up.</summary>
    public static UIRole Settle(UIRole role, IEnumerable<UIRole> roles)
    {
        var r = Fold(role);
        if (LineOf(r) is not { } line) return role;
        var settled = StepAside(r, InLine(line, roles), line);
        // An unmoved player keeps his unfolded role; a moved one is unfolded again: CAM beside LAM
        // alone becomes RAM.
        return settled == r ? role
            : settled == UIRole.LF ? UIRole.LAM
            : settled == UIRole.RF ? UIRole.RAM
            : settled;
    }

    /// <summary>The free role nearest to one; for a man without a role, nearest to his natural position.</summary>
    public static UIRole NearestFreeRole(UIRole role, UIPosition natural, IEnumerable<UIRole> taken)
    {
        if (role is < UIRole.GK or >= UIRole.SUB) role = allRoles.FirstOrDefault(r => ConvertUIRoleToUIPosition(r) == natural, UIRole.CAM);
        // Distances are measured in a full line-up, so taken roles don't shift the places. At
        // least one role must be free, as MinBy throws on an empty sequence of enum values.
        return allRoles.Except(taken).MinBy(free => Vector2.Distance(getUIRole2DPos(free), getUIRole2DPos(role)));
    }

    private static List<UIRole> InLine(Line line, IEnumerable<UIRole> roles) => [.. roles.Select(Fold).Where(line.Holds)];

    /// <summary>With one neighbour only, the player in the middle steps to the other side.</summary>
    private static UIRole StepAside(UIRole r, List<UIRole> others, Line line)
    {
        // The list counts the player himself, so 2 means one companion. CB beside LCB alone moves
        // to RCB, which puts the pair at y -.45 and .45.
        if (r != line.Middle || others.Count is not (2 or 3) || (others.Count == 3 && !line.IsWide)) return r;
        return (others.Contains(r - 1), others.Contains(r + 1)) switch
        {
            (true, false) => r + 1,
            (false, true) => r - 1,
            _ => r,
        };
    }

    private static float Across(UIRole r, List<UIRole> others, Line line)
    {
        switch (others.Count)
        {
            case 0 or > 5: return 0;
            case 4:
                var before = others.Count(o => o < r);
                // Four different roles spread evenly, whichever slot is empty: about -.84, -.28,
                // .28 and .84.
                return Width / 8 - Width / 2 + Width / 4 * before;
            // A narrow line starts one slot further in, so its three roles stand at -.45, 0 and
            // .45.
            default: return Left + Step * (r - line.First + (line.IsWide ? 0 : 1));
        }
    }

    /// <summary>The engine knows attacking midfielders as forwards.</summary>
    private static UIRole Fold(UIRole role) => role switch
    {
        UIRole.LAM => UIRole.LF,
        UIRole.CAM => UIRole.CF,
        UIRole.RAM => UIRole.RF,
        _ => role,
    };

    private static Line? LineOf(UIRole role) => role switch
    {
        >= UIRole.LB and <= UIRole.RB => new(UIRole.LB, UIRole.CB, UIRole.RB, -.8f),
        >= UIRole.LWB and <= UIRole.RWB => new(UIRole.LWB, UIRole.CDM, UIRole.RWB, -.4f),
        >= UIRole.LM and <= UIRole.RM => new(UIRole.LM, UIRole.CM, UIRole.RM, 0),
        >= UIRole.LW and <= UIRole.RW => new(UIRole.LW, UIRole.CF, UIRole.RW, .4f),
        >= UIRole.LS and <= UIRole.RS => new(UIRole.LS, UIRole.ST, UIRole.RS, .8f),
        _ => null,
    };

    /// <summary>
    /// Arms are tried in order: LB must come before the range up to RCB, or it would become CB.
    /// </summary>
    private static PlayerRole EngineRole(UIRole role) => role switch
    {
        UIRole.LB => PlayerRole.LB,
        UIRole.RB => PlayerRole.RB,
        <= UIRole.RCB => PlayerRole.CB,
        <= UIRole.RWB => PlayerRole.DM,
        UIRole.LM => PlayerRole.LM,
        UIRole.RM => PlayerRole.RM,
        <= UIRole.RCM => PlayerRole.CM,
        _ => PlayerRole.CF,
    };

    private sealed record Line(UIRole First, UIRole Middle, UIRole Last, float X)
    {
        public bool IsWide => Last - First == 4;
        public bool Holds(UIRole role) => role >= First && role <= Last;
    }
}
