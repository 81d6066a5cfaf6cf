namespace HV;

public sealed partial class GeneralScoutManager
{
    /// <summary>A search widens until it has so many players: enough for several lists without a name twice.</summary>
    private const int Shortlist = 20;

    private const int Widening = 5, HighestRating = 100;

    private readonly SortedDictionary<int, List<ClubPlayer>> AllClubPlayer = [];
    private readonly Dictionary<int, int> playerClubMap = [];

    /// <summary>Lists the players of all clubs by their present rating.</summary>
    public void RefreshPlayerClubMap()
    {
        EmptyPool();
        foreach (var club in RegionalLeague.TransferManager!.allClubs)
            foreach (var player in club.Players)
            {
                if (player.id <= PlayerDevelopment.FirstRealPlayer) continue;
                playerClubMap[player.id] = club.id;
                var rating = player.MainRating;
                if (!AllClubPlayer.TryGetValue(rating, out var equals)) AllClubPlayer[rating] = equals = [];
                equals.Add(player);
            }
    }

    public void UpdatePlayerClubMap(int playerId, int clubId)
    {
        if (playerClubMap.ContainsKey(playerId)) playerClubMap[playerId] = clubId;
    }

    /// <summary>Players for sale, the weakest first. The range grows until it holds enough of them, or all that there are.</summary>
    /// <param name="except">Those who are out of the question.</param>
    public List<ClubPlayer> GetPlayersByRatingRange(int min, int max, Predicate<ClubPlayer>? except = null)
    {
        for (; ; min -= Widening, max += Widening)
        {
            var inRange = AllClubPlayer.Where(rated => rated.Key >= min && rated.Key <= max).SelectMany(static rated => rated.Value);
            List<ClubPlayer> found = [.. inRange.Where(player => IsForSale(player) && except?.Invoke(player) != true)];
            if (found.Count >= Shortlist || (min <= 0 && max >= HighestRating)) return found;
        }
    }

    /// <summary>Any of the preferred players, else the first one of all.</summary>
    private static ClubPlayer? Choose(List<ClubPlayer> preferred, List<ClubPlayer> all, Rng rng) =>
        preferred.Count > 0 ? rng.Pick(preferred) : all.FirstOrDefault();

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
