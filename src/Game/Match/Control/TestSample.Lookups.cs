namespace HV;

public sealed partial class TestSample
{
    /// <summary>Squared metres; whoever is farther away stands nowhere near the pitch.</summary>
    private const float Farthest = 20000;

    public InGamePlayer? getPlayerById(int id) => Find(id, static (p, id) => p.aiMatchPlayerId == id);
    public InGamePlayer? getPlayerByClubPlayerId(int id) => Find(id, static (p, id) => p.databaseId == id);

    /// <summary>A team's players in the order of their numbers in the engine.</summary>
    public List<InGamePlayer> GetPlayersByAITeamId(int id) => [.. inGamePlayers[id].OrderBy(static p => p.aiMatchPlayerId)];

    /// <summary>Whom the engine has in goal: the first of the line-up; when he has left, a goalkeeper who came on elsewhere, else the next.</summary>
    internal InGamePlayer KeeperOf(int team)
    {
        var lineUp = GetPlayersByAITeamId(team).Take(StarterCount).ToList();
        var present = lineUp.FindAll(player => !IsOff(player));
        if (present.Count == 0 || present[0] == lineUp[0]) return lineUp[0];
        return present.Find(static player => player.clubPlayer.position[0] == UIPosition.GK) ?? present[0];
    }

    /// <summary>The team that is ahead, the home team when nobody is.</summary>
    public int GetLeaderId() => Socres[1] > Socres[0] ? matchData!.awayId : matchData!.homeId;

    /// <summary>The first listener of exactly this type.</summary>
    public T? GetAIMatchListener<T>() where T : MatchListener => (T?)MatchMessagesCenter.Listeners.FirstOrDefault(static l => l.GetType() == typeof(T));

    public Transform? GetNearestPlayerToBall(int teamId) => GetNearestPlayerToPosition(teamId, _ball.Position);

    /// <summary>Of those on the pitch whose model is shown.</summary>
    public Transform? GetNearestPlayerToPosition(int teamId, Vector3 ballPos)
    {
        Transform? nearest = null;
        var best = Farthest;
        for (var i = 0; i < onPitch[teamId]; i++)
        {
            var model = Players[teamId, i];
            var distance = Vector3.DistanceSquared(model.Transform.Position, ballPos);
            if (distance >= best || !model.Owner.Active) continue;
            (nearest, best) = (model.Transform, distance);
        }
        return nearest;
    }

    /// <param name="ignoreBallCarrier">Asks for the second nearest.</param>
    /// <param name="checkDir">The second nearest doesn't count when he stands on the other side of the point.</param>
    public InGamePlayer? GetNearestGamePlayerToPosition(int teamId, Vector3 ballPos, bool ignoreBallCarrier, bool checkDir)
    {
        var nearest = Nearest(inGamePlayers[teamId], ballPos, null, false);
        return ignoreBallCarrier && nearest != null ? Nearest(inGamePlayers[teamId], ballPos, nearest, checkDir) : nearest;
    }

    /// <summary>Of both teams.</summary>
    public InGamePlayer? GetNearestGamePlayerToPosition(Vector3 ballPos, bool ignoreBallCarrier)
    {
        var nearest = NearestOfBoth(ballPos, null);
        return ignoreBallCarrier && nearest != null ? NearestOfBoth(ballPos, nearest) : nearest;
    }

    private InGamePlayer? NearestOfBoth(Vector3 point, InGamePlayer? except)
    {
        var (home, away) = (Nearest(inGamePlayers[0], point, except, false), Nearest(inGamePlayers[1], point, except, false));
        if (home == null || away == null) return home ?? away;
        return DistanceSquared(away, point) < DistanceSquared(home, point) ? away : home;
    }

    private InGamePlayer? Nearest(InGamePlayer[] players, Vector3 point, InGamePlayer? except, bool sameSide)
    {
        InGamePlayer? nearest = null;
        var best = Farthest;
        foreach (var player in players)
        {
            if (player == except || player.playerBoneHolder is not { Owner.Active: true } || sendoffPlayers.Contains(player.databaseId)) continue;
            var distance = DistanceSquared(player, point);
            if (distance >= best || sameSide && Vector3.Dot(point - Place(player), point - Place(except!)) < 0) continue;
            (nearest, best) = (player, distance);
        }
        return nearest;
    }

    private static Vector3 Place(InGamePlayer player) => player.playerBoneHolder!.Transform.Position;
    private static float DistanceSquared(InGamePlayer player, Vector3 point) => Vector3.DistanceSquared(Place(player), point);

    private InGamePlayer? Find(int id, Func<InGamePlayer, int, bool> fits)
    {
        foreach (var team in inGamePlayers)
            foreach (var player in team)
                if (fits(player, id)) return player;
        return null;
    }
}
