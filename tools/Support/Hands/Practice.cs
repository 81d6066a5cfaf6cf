using EngineMessages;
using Football;

namespace Support;

/// <summary>Sets up a situation in a running match. Call it while the engine rests.</summary>
internal static class Practice
{
    /// <param name="place">Seen by the side that gets the ball: x to the attacked goal, y to the left.</param>
    public static void Give(Football.Match match, GameMode kind, bool mine, Vector2? place)
    {
        var side = match.Sides[mine ? match.Setup.GameTeam : 1 - match.Setup.GameTeam];
        var spot = kind switch
        {
            GameMode.Corner => new Vector2(Pitch.HalfLength - .3f, (place?.Y < 0 ? -1 : 1) * (Pitch.HalfWidth - .3f)),
            GameMode.Penalty => new Vector2(Pitch.HalfLength - Pitch.SpotDistance, 0),
            GameMode.GoalKick => new Vector2(Pitch.GoalAreaDepth - Pitch.HalfLength, 5),
            GameMode.ThrowIn => new Vector2(place?.X ?? 10, (place?.Y < 0 ? -1 : 1) * Pitch.HalfWidth),
            GameMode.FreeKick => place ?? new Vector2(33, 4),
            _ => Vector2.Zero,
        };
        match.Restarts.Stop(kind, side, spot * side.Direction);
    }

    /// <summary>The outfield men of both sides who are nearest to the ball meet in a foul.</summary>
    public static void Foul(Football.Match match, bool mine, float severity)
    {
        const float reach = .8f;
        var side = match.Sides[mine ? match.Setup.GameTeam : 1 - match.Setup.GameTeam];
        var (offender, fouled) = (Nearest(side), Nearest(side.Other));
        if (Vector2.Distance(offender.Position, fouled.Position) > reach) offender.Put(fouled.Position + Vector2.UnitX * reach, MathF.PI);
        match.Referee.Foul(offender, fouled, severity, hard: true);

        Man Nearest(Side of) => of.Men.Where(static man => !man.Off && !man.IsKeeper).MinBy(man => Vector2.Distance(man.Position, match.Ball.Ground))!;
    }

    /// <summary>One of the user's men is fouled and can't go on.</summary>
    public static void Injure(Football.Match match, float severity = .1f)
    {
        match.Periods.Injuries.Expect(match.Setup.GameTeam);
        Foul(match, mine: false, severity);
    }

    /// <summary>The side's foremost man scores, helped by the one behind him.</summary>
    /// <param name="own">One of the others puts it into his own goal.</param>
    public static void Score(Football.Match match, int team, bool own = false)
    {
        var men = match.Sides[own ? 1 - team : team].Men.Where(static man => !man.Off).ToList();
        match.Periods.Score(match.Sides[team], men[^1], own ? null : men[^2], own);
    }

    /// <summary>Whoever is behind scores as soon as he can, so that a tie goes all the way.</summary>
    public static void KeepLevel(Football.Match match)
    {
        var lead = match.Sides[0].Score - match.Sides[1].Score;
        if (lead != 0 && !match.Periods.InShootout && match.Restarts.Stage is Stage.Live or Stage.Ready) Score(match, lead > 0 ? 1 : 0);
    }

    /// <summary>A man has the ball and drives it low at a goal that its keeper has left.</summary>
    /// <param name="from">Seen by his side, as the target is: x to the attacked goal, y to the left.</param>
    public static void Shoot(Football.Match match, bool mine, Vector2 from, Vector2 target)
    {
        const float aside = 25, lane = 6;
        var side = match.Sides[mine ? match.Setup.GameTeam : 1 - match.Setup.GameTeam];
        match.Restarts.GoOn(GameMode.Normal, side, from * side.Direction);
        var shooter = match.Restarts.Taker;
        var way = (target - from) * side.Direction;
        foreach (var man in match.Men.Where(man => man != shooter && MathF.Abs(man.Position.Y - shooter.Position.Y) < lane + MathF.Abs(way.Y)))
            man.Put(man.Position with { Y = aside + man.Slot * .5f }, man.Heading);
        shooter.Put(from * side.Direction - Vector2.Normalize(way) / 2, MathF.Atan2(way.Y, way.X));
        Drive(match, shooter, new Vector3(target * side.Direction, .6f));
    }

    /// <summary>The man at the ball shoots at once, without the error of a real foot.</summary>
    /// <param name="target">In the engine's axes.</param>
    public static void Drive(Football.Match match, Man shooter, Vector3 target)
    {
        const float speed = 27;
        shooter.Order = new KickOrder { Kind = KickKind.Shot, Target = new Vector2(target.X, target.Y), Since = match.Now };
        match.Kicks.Strike(shooter);
        match.Ball.Velocity = KickTables.Aim(match.Ball, target, speed, match.Ball.Spin, trials: 10);
        match.NewPath();
    }

    /// <summary>The user's side has the ball in play.</summary>
    public static void GiveBall(Football.Match match, Vector2 place)
    {
        var side = match.Sides[match.Setup.GameTeam];
        match.Restarts.GoOn(GameMode.Normal, side, place * side.Direction);
    }
}
