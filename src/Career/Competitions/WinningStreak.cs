namespace HV;

/// <summary>The user's run in a competition: wins count upwards, matches without a win downwards. Opponents adapt to it.</summary>
internal static class WinningStreak
{
    public const int WinningColumn = 2;

    private const int WinningRun = 4, LosingRun = -3;

    private static readonly float[,] BySetting = { { 1, 1.5f, 2 }, { 2, 3, 4 }, { 4, 5, 6 }, { 6, 7, 8 }, { 8, 9, 10 } };

    public static int After(int streak, CupMatchBase match) =>
        !match.IsDraw() && match.GetWinner() == match.UserTeam ? Math.Max(streak, 0) + 1 : Math.Min(streak, 0) - 1;

    /// <summary>The column of the difficulty tables: losing run, none, winning run.</summary>
    public static int Column(int streak) => streak <= LosingRun ? 0 : streak >= WinningRun ? WinningColumn : 1;

    /// <summary>In a career that follows the user's setting.</summary>
    public static float Difficulty(int setting, int column) => BySetting[setting, column];
}
