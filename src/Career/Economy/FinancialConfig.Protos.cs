/*
 * Reads the bonus and income tables from CSV once and keeps them in static collections. Each
 * getter goes through Loaded, which triggers Load on first use and then hands out the shared
 * collection itself, not a copy. League rows are found by level number, cup rows by their
 * DetailType.
 */
using static HV.CupRules;

namespace HV;

public sealed partial class FinancialConfig
{
    /// <summary>What the matches and the final places of one competition pay.</summary>
    public readonly record struct MatchBonus(
        int WinBonus, int DrawBonus, int LoseBonus, int champion, int second,
        int playerGoalRank, int playerAssistRank, int BonusForOnGoal, int MaxGoalBonus);

    /// <summary>What a season of one level begins with, in the order in which it is paid.</summary>
    public sealed record SeasonIncome(OrderedDictionary<IncomeType, int> IncomeItem);

    /// <summary>The money tables, read when first asked for.</summary>
    public static class FinancialConfigProtos
    {
        private const string Folder = "gamedata/MasterLeague/";

        /// <summary>
        /// The position of a name is the league level, so the order matters. The two files name the
        /// same levels differently.
        /// </summary>
        private static readonly List<string> BonusLevels = ["SuperLeague", "LeagueB", "LeagueC"], IncomeLevels = ["super", "B", "C"];
        private static readonly List<MatchBonus> LeagueBonusByLevel = [];
        private static readonly Dictionary<DetailType, MatchBonus> CupBonusByType = [];
        private static readonly List<SeasonIncome> seasonIncomes = [];
        private static bool isLoaded;

        public static List<MatchBonus> GetLeagueBonusByLevel() => Loaded(LeagueBonusByLevel);
        public static Dictionary<DetailType, MatchBonus> GetCupBonusByType() => Loaded(CupBonusByType);
        public static List<SeasonIncome> GetSeasonIncomes() => Loaded(seasonIncomes);

        public static void CheckLoaded()
        {
            if (!isLoaded) Load();
            // Set only after Load returns, so a load that throws is tried again at the next
            // request.
            isLoaded = true;
        }

        public static void Load()
        {
            // Emptied and refilled in place, because FinancialConfig holds references to these
            // same collections.
            LeagueBonusByLevel.Clear();
            CupBonusByType.Clear();
            seasonIncomes.Clear();
            // One blank row per level lets rows arrive in any order; a level that the file lacks
            // pays 0.
            LeagueBonusByLevel.AddRange(BonusLevels.Select(static _ => new MatchBonus()));
            seasonIncomes.AddRange(IncomeLevels.Select(static _ => new SeasonIncome([])));
            foreach (var row in Util.ReadCsv(Folder + "MatchBonus.csv", skipHeadline: true)) ReadBonus(row);
            foreach (var row in Util.ReadCsv(Folder + "SeasonIncome.csv", skipHeadline: true)) ReadIncome(row);
        }

        private static T Loaded<T>(T table)
        {
            CheckLoaded();
            return table;
        }

        private static void ReadBonus(List<string> row)
        {
            int At(int column) => IntUS.Parse(row[column]);
            // Column 0 holds the name; columns 1 to 9 follow the order of the record's parameters.
            var bonus = new MatchBonus(At(1), At(2), At(3), At(4), At(5), At(6), At(7), At(8), At(9));
            var level = BonusLevels.IndexOf(row[0]);
            // League names are tried first, then cup kinds. National is left out of the cup table,
            // since leagues are paid by level.
            if (level >= 0) LeagueBonusByLevel[level] = bonus;
            else if (!Enum.TryParse<DetailType>(row[0], out var kind)) Log.Error($"unknown detail type : {row[0]}");
            else if (kind != DetailType.National) CupBonusByType[kind] = bonus;
        }

        private static void ReadIncome(List<string> row)
        {
            // The order of these entries is the order of payment.
            var income = new SeasonIncome(new()
            {
                [IncomeType.Sponsorship] = IntUS.Parse(row[1]),
                [IncomeType.Membership] = IntUS.Parse(row[2]),
                [IncomeType.Advertisement] = IntUS.Parse(row[3]),
            });
            var level = IncomeLevels.IndexOf(row[0]);
            if (level >= 0) seasonIncomes[level] = income;
        }
    }
}
