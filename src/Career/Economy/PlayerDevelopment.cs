using Srv;

namespace HV;

/// <summary>How the players of a master league grow, decline and retire.</summary>
public sealed partial class PlayerDevelopment(RegionalLeague regionalLeague) : RegionalLeagueEventListener
{
    /// <summary>From this rating on a player learns half as fast.</summary>
    private const int Accomplished = 81;

    /// <summary>A computer club's player has played when a draw from 0 to 99 is higher.</summary>
    private const int StarterRests = 10, SubstituteRests = 85;

    private Dictionary<int, Player.Hexagram> tempPlayerProperty = [];
    private Dictionary<int, PlayerExp> tempPlayerExp = [];

    /// <summary>For developers: what the last league match gave each of the user's players.</summary>
    public Dictionary<int, (int GrowthType, int Stage, float Match, float Season)> tempPlayerDebugInfo { get; } = [];

    private List<TeamsData> Clubs => regionalLeague.TransferManager!.allClubs;

    /// <summary>Gives a player the experience of one match day.</summary>
    /// <param name="recordPlayerExp">Keeps it, and his values before, for the user to see.</param>
    /// <param name="hasSeasonExp">A league match also brings its share of what a year does to him.</param>
    public PlayerExp AddExp(ClubPlayer player, bool playedInMatch, int leagueMatchCount, bool recordPlayerExp, bool hasSeasonExp)
    {
        if (recordPlayerExp) tempPlayerProperty[player.id] = player.GetHexagram(player.position[0] == UIPosition.GK);
        var stage = GetPlayerGrowthType(player);
        var points = playedInMatch ? getMatchExp(stage, player.MatchCounter) : 0;
        if (hasSeasonExp)
        {
            var share = seasonExp.GetValueOrDefault(stage) / leagueMatchCount;
            if (recordPlayerExp) tempPlayerDebugInfo[player.id] = (player.growthType, stage, points, share);
            points += share;
        }
        if (points > 0 && player.MainRating >= Accomplished) points /= 2;

        var exp = player.ConvertRatingValue2Exp(points);
        player.AddExp(exp);
        if (playedInMatch) player.MatchCounter++;
        if (recordPlayerExp) tempPlayerExp[player.id] = exp;
        return exp;
    }

    /// <summary>False after a cup match that was only simulated.</summary>
    public bool HasLesson => tempPlayerExp.Values.Any(static exp => !exp.Equals(new PlayerExp()));

    /// <summary>What the user's players learnt in their last match; it is told once.</summary>
    public Dictionary<int, PlayerExp> GetTempPlayerExp() => Take(ref tempPlayerExp);

    /// <summary>Their values before that match; they are told once.</summary>
    public Dictionary<int, Player.Hexagram> GetTempPlayerProperty() => Take(ref tempPlayerProperty);

    /// <summary>The players of all other clubs have had their match day too.</summary>
    public void OnMatchFinish(CupMatchBase match)
    {
        if (!ABTest.PlayerDevelopment) return;
        var rng = Rng.Shared;
        var matchCount = regionalLeague.GetLeagueMatchCount();
        var inLeague = match.Type == CupMatchBase.MatchType.LEAGUE;
        foreach (var club in Clubs)
        {
            if (club.id == regionalLeague.UserTeamId) continue;
            foreach (var player in club.Players)
            {
                var played = rng.Range(0, 100) > (player.roleInTeam == UIRole.SUB ? SubstituteRests : StarterRests);
                AddExp(player, played, matchCount, recordPlayerExp: false, inLeague);
            }
        }
    }

    public void OnRest()
    {
        tempPlayerProperty.Clear();
        tempPlayerExp.Clear();
        tempPlayerDebugInfo.Clear();
        tempRetiredPlayer.Clear();
    }

    public void OnInitialize() => tempRetiredPlayer = Retired.Players.FindAll(player => regionalLeague.UntoldRetirements.Contains(player.id));

    public void OnChooseTeam() { }
    public void OnUpdateRound() { }
    public void OnFinishSeason() { }

    private static T Take<T>(ref T kept) where T : new()
    {
        var taken = kept;
        kept = new T();
        return taken;
    }
}
