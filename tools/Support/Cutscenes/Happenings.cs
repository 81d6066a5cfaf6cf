using System.Runtime.CompilerServices;
using Football;

namespace Support.Cutscenes;

/// <summary>Makes things happen in the engine's match that lead to a cutscene. Call these while the engine rests and the ball is in play.</summary>
internal static class Happenings
{
    public const float PlainFoul = .4f, YellowFoul = .7f, RedFoul = .97f;

    /// <param name="place">Where the scorer stands, seen by his side: x to the attacked goal.</param>
    public static void Goal(this Football.Match match, int team, Vector2 place)
    {
        var side = match.Sides[team];
        var scorer = side.Men.Last(static man => !man.Off && !man.IsKeeper);
        // the others move up with him
        var way = place * side.Direction - scorer.Position;
        foreach (var man in match.Men.Where(static man => !man.Off && !man.IsKeeper))
            man.Put(Pitch.Inside(man.Position + way, 3), side.Direction > 0 ? 0 : MathF.PI);
        match.Ball.Place(new Vector2((Pitch.HalfLength + 1) * side.Direction, 0));
        match.Periods.Score(side, scorer, assist: null, own: false);
    }

    /// <param name="again">The offender is one who is booked already, if there is one.</param>
    public static void Foul(this Football.Match match, int team, float severity, bool again = false)
    {
        var side = match.Sides[team];
        var offender = Outfield(side).OrderBy(man => man.Booked != again).ThenBy(man => Vector2.Distance(man.Position, match.Ball.Ground)).First();
        match.Referee.Forget();
        match.Referee.Foul(offender, Outfield(side.Other).MinBy(man => Vector2.Distance(man.Position, match.Ball.Ground))!, severity, hard: true);
    }

    public static void Injure(this Football.Match match, int team)
    {
        match.Periods.Injuries.Expect(team);
        match.Foul(1 - team, PlainFoul);
    }

    /// <summary>Asks for so many changes, as far as the bench allows; they are made at the next dead ball.</summary>
    /// <param name="injured">Only men who were taken off injured are replaced.</param>
    public static void Substitute(this TestSample game, int team, int count, bool injured = false)
    {
        var squad = game.inGamePlayers[team];
        var leaving = squad.Where(man => !man.benched && man.clubPlayer is { RedCard: 0, roleInTeam: not (UIRole.SUB or UIRole.GK) });
        var entering = squad.Where(static man => man is { benched: true, switchable: true, clubPlayer.roleInTeam: UIRole.SUB }).Reverse();
        foreach (var (off, on) in leaving.Where(man => game.IsOff(man) == injured).Reverse().Zip(entering).Take(count).ToList())
        {
            off.Team.team.SwitchPlayer(off.clubPlayer.id, on.clubPlayer.id);
            SoccerMatchAI.RequestSwitchPlayer(team, off.databaseId, on.databaseId);
        }
    }

    public static void EndPeriod(this Football.Match match) => End(match.Periods);

    [UnsafeAccessor(UnsafeAccessorKind.Method)]
    private static extern void End(Periods periods);

    private static IEnumerable<Man> Outfield(Side side) => side.Men.Where(static man => !man.Off && !man.IsKeeper);
}
