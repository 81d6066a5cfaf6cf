using EngineMessages;

namespace HV;

/// <summary>The members of both squads, who of them is on the pitch, and their models.</summary>
internal sealed class MatchSquads(TestSample match)
{
    public const int StarterCount = 11;

    /// <summary>Above the ids of all players.</summary>
    private const int FirstTwinId = 1_000_000_000;

    /// <summary>Men who were taken off and not replaced, by their database ids.</summary>
    private readonly HashSet<int> sendoffPlayers = [];

    private readonly int[] onPitch = [StarterCount, StarterCount];

    /// <summary>By team and place in the engine's order.</summary>
    public PlayerBoneHolder[,] Models { get; } = new PlayerBoneHolder[2, StarterCount];

    /// <summary>Home first.</summary>
    public InGamePlayer[][] Members { get; private set; } = [[], []];

    public IEnumerable<InGamePlayer> All => Members.SelectMany(static team => team);

    /// <summary>The engine counts the away players on from the home squad.</summary>
    public void Make(CupMatchBase fixture) => Members =
    [
        MakeTeam(0, fixture.homeTeam, fixture.HomeJersey, firstId: 0),
        MakeTeam(1, fixture.awayTeam, fixture.AwayJersey, firstId: fixture.homeTeam.Players.Count),
    ];

    public InGamePlayer? ByEngineId(int id) => Find(id, static (p, id) => p.aiMatchPlayerId == id);
    public InGamePlayer? ByDatabaseId(int id) => Find(id, static (p, id) => p.databaseId == id);

    /// <summary>A team's players in the order of their numbers in the engine.</summary>
    public List<InGamePlayer> InEngineOrder(int team) => [.. Members[team].OrderBy(static p => p.aiMatchPlayerId)];

    /// <summary>He was sent off, or taken off injured, and nobody has come on for him.</summary>
    public bool IsOff(InGamePlayer player) => sendoffPlayers.Contains(player.databaseId);

    /// <summary>Whom the engine has in goal: the first of the line-up; when he has left, a goalkeeper who came on elsewhere, else the next.</summary>
    public InGamePlayer KeeperOf(int team)
    {
        var lineUp = InEngineOrder(team).Take(StarterCount).ToList();
        var present = lineUp.FindAll(player => !IsOff(player));
        if (present.Count == 0 || present[0] == lineUp[0]) return lineUp[0];
        return present.Find(static player => player.clubPlayer.position[0] == UIPosition.GK) ?? present[0];
    }

    /// <summary>So many models of a team, from the first on, are those that the last frame has moved.</summary>
    public int OnPitch(int team) => onPitch[team];

    /// <summary>Takes from a frame how many men each team has on the pitch.</summary>
    public void Count(FrameDetail frame)
    {
        for (var team = 0; team < Math.Min(frame.PlayercountLength, onPitch.Length); team++)
            onPitch[team] = Math.Clamp(frame.Playercount(team), 0, StarterCount);
    }

    /// <summary>The man coming on takes over the other's model and number in the engine.</summary>
    public void Exchange(InGamePlayer entering, InGamePlayer leaving, int seconds)
    {
        var model = leaving.playerBoneHolder;
        (entering.playerBoneHolder, leaving.playerBoneHolder) = (model, null);
        (entering.aiMatchPlayerId, leaving.aiMatchPlayerId) = (leaving.aiMatchPlayerId, entering.aiMatchPlayerId);
        entering.playingTime = -seconds;
        leaving.playingTime += seconds;
        (entering.benched, leaving.benched, leaving.switchable) = (false, true, false);
        model?.Get<TimelinePlayerControler>()?.InGamePlayer = entering;
        if (model.Alive()) Dress(model, entering.clubPlayer);
        sendoffPlayers.Remove(leaving.databaseId);
        ArrangeModels(leaving.aiMatchTeamId);
    }

    /// <summary>The engine sends frames without him from now on.</summary>
    public void SendOff(int engineId)
    {
        if (ByEngineId(engineId) is not { playerBoneHolder: { } model } player) return;
        sendoffPlayers.Add(player.databaseId);
        ArrangeModels(player.aiMatchTeamId);
        model.Get<PlayerRender>()!.HideMesh();
    }

    /// <summary>A second yellow card is a red one too.</summary>
    public void Book(FoulEvent foul)
    {
        if (ByDatabaseId(foul.FoulPlayerId) is not { clubPlayer: var player }) return;
        switch ((FoulType)foul.FoulType)
        {
            case FoulType.Yellow:
                if (player.YellowCard > 0) player.RedCard = 1;
                player.YellowCard = 1;
                break;
            case FoulType.Red: player.RedCard = 1; break;
        }
    }

    public void UpdateCards()
    {
        foreach (var player in All) player.UpdateCardIndo();
    }

    public void Show(bool show)
    {
        foreach (var model in Models)
            if (model.Alive()) model.Owner.SetActive(show);
    }

    /// <summary>The first eleven get a model.</summary>
    private InGamePlayer[] MakeTeam(int team, TeamsData squad, int jersey, int firstId)
    {
        var models = new SceneObject[StarterCount];
        for (var i = 0; i < StarterCount; i++)
        {
            models[i] = match.InstantiatePlayer();
            models[i].Name = $"player:{team}-{i}";
            models[i].SetActive(true);
            Models[team, i] = models[i].Get<PlayerBoneHolder>()!;
        }
        PlayerModels.Dress(models, jersey, squad.Players);

        var values = new InGameTeamData(squad);
        InGamePlayer[] members = [.. squad.Players.Select((player, i) =>
            new InGamePlayer(team, firstId + i, player, i < StarterCount ? Models[team, i] : null, i >= StarterCount, values)
            {
                databaseId = IdOf(player, team),
            })];
        for (var i = 0; i < StarterCount; i++) models[i].Add<TimelinePlayerControler>().init(members[i], i, match);
        return members;
    }

    /// <summary>When a nation meets a club a man may play for both. The opponent's gets another id, or he would be booked for the fouls of his twin.</summary>
    private int IdOf(ClubPlayer player, int team) =>
        team == match.OpponentId && match.Fixture.UserTeam?.GetPlayerById(player.id) != null ? FirstTwinId + player.id : player.id;

    private void Dress(PlayerBoneHolder model, ClubPlayer player)
    {
        match.ApplyPlayerTexture(model.Owner, player);
        if (model.Owner.Find("shadow") is not { } shadow) return;
        shadow.SetActive(true);
        if (shadow.Children.Count > 1) shadow.Children[1].SetActive(true);
    }

    /// <summary>Frames list the men on the pitch by their numbers; whoever is off stands behind them.</summary>
    private void ArrangeModels(int team)
    {
        var row = Members[team].Where(static p => p.playerBoneHolder != null).OrderBy(IsOff).ThenBy(static p => p.aiMatchPlayerId);
        var place = 0;
        foreach (var player in row) Models[team, place++] = player.playerBoneHolder!;
    }

    private InGamePlayer? Find(int id, Func<InGamePlayer, int, bool> fits)
    {
        foreach (var team in Members)
            foreach (var player in team)
                if (fits(player, id)) return player;
        return null;
    }
}
