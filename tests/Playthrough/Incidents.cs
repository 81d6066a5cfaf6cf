using EngineMessages;
using Football;

namespace Playthrough;

/// <summary>
/// Sees to it that a match has a throw-in, a corner, a foul with a card and a goal of the user's. What chance has not brought the referee gives,
/// for the goal as penalties; a kick counts only when the user's own button took it.
/// </summary>
internal sealed class Incidents(TestSample game)
{
    private const float FreePlay = 4, WorthACard = .7f;

    private readonly HashSet<GameMode> taken = [];
    private double next = Clock.Now + FreePlay;

    /// <summary>What is still to come.</summary>
    public GameMode? Missing =>
        !taken.Contains(GameMode.ThrowIn) ? GameMode.ThrowIn
        : !taken.Contains(GameMode.Corner) ? GameMode.Corner
        : !taken.Contains(GameMode.FreeKick) || !game.inGamePlayers[game.OpponentId].Any(static man => man.YellowCard || man.RedCard) ? GameMode.FreeKick
        : game.Socres[game.UserTeamId] == 0 ? GameMode.Penalty
        : null;

    /// <summary>Call before every frame in which the engine rests.</summary>
    public void Step(Football.Match match)
    {
        if (match.Restarts is { Stage: Stage.Taking, Taker.Order.ByUser: true }) taken.Add(match.Restarts.Kind);
        if (!match.Live || !game.EnableInput) next = Clock.Now + FreePlay;
        if (Clock.Now < next || Missing is not { } kind) return;
        if (kind == GameMode.FreeKick) Foul(match);
        else Practice.Give(match, kind, mine: true, null);
    }

    private static void Foul(Football.Match match)
    {
        var victim = match.User.Selected!;
        var culprit = victim.Side.Other.Men.Where(static man => !man.Off && !man.IsKeeper).MinBy(man => Vector2.Distance(man.Position, victim.Position))!;
        match.Referee.Foul(culprit, victim, WorthACard, hard: true);
    }
}
