/*
 * Adds up the user's coins and transfers over a season in one archive, whose coin tables are keyed
 * by the integer values of the enums. The Log methods change that archive and mark the storer
 * dirty, so that the counts are saved with the career. When the season finishes, three events are
 * built from it and a new archive takes its place; choosing a team also starts a new one, while
 * initializing takes up the stored one.
 */
using Srv;
using static HV.EventLog;

namespace HV;

/// <summary>Counts a season's money and transfers, and reports them when it ends.</summary>
public sealed class MasterLeagueLogEventManager(RegionalLeague career, LocalArchives storer) : RegionalLeagueEventListener
{
    private MasterLeagueLogEvent archive = new();

    public RegionalLeague RegionalLeague { get; } = career;

    public void LogGainCoin(int count, IncomeType incomeType, RewardVideoIncome rewardVideoIncome)
    {
        // Video income is booked under its own kind instead of the general RewardVideo key. Both
        // enums share this one table, so equal numbers in them would run together.
        archive.Income.Book(incomeType == IncomeType.RewardVideo ? (int)rewardVideoIncome : (int)incomeType, count);
        storer.MarkDirty();
    }

    public void LogConsumeCoin(int count, ExpenseType expenseType)
    {
        archive.Expenditure.Book((int)expenseType, count);
        storer.MarkDirty();
    }

    public void LogSignPlayer(ClubPlayer player)
    {
        var line = (int)FormationTool.Convert2LinePos(player.position[0]);
        archive.SignCounter++;
        // Only the sum is kept; Mean divides it by the counter at the season's end, so the two
        // must change together.
        archive.SignAblity += player.MainRating;
        archive.SignPlayerByPos.Book(line, 1);
        LogEvent("transfer_ml", "Player_position", line);
        storer.MarkDirty();
    }

    public void LogRefreshScout()
    {
        archive.ScoutRefreshCounter++;
        storer.MarkDirty();
    }

    public void LogReleasePlayer(ClubPlayer player)
    {
        archive.ReleaseCounter++;
        archive.ReleaseAblity += player.MainRating;
        storer.MarkDirty();
    }

    public void OnInitialize()
    {
        // A stored archive carries on the season's counts; without one the league is given an
        // empty one.
        if (RegionalLeague.LogEventArchive is { } stored) archive = stored;
        else StartAnew();
    }

    public void OnChooseTeam() => StartAnew();

    public void OnFinishSeason()
    {
        Param[] season = [new("total_season", RegionalLeague.GetSeasonCount()), new("league_level", RegionalLeague.GetCurrentLeagueLevel())];
        LogEvent("income_ml", [.. Incomes(), .. season]);
        LogEvent("expenditure_ml", [.. Expenses(), .. season]);
        LogEvent("season_transfer_ml", [.. Transfers(), .. season]);
        // Must come last, because the three events above read the archive that this replaces.
        StartAnew();
    }

    public void OnUpdateRound() { }
    public void OnUpdateSeason() { }
    public void OnRest() { }
    public void OnMatchFinish(CupMatchBase match) { }

    /// <summary>Coins of this kind have reached the balance in this season.</summary>
    internal bool HasIncome(IncomeType type) => archive.Income.ContainsKey((int)type);

    /// <summary>
    /// Whole-number division drops the fraction: ratings 75 and 80 give 155 / 2 = 77. A season
    /// without transfers gives 0 instead of dividing by zero.
    /// </summary>
    private static int Mean(int sum, int count) => count == 0 ? 0 : sum / count;

    /// <summary>
    /// The field and the league get the same new object in one step.
    /// </summary>
    private void StartAnew() => RegionalLeague.SetLogEventArchive(archive = new MasterLeagueLogEvent());

    private int Income(IncomeType type) => archive.Income.Entry((int)type);

    /// <summary>
    /// Three kinds go out as one sponsors' sum, and video income is read by the keys under which
    /// LogGainCoin booked it.
    /// </summary>
    private Param[] Incomes() =>
    [
        new("sponsors_income_ml", Income(IncomeType.Sponsorship) + Income(IncomeType.Membership) + Income(IncomeType.Advertisement)),
        new("match_income_ml", Income(IncomeType.MatchBonus)),
        new("season_result_income_ml", Income(IncomeType.SeasonBonus)),
        new("sell_player_ml", Income(IncomeType.PlayerTransfer)),
        new("extra_menu_revenue_ml", archive.Income.Entry((int)RewardVideoIncome.FreeCoin)),
        new("extra_match_income_ml", archive.Income.Entry((int)RewardVideoIncome.DoubleMatchBonus)),
    ];

    private Param[] Expenses() =>
    [
        new("Player_wages_ml", archive.Expenditure.Entry((int)ExpenseType.PlayerSalary)),
        new("Buy_player_ml", archive.Expenditure.Entry((int)ExpenseType.PlayerTransfer)),
    ];

    private Param[] Transfers() =>
    [
        new("signed_player_info_ml", archive.SignCounter),
        new("signed_ability_value_ml", Mean(archive.SignAblity, archive.SignCounter)),
        new("release_player_info_ml", archive.ReleaseCounter),
        new("release_ability_value_ml", Mean(archive.ReleaseAblity, archive.ReleaseCounter)),
        new("team_value_ml", RegionalLeague.UserTeam!.Ability),
        new("player_refresh_ml", archive.ScoutRefreshCounter),
    ];
}
