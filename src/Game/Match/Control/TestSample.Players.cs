namespace HV;

public sealed partial class TestSample
{
    private const string ModelPath = "Assets/Models/player2021/Team_1.prefab";

    /// <summary>Above the ids of all players.</summary>
    private const int FirstTwinId = 1_000_000_000;

    public PlayerBoneHolder[,] Players { get; private set; } = new PlayerBoneHolder[2, StarterCount];
    public InGamePlayer[][] inGamePlayers { get; private set; } = [[], []];

    /// <summary>A new man below the controller, not dressed yet.</summary>
    public SceneObject InstantiatePlayer()
    {
        var model = ResourcesManager.Instance.LoadPrefab(ModelPath)?.Clone(Owner) ?? new SceneObject("player", Owner);
        model.AddComponentNotExist<PlayerBoneHolder>();
        model.AddComponentNotExist<CastPlaneShadow>();
        return model;
    }

    /// <summary>Dresses a model as a member of either squad.</summary>
    public void ApplyPlayerTexture(SceneObject model, ClubPlayer player)
    {
        var jersey = player.TeamId == matchData!.homeId ? matchData.HomeJersey : matchData.AwayJersey;
        PlayerModels.Dress([model], jersey, [player]);
    }

    /// <summary>Asks the engine to take a player off; he is named by his number there.</summary>
    public void RequestPlayerOff(int playerid) => SoccerMatchAI.TakeOff(playerid);

    /// <summary>Asks the engine to injure one of a team's players in a later contact.</summary>
    public void RequestEnableInjure(int teamId) => SoccerMatchAI.EnableInjury(teamId);

    private void InitPlayers()
    {
        HairTextureAtlas.Instance.ClearCache();
        var match = matchData!;
        inGamePlayers = [MakeTeam(0, match.homeTeam, match.HomeJersey, 0), MakeTeam(1, match.awayTeam, match.AwayJersey, match.homeTeam.Players.Count)];
        if (Halvorine.IsLowMemoryDevice()) Halvorine.CheckReleaseCacheAssets();
    }

    /// <summary>The first eleven get a model; the engine counts the away players on from the home squad.</summary>
    private InGamePlayer[] MakeTeam(int team, TeamsData squad, int jersey, int firstId)
    {
        var models = new SceneObject[StarterCount];
        for (var i = 0; i < StarterCount; i++)
        {
            models[i] = InstantiatePlayer();
            models[i].Name = $"player:{team}-{i}";
            models[i].SetActive(true);
            Players[team, i] = models[i].Get<PlayerBoneHolder>()!;
        }
        PlayerModels.Dress(models, jersey, squad.Players);

        var values = new InGameTeamData(squad);
        InGamePlayer[] members = [.. squad.Players.Select((player, i) =>
            new InGamePlayer(team, firstId + i, player, i < StarterCount ? Players[team, i] : null, i >= StarterCount, values)
            {
                databaseId = IdOf(player, team),
            })];
        for (var i = 0; i < StarterCount; i++) models[i].Add<TimelinePlayerControler>().init(members[i], i, this);
        return members;
    }

    /// <summary>When a nation meets a club a man may play for both. The opponent's gets another id, or he would be booked for the fouls of his twin.</summary>
    private int IdOf(ClubPlayer player, int team) =>
        team == OpponentId && matchData!.UserTeam?.GetPlayerById(player.id) != null ? FirstTwinId + player.id : player.id;

    private void ClearVideoRAM()
    {
        foreach (var model in Players)
            if (model.Alive()) model.Owner.Destroy();
        foreach (var net in GoalNets)
            if (net.Alive()) net.Owner.Destroy();
        _ball.Owner.Destroy();
        PlayerAppearanceTool2021.ClearCache();
        Halvorine.MarkNeedUnLoadUnusedAssets();
    }
}
