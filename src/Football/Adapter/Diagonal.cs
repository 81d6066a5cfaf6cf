using System.Numerics;

namespace Football;

/// <summary>Where the referee wants to be: behind the play and beside it, out of the penalty areas and out of everybody's way.</summary>
internal sealed class Diagonal
{
    private const float Behind = 7, Beside = 9, Nearest = 11, Deepest = 34, Widest = 20;

    /// <summary>Where play has been of late and which way it goes; he doesn't run after each pass.</summary>
    private Vector2 play;
    private float direction;

    /// <summary>How far to the side of it he keeps; at a kick-off on the side where the taker has no partner.</summary>
    private float aside;

    public Vector2 Place(Match match, bool atOnce)
    {
        var restart = match.Restarts;
        var waits = restart.Stage is not (Stage.Live or Stage.Break);
        var attacker = waits ? restart.Side : match.InPossession;
        play += ((waits ? Expected(restart) : match.Ball.Ground + match.Ball.GroundVelocity * 0.8f) - play) * (atOnce ? 1 : 0.015f);
        direction += ((attacker?.Direction ?? direction) - direction) * (atOnce ? 1 : 0.004f);
        aside += ((waits && restart.Kind == GameMode.KickOff ? -Beside * restart.Side.Direction : -Beside) - aside) * (atOnce ? 1 : 0.004f);
        if (waits && restart.Kind == GameMode.Penalty) return restart.Spot - new Vector2(2 * MathF.Sign(restart.Spot.X), Beside);

        var place = new Vector2(0.95f * play.X - Behind * direction, Calc.Clamp(0.4f * play.Y + aside, -Widest, Widest));
        place.X = Calc.Clamp(place.X, -Deepest, Deepest);
        var gap = place - play;
        if (Calc.Length(gap) >= Nearest) return place;
        place = play + Calc.Unit(gap, new(0, -1)) * Nearest;
        if (MathF.Abs(place.X) <= Deepest) return place;
        // Rather beside the ball than in the penalty area.
        place.X = Calc.Clamp(place.X, -Deepest, Deepest);
        var along = place.X - play.X;
        place.Y = play.Y + MathF.Sqrt(MathF.Max(Nearest * Nearest - along * along, 0)) * (gap.Y > 0 ? 1 : -1);
        return place;
    }

    /// <summary>The velocity that takes him away from the ball and from men who come near.</summary>
    public static Vector2 Dodge(Match match, Vector2 from, Vector2 velocity)
    {
        var dodge = match.Live ? Away(from - match.Ball.Ground, match.Ball.GroundVelocity - velocity, 10) + OffLanes(match, from) : default;
        foreach (var man in match.Men)
            if (!man.Off) dodge += Away(from - man.Position, man.Velocity - velocity, 3.5f);
        return dodge;
    }

    /// <summary>He doesn't stand between the man with the ball and one to whom he may pass it.</summary>
    private static Vector2 OffLanes(Match match, Vector2 from)
    {
        const float farthest = 30, room = 2.5f, speed = 3.5f;
        if (match.Owner is not { } owner || Calc.Distance(from, owner.Position) > farthest) return default;
        Vector2 aside = default;
        var nearest = room;
        foreach (var mate in owner.Side.Men)
        {
            if (mate == owner || mate.Off || Calc.Distance(mate.Position, owner.Position) > farthest) continue;
            var gap = Calc.DistanceToStretch(from, owner.Position, mate.Position, out var along);
            if (gap >= nearest || along is <= 0 or >= 1) continue;
            nearest = gap;
            var left = Calc.Left(Calc.Unit(mate.Position - owner.Position));
            aside = left * (Calc.Dot(from - owner.Position, left) > 0 ? 1 : -1);
        }
        return aside * (speed * (1 - nearest / room));
    }

    /// <summary>He steps aside from where the other will pass him within the next second.</summary>
    private static Vector2 Away(Vector2 gap, Vector2 coming, float room)
    {
        const float speed = 6;
        gap -= coming * Calc.Clamp01(Calc.Dot(gap, coming) / (Calc.Dot(coming, coming) + 0.01f));
        return Calc.Dot(gap, gap) > room * room ? default : Calc.Unit(gap) * (speed * (1 - Calc.Length(gap) / room));
    }

    /// <summary>He waits for a goal kick where it may come down.</summary>
    private static Vector2 Expected(Restarts restart) =>
        restart.Kind == GameMode.GoalKick ? new(-8 * restart.Side.Direction, 0) : restart.Spot;
}
