using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    private const string ModelPath = "Assets/Models/player2021/Team_1.prefab";

    private readonly MatchSquads squads;
    private readonly NearestPlayers nearest;
    private readonly Substitutions substitutions;

    public PlayerBoneHolder[,] Players => squads.Models;
    public InGamePlayer[][] inGamePlayers => squads.Members;
    public int StarterPlayerCount => MatchSquads.StarterCount;

    /// <summary>Called when reported substitutions have been carried out.</summary>
    public Action? OnSwitchPlayerFinish { get; set; }

    /// <summary>The engine has reported substitutions that are not carried out yet.</summary>
    internal bool HasChanges => substitutions.Waiting;

    /// <summary>A new man below the controller, not dressed yet.</summary>
    public SceneObject InstantiatePlayer()
    {
        var model = ResourcesManager.Instance.LoadPrefab(ModelPath)?.Clone(Owner) ?? new SceneObject("player", Owner);
        model.AddComponentNotExist<PlayerBoneHolder>();
        model.AddComponentNotExist<CastPlaneShadow>();
        return model;
    }

    /// <summary>Dresses a model as a member of either squad.</summary>
    public void ApplyPlayerTexture(SceneObject model, ClubPlayer player) =>
        PlayerModels.Dress([model], player.TeamId == Fixture.homeId ? Fixture.HomeJersey : Fixture.AwayJersey, [player]);

    /// <summary>Asks the engine to take a player off; he is named by his number there.</summary>
    public void RequestPlayerOff(int playerid) => SoccerMatchAI.TakeOff(playerid);

    /// <summary>Asks the engine to injure one of a team's players in a later contact.</summary>
    public void RequestEnableInjure(int teamId) => SoccerMatchAI.EnableInjury(teamId);

    /// <summary>Carries out substitutions: the man coming on takes over the other's model and number in the engine.</summary>
    public void HandleSwitchPlayer(IReadOnlyList<SwtichPlayer> datas)
    {
        substitutions.Make(datas);
        if (datas.Count > 0) OnSwitchPlayerFinish?.Invoke();
    }

    /// <summary>He was sent off, or taken off injured, and nobody has come on for him.</summary>
    public bool IsOff(InGamePlayer player) => squads.IsOff(player);

    public InGamePlayer? getPlayerById(int id) => squads.ByEngineId(id);
    public InGamePlayer? getPlayerByClubPlayerId(int id) => squads.ByDatabaseId(id);

    /// <summary>A team's players in the order of their numbers in the engine.</summary>
    public List<InGamePlayer> GetPlayersByAITeamId(int id) => squads.InEngineOrder(id);

    public Transform? GetNearestPlayerToBall(int teamId) => nearest.Model(teamId, _ball.Position);

    /// <summary>Of those on the pitch whose model is shown.</summary>
    public Transform? GetNearestPlayerToPosition(int teamId, Vector3 ballPos) => nearest.Model(teamId, ballPos);

    /// <param name="ignoreBallCarrier">Asks for the second nearest.</param>
    /// <param name="checkDir">The second nearest doesn't count when he stands on the other side of the point.</param>
    public InGamePlayer? GetNearestGamePlayerToPosition(int teamId, Vector3 ballPos, bool ignoreBallCarrier, bool checkDir) =>
        nearest.Player(teamId, ballPos, ignoreBallCarrier, checkDir);

    /// <summary>Of both teams.</summary>
    public InGamePlayer? GetNearestGamePlayerToPosition(Vector3 ballPos, bool ignoreBallCarrier) => nearest.Player(team: null, ballPos, ignoreBallCarrier);

    public InGamePlayer KeeperOf(int team) => squads.KeeperOf(team);

    private void OnSwitchPlayer(SwtichPlayer msg) => substitutions.Report(msg);

    private void CarryOutSubstitutions()
    {
        // a resumed match shows them when the loading window is gone
        if (!HasChanges || !marchInOver || TimelineMgr.Instance is { HandsOver: true }) return;
        if (substitutions.CarryOut(inBreak: Ishalftime)) CurrentState = AIMatchState.TimeLine;
        SaveClientSnapshot();
    }

    private void InitPlayers()
    {
        HairTextureAtlas.Instance.ClearCache();
        squads.Make(Fixture);
        if (Halvorine.IsLowMemoryDevice()) Halvorine.CheckReleaseCacheAssets();
    }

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
