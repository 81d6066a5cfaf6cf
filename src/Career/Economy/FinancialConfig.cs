/*
 * Works out what matches, final places and season starts are worth and passes the sums to the
 * FinancialManager given to Load, which must run first. GetMatchBonus picks the row for a
 * competition; EarnedBy and CheckSeasonBonus build on it. EarnedBy only calculates, so the manager
 * can also use it to find match bonuses that were never paid.
 */
using static HV.CupRules;

namespace HV;

/// <summary>Turns the money tables into payments to one account.</summary>
public sealed partial class FinancialConfig
{
    private FinancialManager manager = null!;
    private List<SeasonIncome> seasonIncomes = [];
    private List<MatchBonus> LeagueBonusByLevel = [];
    private Dictionary<DetailType, MatchBonus> CupBonusByType = [];

    public void Load(FinancialManager manager)
    {
        this.manager = manager;
        // These are the shared static tables, so nothing here may change them.
        seasonIncomes = FinancialConfigProtos.GetSeasonIncomes();
        LeagueBonusByLevel = FinancialConfigProtos.GetLeagueBonusByLevel();
        CupBonusByType = FinancialConfigProtos.GetCupBonusByType();
    }

    public void OnStartNewSeason(RegionalLeague career)
    {
        var level = career.GetCurrentLeagueLevel();
        // A level outside the table is logged and the season starts without income.
        if (!HasRow(level, seasonIncomes.Count, nameof(OnStartNewSeason), nameof(seasonIncomes))) return;
        foreach (var (type, amount) in seasonIncomes[level].IncomeItem) manager.GainCoin(type, amount);
    }

    /// <summary>False for a competition that pays nothing.</summary>
    public bool GetMatchBonus(IMatchManager competition, RegionalLeague career, out MatchBonus bonus)
    {
        bonus = default;
        // Cups are paid by kind, whatever the user's league level; a kind without a row pays
        // nothing.
        if (competition is FACup cup) return CupBonusByType.TryGetValue(KindOf(cup), out bonus);
        if (competition.Type != MatchManagerType.League) return false;
        var level = career.GetCurrentLeagueLevel();
        if (!HasRow(level, LeagueBonusByLevel.Count, nameof(OnMatchFinish), nameof(LeagueBonusByLevel))) return false;
        bonus = LeagueBonusByLevel[level];
        return true;
    }

    /// <param name="notify">Told the bonus for the result and that for the goals, when anything was paid.</param>
    public void OnMatchFinish(CupMatchBase match, RegionalLeague career, Action<int, int>? notify)
    {
        var earned = EarnedBy(match, career);
        // Without a payment notify isn't called, so an earlier reminder stays as it is.
        if (earned.Total < 1) return;
        manager.GainCoin(IncomeType.MatchBonus, earned.Total);
        notify?.Invoke(earned.MatchBouns, earned.GoalBonus);
    }

    /// <param name="notify">Told the bonuses by kind, whether the competition is a league, and the kind of a cup.</param>
    public void CheckSeasonBonus(
        IMatchManager competition, RegionalLeague career, GainCoinOption gainCoinOption,
        Action<Dictionary<SeasonBonusDetailType, int>, bool, DetailType>? notify)
    {
        if (!GetMatchBonus(competition, career, out var bonus)) return;
        var user = career.UserTeamId;
        // Places count from 0. A league table without the user's team gives -1, which earns no
        // place bonus but still allows the scorer and assister bonuses.
        var (place, scorers, assisters, kind) = competition switch
        {
            FACup cup => ((int)cup.UserHonor(), cup.GoalRank, cup.AssistRank, KindOf(cup)),
            League league => (league.Rank.FindIndex(row => row.teamId == user), league.GoalRank, league.AssistRank, DetailType.National),
            _ => throw new ArgumentException("Only leagues and cups have a season's end.", nameof(competition)),
        };
        var details = new Dictionary<SeasonBonusDetailType, int>();
        // Only the first in the ranking counts, and only if he plays for the user's team; an empty
        // ranking gives null and no bonus.
        if (scorers.FirstOrDefault()?.key.TeamId == user) details[SeasonBonusDetailType.PlayerGoalRank] = bonus.playerGoalRank;
        if (assisters.FirstOrDefault()?.key.TeamId == user) details[SeasonBonusDetailType.PlayerAssistRank] = bonus.playerAssistRank;
        if (place == 0) details[SeasonBonusDetailType.Champion] = bonus.champion;
        if (place == 1) details[SeasonBonusDetailType.Second] = bonus.second;

        var total = details.Values.Sum();
        // The option decides whether the sum is booked, paid or both. OnCompetitionFinish passes
        // KeepAccountsOnly, so the coins come later, from the manager's own CheckSeasonBonus.
        if (total > 0) manager.GainCoin(IncomeType.SeasonBonus, total, gainCoinOption);
        // Called even when nothing was earned, so the receiver must accept an empty dictionary.
        notify?.Invoke(details, competition is League, kind);
    }

    internal static DetailType KindOf(FACup cup) => cup.CupProto.rules.detailType;

    /// <summary>What a finished fixture of the user is worth.</summary>
    internal FinancialReminder EarnedBy(CupMatchBase match, RegionalLeague career)
    {
        if (!GetMatchBonus(match.MatchManager, career, out var bonus)) return default;
        var atHome = match.homeId == match.UserTeamId;
        var scored = match.UserTeam == null ? 0 : atHome ? match.homeScore : match.awayScore;
        var conceded = atHome ? match.awayScore : match.homeScore;
        // Compares the scores with shoot-out goals still included, so a match decided that way
        // counts as won or lost unless IsDraw says otherwise.
        var forResult = match.IsDraw() ? bonus.DrawBonus : scored > conceded ? bonus.WinBonus : bonus.LoseBonus;
        // a shoot-out decides the match, but its goals are nobody's
        var goals = scored - (atHome ? match.shootOut.Home : match.shootOut.Away);
        // Winning 5:4 at home with a shoot-out of 4:3 leaves 1 goal to pay. With 10 a goal and a
        // maximum of 30, 4 goals would bring 30, not 40.
        return new FinancialReminder(forResult, Math.Min(goals * bonus.BonusForOnGoal, bonus.MaxGoalBonus));
    }

    private static bool HasRow(int level, int rows, string asker, string table)
    {
        // With three rows, levels 0 to 2 pass; -1 and 3 are logged under the names given by the
        // caller.
        if (level < 0) Log.Error($"{asker}: level < 0");
        if (level >= rows) Log.Error($"{asker}: level >= {table}.Count");
        return level >= 0 && level < rows;
    }
}
