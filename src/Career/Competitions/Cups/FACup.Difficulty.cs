/*
 * Rates how hard the user's next cup match is by looking up a table. A standalone cup goes by
 * difficulty setting and round; a career cup goes by the winning streak, joined with the kind of
 * cup in a master league and with the setting elsewhere.
 */
using static HV.CupRules;

namespace HV;

public sealed partial class FACup
{
    // A standalone cup: a row for each setting, a column for each round.
    private static readonly float[][] matchDifficulty =
    [
        [0, .5f, 1, .5f, 1, 1.5f, 2], [1, 1.5f, 2, 1.5f, 2, 3, 4], [2, 3, 4, 3, 4, 5, 6], [4, 5, 6, 7, 5, 6, 8], [6, 7, 8, 9, 7, 8, 10],
    ];

    /// <summary>
    /// From the third row on, each equals the row one setting lower in the table above.
    /// </summary>
    private static readonly float[][] womenMatchDifficulty =
    [
        [0, .5f, 1, .5f, 1, 1, 1.5f], [.5f, 1, 1.5f, 1, 1.5f, 2, 3], [1, 1.5f, 2, 1.5f, 2, 3, 4], [2, 3, 4, 3, 4, 5, 6], [4, 5, 6, 7, 5, 6, 8],
    ];

    /// <summary>A row for each kind of cup, a column for each run of the user.</summary>
    private static readonly float[,] MasterLeagueMatchDifficulty = { { 0, .5f, 1 }, { 1, 1.5f, 2 }, { 2, 4, 5 }, { 4, 5, 6 }, { 6, 7, 8 } };

    public float Difficulty()
    {
        if (RegionalLeague == null)
        {
            var byRound = (Rules.type == FACupGroupsData.WomenWorldCup ? womenMatchDifficulty : matchDifficulty)[DifficultySetting];
            // Rounds past the seventh keep the last column, and those below 1 take the first.
            return byRound[Math.Clamp(Round, 1, byRound.Length) - 1];
        }
        var form = WinningStreak.Column(archive.WinningStreak);
        if (RegionalLeague.IsMasterLeague)
        {
            var row = Rules.detailType switch { DetailType.LeagueCup => 1, DetailType.LeagueSuperCup => 2, _ => 3 };
            return MasterLeagueMatchDifficulty[row, form];
        }
        // Super cups ignore the actual streak and count as a winning run.
        var isSuperCup = Rules.detailType is DetailType.LeagueSuperCup or DetailType.IntercontinentalSuperCup;
        return WinningStreak.Difficulty(DifficultySetting, isSuperCup ? WinningStreak.WinningColumn : form);
    }
}
