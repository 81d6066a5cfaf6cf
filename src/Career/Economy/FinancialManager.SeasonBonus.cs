using Srv;
using static HV.CupRules;

namespace HV;

public sealed partial class FinancialManager
{
    /// <summary>Stands for the league among the kinds of cup.</summary>
    private const int LeagueCode = 1000;

    /// <summary>The bonus is only booked now; pay day pays it.</summary>
    public void OnCompetitionFinish(IMatchManager competition) =>
        Configs.CheckSeasonBonus(competition, RegionalLeague, GainCoinOption.KeepAccountsOnly, SaveSeasonBonusDetailInfo);

    /// <summary>Pays what the season's competitions have earned, once a season. True when the user has to be told of it.</summary>
    public bool CheckSeasonBonus()
    {
        if (SeasonLog.HasIncome(IncomeType.SeasonBonus)) return archive.SeasonBonusDetailInfo.Count > 0;
        var booked = GetIncomeItemByType(IncomeType.SeasonBonus);
        if (booked > 0) GainCoin(IncomeType.SeasonBonus, booked, GainCoinOption.GainOnly);
        else archive.IncomeBook.Remove((int)IncomeType.SeasonBonus);
        return booked > 0;
    }

    public void SaveSeasonBonusDetailInfo(Dictionary<SeasonBonusDetailType, int> info, bool isLeague, DetailType detailType)
    {
        if (info.Count == 0) return;
        foreach (var (kind, amount) in info)
        {
            archive.SeasonBonusDetailInfo.TryAdd((int)kind, new IntPairsList());
            archive.SeasonBonusDetailInfo[(int)kind].Values.Add(new IntPairs { Key = isLeague ? LeagueCode : (int)detailType, Value = amount });
        }
        storer.MarkDirty();
    }

    /// <summary>The season's bonuses by what they were earned for.</summary>
    public Dictionary<SeasonBonusDetailType, int> GetSeasonBonusWithDetailType(bool clearArchive)
    {
        var sums = archive.SeasonBonusDetailInfo.ToDictionary(
            static kind => (SeasonBonusDetailType)kind.Key, static kind => kind.Value.Values.Sum(static award => award.Value));
        if (!clearArchive) return sums;
        archive.SeasonBonusDetailInfo.Clear();
        storer.MarkDirty();
        return sums;
    }

    /// <summary>For a competition whose last match was one of those without a bonus. Whoever is signed after its end brings nothing.</summary>
    private void BookMissedSeasonBonus()
    {
        if (RegionalLeague.GetCurrentFixtureList() is not { } season) return;
        if (season.league.IsFinish() && !IsBooked(LeagueCode)) OnCompetitionFinish(season.league);
        foreach (var cup in season.fACups)
        {
            var reachedFinal = cup.UserTeamData != null && cup.IsFinish() && cup.UserHonor() is CupHonor.CHAMPION or CupHonor.SECOND_PLACE;
            if (reachedFinal && !IsBooked((int)FinancialConfig.KindOf(cup))) OnCompetitionFinish(cup);
        }
    }

    private bool IsBooked(int code) => archive.SeasonBonusDetailInfo.Values.Any(awards => awards.Values.Any(award => award.Key == code));
}
