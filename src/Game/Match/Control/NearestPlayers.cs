namespace HV;

/// <summary>Who stands nearest to a point of the pitch.</summary>
internal sealed class NearestPlayers(MatchSquads squads)
{
    /// <summary>Squared metres; whoever is farther away stands nowhere near the pitch.</summary>
    private const float Farthest = 20000;

    /// <summary>Of those on the pitch whose model is shown.</summary>
    public Transform? Model(int team, Vector3 point)
    {
        Transform? nearest = null;
        var best = Farthest;
        for (var i = 0; i < squads.OnPitch(team); i++)
        {
            var model = squads.Models[team, i];
            var distance = Vector3.DistanceSquared(model.Transform.Position, point);
            if (distance >= best || !model.Owner.Active) continue;
            (nearest, best) = (model.Transform, distance);
        }
        return nearest;
    }

    /// <param name="team">Null for both.</param>
    /// <param name="second">Asks for the second nearest.</param>
    /// <param name="sameSide">The second nearest doesn't count when he stands on the other side of the point.</param>
    public InGamePlayer? Player(int? team, Vector3 point, bool second, bool sameSide = false)
    {
        var players = team is { } one ? squads.Members[one] : squads.All;
        var nearest = Nearest(players, point, except: null, sameSide: false);
        return second && nearest != null ? Nearest(players, point, nearest, sameSide) : nearest;
    }

    private InGamePlayer? Nearest(IEnumerable<InGamePlayer> players, Vector3 point, InGamePlayer? except, bool sameSide)
    {
        InGamePlayer? nearest = null;
        var best = Farthest;
        foreach (var player in players)
        {
            if (player == except || player.playerBoneHolder is not { Owner.Active: true } || squads.IsOff(player)) continue;
            var distance = Vector3.DistanceSquared(Place(player), point);
            if (distance >= best || (sameSide && Vector3.Dot(point - Place(player), point - Place(except!)) < 0)) continue;
            (nearest, best) = (player, distance);
        }
        return nearest;
    }

    private static Vector3 Place(InGamePlayer player) => player.playerBoneHolder!.Transform.Position;
}
