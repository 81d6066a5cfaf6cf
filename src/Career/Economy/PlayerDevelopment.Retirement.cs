namespace HV;

public sealed partial class PlayerDevelopment
{
    /// <summary>Lower ids only fill the line-ups of the two pools.</summary>
    internal const int FirstRealPlayer = 2000;

    private const int FirstRetirement = 31, LastRetirement = 40, PercentPerYear = 10;
    private const int GeneratedWeakerBy = 3;

    private readonly MarketPlayers marketPlayers = new();
    private List<ClubPlayer> tempRetiredPlayer = [];

    private TeamsData Retired => regionalLeague.TeamManager.SystemTeam;
    private TeamsData Market => regionalLeague.TeamManager.MarketTeam;

    public bool HasRetiredPlayer() => tempRetiredPlayer.Count > 0;

    /// <summary>Who left the user's club at the last season change; it is told once.</summary>
    public List<ClubPlayer> GetTempRetiredPlayer() => Take(ref tempRetiredPlayer);

    /// <summary>Old players retire, and computer clubs replace theirs.</summary>
    public void OnUpdateSeason()
    {
        if (!ABTest.PlayerDevelopment) return;
        SystemPlayer2Market();
        ForgetUnwanted();
        marketPlayers.Refresh(Market.Players);
        foreach (var club in Clubs)
        {
            foreach (var player in club.GetStarterAndBench()) CheckPlayerRetirement(club, player, needSupply: club.id != regionalLeague.UserTeamId);
            club.UpdateAbility();
        }
    }

    /// <summary>The rating that he was meant to have. Measured by his last, declined one, every generation would be weaker than the one before.</summary>
    private static int Standing(ClubPlayer player) => PlayerManager.PrototypeOf(player).targetRating;

    /// <summary>Last season's retirees may come back as new players from now on.</summary>
    private void SystemPlayer2Market()
    {
        foreach (var player in Retired.Players.FindAll(static player => player.id > FirstRealPlayer))
        {
            Retired.SystemTeamRemovePlayer(player);
            Market.SystemTeamGainPlayer(player);
            player.ForgetExperience();
        }
    }

    /// <summary>Generated players who can never come back would fill the save. Those whom the trophy room names stay.</summary>
    private void ForgetUnwanted()
    {
        foreach (var player in MarketPlayers.Unwanted(Market.Players))
        {
            if (HonorArchive.IsHonoured(player.id)) continue;
            Market.SystemTeamRemovePlayer(player);
            regionalLeague.PlayerManager.Forget(player);
        }
    }

    private void CheckPlayerRetirement(TeamsData team, ClubPlayer player, bool needSupply)
    {
        if (!needSupply && team.PlayerCount <= TransferManager.minPlayerCount) return;
        // a restart must not change his mind
        var rng = new Rng(player.id + player.age + team.id);
        var threshold = player.age < LastRetirement ? PercentPerYear * (player.age - FirstRetirement) : 100;
        if (rng.Range(0, 100) > threshold) return;
        if (needSupply) team.GainPlayer(Replacement(player, rng), checkStarting: false);
        HandlePlayerRetirement(team, player);
    }

    /// <summary>Three in four are looked for in the retiree's own nation.</summary>
    private ClubPlayer Replacement(ClubPlayer retiree, Rng rng)
    {
        if (marketPlayers.GetReplacerPlayer(retiree, needCheckNation: rng.Range(0, 4) != 1, rng) is not { } found)
            return regionalLeague.PlayerManager.CreateFakePlayer(retiree, Standing(retiree) - GeneratedWeakerBy, MarketPlayers.NewcomerAge(rng));
        Market.SystemTeamRemovePlayer(found);
        return found;
    }

    private void HandlePlayerRetirement(TeamsData team, ClubPlayer player)
    {
        var joined = player.StartingSeason;
        team.RemovePlayer(player);
        Retired.SystemTeamGainPlayer(player);
        if (team.id != regionalLeague.UserTeamId)
        {
            player.ForgetExperience();
            return;
        }
        // a move forgets it, but his farewell tells his years at the club
        player.SetStartingSeason(joined);
        tempRetiredPlayer.Add(player);
        regionalLeague.UntoldRetirements.Add(player.id);
    }
}
