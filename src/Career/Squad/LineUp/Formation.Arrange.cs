using PlayerRole = HVLevel.PlayerRole;

namespace Common;

public partial class Formation
{
    private const int FullTeam = 11;

    /// <summary>How far from the middle of his own goal line a player is still taken for the goalkeeper, squared.</summary>
    private const float GoalArea = .0025f;

    /// <summary>Roles by place: from the left side to the right, from the own goal to the other.</summary>
    private static readonly PlayerRole[][] grid =
    [
        [PlayerRole.LB, PlayerRole.LB, PlayerRole.LM, PlayerRole.LM, PlayerRole.CF],
        [PlayerRole.CB, PlayerRole.DM, PlayerRole.CM, PlayerRole.AM, PlayerRole.CF],
        [PlayerRole.CB, PlayerRole.DM, PlayerRole.CM, PlayerRole.AM, PlayerRole.CF],
        [PlayerRole.CB, PlayerRole.DM, PlayerRole.CM, PlayerRole.AM, PlayerRole.CF],
        [PlayerRole.RB, PlayerRole.RB, PlayerRole.RM, PlayerRole.RM, PlayerRole.CF],
    ];

    /// <summary>Gives every slot the role that fits its place.</summary>
    /// <param name="reorder">Sorts the slots by role and place.</param>
    /// <param name="preset">Slots that have a role keep it.</param>
    public void Arrange(bool reorder, bool preset)
    {
        foreach (var entry in Entrys) entry.Position = Vector2.Clamp(entry.Position, -Vector2.One, Vector2.One);
        List<FormationEntry> open = [.. Entrys.Where(e => !preset || e.Role == FormationEntry.NoRole)];
        foreach (var entry in open) entry.Role = RoleAt(entry.Position);
        if (open.Count > 0 && Entrys.Count >= FullTeam && open[0] == Entrys[0]) open[0].Role = PlayerRole.GK;
        if (Entrys.TrueForAll(e => e.Role != PlayerRole.GK) && open.MinBy(FromGoal) is { } last && FromGoal(last) < GoalArea) last.Role = PlayerRole.GK;
        if (reorder) Entrys = [.. Entrys.OrderBy(e => e.Role).ThenBy(e => e.Position.Y).ThenBy(e => e.Position.X)];
    }

    private static float FromGoal(FormationEntry entry) => Vector2.DistanceSquared(entry.Position, -Vector2.UnitX);

    private static PlayerRole RoleAt(Vector2 place)
    {
        var row = Math.Clamp(grid.Length - 1 - (int)((place.Y + 1) / 2 * grid.Length), 0, grid.Length - 1);
        var column = Math.Clamp((int)((place.X + 1) / 2 * grid[row].Length), 0, grid[row].Length - 1);
        return grid[row][column];
    }
}
