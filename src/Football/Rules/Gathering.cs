using System.Numerics;

namespace Football;

/// <summary>Everybody comes to his place for a restart.</summary>
internal sealed class Gathering(Match match, DeadBall restart, RestartPlaces places, Takers takers)
{
    private const float PassersRoom = 4.5f;

    /// <summary>
    /// Who is so near to his place has come to it, and a taker a little farther away isn't put there.
    /// </summary>
    private const float Arrived = 0.7f, Near = 1.5f;

    /// <summary>The taker is nearly where he runs up from.</summary>
    public bool HasTaker => Calc.Distance(restart.Taker.Position, places.Taker) < Near;

    public void ChooseTaker() => restart.Taker = takers.Choose();

    /// <summary>Those who matter for the kick have come to their places.</summary>
    public bool IsComplete
    {
        get
        {
            if (restart.Kind == GameMode.Corner) return Calc.Distance(restart.Taker.Position, places.Taker) < Arrived;
            foreach (var man in match.Men)
                if (places.IsAwaited(man) && IsMissed(man)) return false;
            return true;
        }
    }

    private bool IsMissed(Man man)
    {
        const float nearby = 15;
        return Calc.Distance(man.Position, places.Of(man)) > (places.InWall(man) ? Arrived : nearby);
    }

    /// <summary>Everybody goes to his place on his own legs.</summary>
    /// <param name="ready">The ball lies there already: nobody celebrates any more.</param>
    public void Walk(bool ready)
    {
        const float there = 0.3f, lastSteps = 2.5f, walk = 2.5f;
        foreach (var man in match.Men)
        {
            if (man.Off || man.BusyUntil > match.Now || (!ready && match.Feelings.Lead(man))) continue;
            var point = match.Feelings.BesideCrowd(man, places.Of(man));
            var distance = Calc.Distance(man.Position, point);
            if (distance < there) Stand(man);
            else if (distance < lastSteps) man.Go(point, match.Feelings.Trudge(man, walk), Sight(man));
            else man.Go(PastTheBall(man, point), match.Feelings.Trudge(man, Hurry(man, distance, ready)));
        }
    }

    /// <summary>
    /// His pace in metres a second: those who matter for the kick run, and others only if they have far to go.
    /// </summary>
    private float Hurry(Man man, float distance, bool ready)
    {
        const float far = 15, nearby = 8, matters = 6.5f, late = 5.5f, strolls = 3.2f;
        if (restart.Kind == GameMode.Corner && (man == restart.Taker || distance > nearby)) return Movement.Hurried;
        if (man == restart.Taker || places.HasTask(man)) return matters;
        return ready || distance > far ? late : strolls;
    }

    /// <summary>
    /// Whose way leads past a free kick goes round the ball and the taker, or it would look as if two took it.
    /// </summary>
    private Vector2 PastTheBall(Man man, Vector2 point)
    {
        if (restart.Kind != GameMode.FreeKick || man == restart.Taker) return point;
        var kick = (restart.Spot + places.Taker) / 2;
        var gap = Calc.DistanceToStretch(kick, man.Position, point, out var along);
        if (gap >= PassersRoom || along is <= 0 or >= 1) return point;
        var way = Movement.Round(man.Position, Calc.Unit(point - man.Position), kick, PassersRoom);
        return man.Position + way * Calc.Distance(man.Position, point);
    }

    /// <summary>He waits for the kick; in a wall he covers himself.</summary>
    private void Stand(Man man)
    {
        man.Go(man.Position, 0, Sight(man));
        if (man.Action == BodyAction.None && places.InWall(man)) man.Act(BodyAction.Wall, 0, 2000, default);
    }

    /// <summary>All look at the ball, but who throws it in looks onto the pitch.</summary>
    private Vector2 Sight(Man man) =>
        man == restart.Taker && restart.Kind == GameMode.ThrowIn ? restart.Spot with { Y = 0 } : restart.Spot;

    /// <summary>The kick is taken: nobody covers himself any longer.</summary>
    public void Leave()
    {
        foreach (var man in match.Men)
            if (man.Action == BodyAction.Wall) man.Action = BodyAction.None;
    }

    /// <summary>A scene covered the way: everybody is there.</summary>
    public void Put()
    {
        foreach (var man in match.Men)
        {
            if (man.Off) continue;
            var point = places.Of(man);
            man.Put(point, Calc.Angle(restart.Spot - point));
        }
    }

    public void PutTaker()
    {
        if (HasTaker) return;
        var spot = places.Taker;
        restart.Taker.Put(spot, Calc.Angle(restart.Kind == GameMode.ThrowIn ? -spot : restart.Spot - spot));
    }
}
