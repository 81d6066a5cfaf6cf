namespace HV;

public sealed partial class GeneralScoutManager
{
    private const int OfferSize = 6;

    /// <summary>So many offers, the first ones, are looked for in the league's own nation.</summary>
    private const int HomeOffers = 2;

    private const int BadPercent = 10, GoodPercent = 10;

    /// <summary>Up to this squad average an offer may turn out good after all.</summary>
    private const int ModestSquad = 79, LuckPercent = 10;

    /// <summary>Makes the new offer that a played match has earned, unless the old one is locked.</summary>
    public void CheckFreeRefresh()
    {
        if (!archive.NeedRefresh || archive.LockAutoRefresh) return;
        Refresh(isFree: true);
        archive.NeedRefresh = false;
    }

    /// <summary>Every second paid offer holds a good player for certain.</summary>
    public void Refresh(bool isFree)
    {
        var results = Results(GetRandomResult(checkSplendid: true));
        if (!isFree && ++archive.RefreshTimes > 1)
        {
            results[Rng.Shared.Range(0, OfferSize)] = RandomResult.Good;
            archive.RefreshTimes = 0;
        }
        RefreshPlayers(results);
        if (!isFree) RegionalLeague.MasterLeagueLogEventManager!.LogRefreshScout();
    }

    public void RefreshWhenChooseTeam() => RefreshPlayers(Results(RandomResult.Good));

    /// <param name="checkSplendid">A club that holds twice its wages gets a splendid offer, until it signs a star.</param>
    public RandomResult GetRandomResult(bool checkSplendid)
    {
        if (checkSplendid && !archive.SignSplendid && Account.GetCurrentCoinNumber() / (Account.GetSalary() + 1) > 1) return RandomResult.Splendid;
        return Rng.Shared.Range(0, 100) switch
        {
            < BadPercent => RandomResult.Bad,
            < BadPercent + GoodPercent => RandomResult.Good,
            _ => RandomResult.Normal,
        };
    }

    /// <summary>One offer for each result for which somebody is found, none of them of the last list. His fee is fixed now.</summary>
    public void RefreshPlayers(IReadOnlyList<RandomResult> results)
    {
        var rng = Rng.Shared;
        var needs = new SquadNeeds(UserTeam.Players, rng);
        var coins = Account.GetCurrentCoinNumber();
        var wages = Account.GetSalary();
        HashSet<int> seen = [.. archive.CurrentPlayers.Keys];
        archive.CurrentPlayers.Clear();
        foreach (var (i, result) in results.Index())
        {
            // a field player can't stand in for the goalkeeper
            var onlyKeepers = i == 0 && !needs.HasKeeper;
            bool IsOut(ClubPlayer player) => seen.Contains(player.id) || (onlyKeepers && player.position[0] != UIPosition.GK);
            if (Search(result, needs, atHome: i < HomeOffers, IsOut, rng) is not { } player) continue;
            seen.Add(player.id);
            archive.CurrentPlayers[player.id] = PlayerFinancialHelper.Fee(player, coins, wages);
        }
        storer.MarkDirty();
    }

    private List<RandomResult> Results(RandomResult first) =>
        [first, .. Enumerable.Range(1, OfferSize - 1).Select(_ => GetRandomResult(checkSplendid: false))];

    private ClubPlayer? Search(RandomResult result, SquadNeeds needs, bool atHome, Predicate<ClubPlayer> isOut, Rng rng)
    {
        var ordinary = result is RandomResult.Normal or RandomResult.Bad;
        if (ordinary && needs.Average <= ModestSquad && rng.Range(0, 100) < LuckPercent) result = RandomResult.Good;
        UIPosition? position = result is RandomResult.Good or RandomResult.Splendid ? rng.Pick(needs.Positions) : null;
        var (min, max) = needs.Window(result);
        var range = GetPlayersByRatingRange(min, max, isOut);
        var preferred = range.FindAll(player =>
            (position is not { } wanted || player.IsSkilledRole(wanted)) && (!atHome || player.nationality == RegionalLeague.Nation));
        return Choose(preferred, range, rng);
    }
}
