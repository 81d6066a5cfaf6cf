namespace HV;

public sealed partial class GeneralScoutManager
{
    /// <summary>A search widens until it has so many players; among more than that it draws so often.</summary>
    private const int Shortlist = 10;

    private const int Widening = 5;

    private readonly SortedDictionary<int, List<ClubPlayer>> AllClubPlayer = [];
    private readonly Dictionary<int, int> playerClubMap = [];

    /// <summary>Lists the players of all clubs by the rating with which they came. Generated players are never traded.</summary>
    public void RefreshPlayerClubMap()
    {
        EmptyPool();
        foreach (var club in RegionalLeague.TransferManager!.allClubs)
            foreach (var player in club.Players)
            {
                if (player.id is <= PlayerDevelopment.FirstRealPlayer or >= PlayerManager.MinFakePlayerId) continue;
                playerClubMap[player.id] = club.id;
                if (!AllClubPlayer.TryGetValue(player.StaticRating, out var equals)) AllClubPlayer[player.StaticRating] = equals = [];
                equals.Add(player);
            }
    }

    public void UpdatePlayerClubMap(int playerId, int clubId)
    {
        if (playerClubMap.ContainsKey(playerId)) playerClubMap[playerId] = clubId;
    }

    /// <summary>The weakest first. The range grows until it holds ten players, or all that there are.</summary>
    public List<ClubPlayer> GetPlayersByRatingRange(int min, int max)
    {
        var wanted = Math.Min(Shortlist, AllClubPlayer.Values.Sum(static equals => equals.Count));
        for (; ; min -= Widening, max += Widening)
        {
            List<ClubPlayer> found = [.. AllClubPlayer.Where(rated => rated.Key >= min && rated.Key <= max).SelectMany(static rated => rated.Value)];
            if (found.Count >= wanted) return found;
        }
    }

    /// <summary>Any acceptable one of the preferred players, else the first acceptable one of all.</summary>
    private static ClubPlayer? Choose(List<ClubPlayer> preferred, List<ClubPlayer> all, Predicate<ClubPlayer> acceptable, Rng rng)
    {
        List<ClubPlayer> tried = preferred.Count > Shortlist ? [.. Enumerable.Range(0, Shortlist).Select(_ => rng.Pick(preferred))] : [.. preferred];
        rng.Shuffle(tried);
        return tried.Find(acceptable) ?? all.Find(acceptable);
    }

    private void EmptyPool()
    {
        AllClubPlayer.Clear();
        playerClubMap.Clear();
    }

    private TeamsData? ClubOf(int playerId) =>
        playerClubMap.TryGetValue(playerId, out var club) ? RegionalLeague.TeamManager.GetTeamDataById(club) : null;

    private bool IsForSale(ClubPlayer player) =>
        ClubOf(player.id) is { PlayerCount: > TransferManager.minPlayerCount } club && club.id != RegionalLeague.UserTeamId;
}
