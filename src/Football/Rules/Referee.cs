using System.Numerics;

namespace Football;

/// <summary>Sees goals, balls out of play, offsides and fouls.</summary>
internal sealed class Referee(Match match)
{
    /// <summary>A harder foul is worth a red card.</summary>
    public const float RedFrom = 0.92f;

    private const int AdvantageSteps = 250;

    private float offsideLine;
    private int offsideStep;

    private Man? offender, victim;
    private float severity;
    private int advantageUntil;
    private Vector2 foulSpot;

    public void Step()
    {
        if (offender is not null) WatchAdvantage();
        if (!match.Live) return;
        if (match.InPossession is { } side) side.Counts.Possession++;
        var ball = match.Ball.Position;
        var radius = match.Ball.Radius;
        if (MathF.Abs(ball.X) > Pitch.HalfLength + radius) OverGoalLine(ball);
        else if (MathF.Abs(ball.Y) > Pitch.HalfWidth + radius) OverTouchLine(ball);
    }

    private void OverTouchLine(Vector3 ball)
    {
        if (match.Periods.InShootout)
        {
            match.Periods.MissPenalty();
            return;
        }
        var side = (match.LastToucher?.Side ?? match.Sides[0]).Other;
        match.Tell(OpCode.ScCommOverSideline);
        var x = Calc.Clamp(ball.X, 1 - Pitch.HalfLength, Pitch.HalfLength - 1);
        var spot = new Vector2(x, MathF.Sign(ball.Y) * Pitch.HalfWidth);
        side.Counts.ThrowIns++;
        match.Restarts.Stop(GameMode.ThrowIn, side, spot);
    }

    private void OverGoalLine(Vector3 ball)
    {
        var end = ball.X > 0 ? 1f : -1f;
        var attackers = match.Sides[0].Direction == end ? match.Sides[0] : match.Sides[1];
        var inGoal = MathF.Abs(ball.Y) < Pitch.GoalHalfWidth && ball.Z < Pitch.GoalHeight;
        if (inGoal && Counts(attackers))
        {
            Goal(attackers);
            return;
        }
        var last = match.LastToucher?.Side ?? attackers;
        if (match.Flight is { Open: true, Kind: KickKind.Shot } shot && shot.Kicker!.Side == attackers) TellMiss(ball);
        if (match.Periods.InShootout)
        {
            match.Periods.MissPenalty();
            return;
        }
        if (last == attackers) match.Restarts.Stop(GameMode.GoalKick, attackers.Other, GoalKickSpot(end, ball.Y));
        else
        {
            attackers.Counts.Corners++;
            match.Restarts.Stop(GameMode.Corner, attackers, CornerSpot(end, ball.Y));
        }
    }

    private static Vector2 CornerSpot(float end, float y) =>
        new(end * (Pitch.HalfLength - 0.6f), MathF.Sign(y) * (Pitch.HalfWidth - 0.4f));

    private static Vector2 GoalKickSpot(float end, float y) =>
        new(end * (Pitch.HalfLength - Pitch.GoalAreaDepth), y > 0 ? 5 : -5);

    private void TellMiss(Vector3 ball)
    {
        match.Tell(OpCode.ScSfxGoalMissed);
        var near = MathF.Abs(ball.Y) < Pitch.GoalHalfWidth + 2 && ball.Z < Pitch.GoalHeight + 1.5f;
        if (near) match.Feelings.Miss(match.Flight.Kicker!);
        match.Tell(near ? OpCode.ScCommMissNear : OpCode.ScCommMissFar);
    }

    /// <summary>
    /// Nobody scores straight from a throw-in or an indirect kick, nor against himself from a restart.
    /// </summary>
    private bool Counts(Side attackers)
    {
        var flight = match.Flight;
        if (flight.Restart == GameMode.Normal || flight.Over || flight.Deflected) return true;
        return flight.Kicker!.Side == attackers && flight.Restart != GameMode.ThrowIn && !flight.Indirect;
    }

    private void Goal(Side side)
    {
        // Off whomever a kick at the goal glances, it is the kicker's. Otherwise the last touch counts, and a
        // defender's makes it his own goal.
        var scorer = match.Flight is { Open: true, Kicker: { } kicker } && kicker.Side == side
            ? kicker
            : match.LastToucher ?? side.Men[0];
        var own = scorer.Side != side;
        var assist = !own && match.Provider is { } mate && mate.Side == side && mate != scorer ? mate : null;
        if (!own)
        {
            CountOnTarget();
            if (match.Flight.Kind != KickKind.Shot) side.Counts.Shots++;
        }
        if (match.Flight.Restart == GameMode.Penalty && !match.Flight.Over) side.Counts.PenaltyGoals++;
        match.Tell(OpCode.ScSfxGoalnet);
        match.Tell(OpCode.ScSfxGoalScored, scorer.EngineId);
        match.Periods.Score(side, scorer, assist, own);
    }

    /// <summary>The present shot would have gone in but for the keeper, or did.</summary>
    public void CountOnTarget()
    {
        if (match.Flight.OnTarget || match.Flight.Kicker is not { } kicker) return;
        match.Flight.OnTarget = true;
        if (match.Flight.Kind == KickKind.Shot) kicker.Side.Counts.OnTarget++;
    }

    /// <summary>Keeps who stands offside at the moment of a pass.</summary>
    public void NotePositions(Man kicker, GameMode restart)
    {
        ClearOffsides();
        if (restart is GameMode.GoalKick or GameMode.ThrowIn or GameMode.Corner) return;
        var side = kicker.Side;
        var line = match.Runs.OffsideLine(side);
        offsideLine = line * side.Direction;
        offsideStep = match.Now;
        foreach (var man in side.Men)
            man.Offside = !man.Off && man != kicker && man.Position.X * side.Direction > line + 0.05f;
    }

    private void ClearOffsides()
    {
        foreach (var man in match.Men) man.Offside = false;
    }

    public void OnControl(Man man)
    {
        ClearOffsides();
        if (match.Provider?.Side != man.Side) match.Provider = null;
        if (offender is { } foul && foul.Side == man.Side) CallBack();
    }

    public void OnDeflection()
    {
        match.Flight.Deflected = true;
        match.User.MissPass();
    }

    /// <summary>True when the man who is about to play the ball must not.</summary>
    public bool PunishOffside(Man man)
    {
        if (!man.Offside) return false;
        man.Side.Counts.Offsides++;
        man.Side.Other.Counts.FreeKicks++;
        match.Tell(OpCode.ScOffside, point: new(offsideLine, offsideStep, 0));
        match.Restarts.Stop(GameMode.FreeKick, man.Side.Other, Pitch.Inside(man.Position, 1), indirect: true);
        return true;
    }

    /// <summary>How hard a foul is: most are small, a quarter are worth a card, very few a red one.</summary>
    public float DrawSeverity()
    {
        const float hardest = 0.93f;
        var x = match.Luck.Unit();
        return hardest * x * MathF.Sqrt(x);
    }

    public void Foul(Man man, Man fouled, float grade, bool hard)
    {
        if (!match.Live || offender is not null) return;
        offender = man;
        victim = fouled;
        foulSpot = Pitch.Inside(fouled.Position, 0.5f);
        if (DeniesChance(man, fouled)) grade += 0.1f;
        severity = grade;
        match.Tell(OpCode.ScSfxCollision);
        var inBox = Pitch.InBox(foulSpot, -man.Side.Direction);
        var promising = foulSpot.X * fouled.Side.Direction > 20;
        if (hard || grade > 0.6f || inBox || !promising || fouled.BusyUntil > match.Now + 30)
        {
            match.Feelings.Suffer(fouled, grade);
            CallBack();
            return;
        }
        Feelings.Stagger(fouled);
        advantageUntil = match.Now + AdvantageSteps;
    }

    /// <summary>The victim had only the keeper before him.</summary>
    private static bool DeniesChance(Man man, Man victim)
    {
        const float fromMiddle = 28, aside = 14, level = 1;
        var own = victim.Position * victim.Side.Direction;
        if (own.X < fromMiddle || MathF.Abs(own.Y) > aside || man.IsKeeper) return false;
        foreach (var other in man.Side.Men)
        {
            if (other.Off || other.IsKeeper || other == man) continue;
            if (other.Position.X * victim.Side.Direction > own.X - level) return false;
        }
        return true;
    }

    /// <summary>Play goes on while the fouled side gains from it.</summary>
    private void WatchAdvantage()
    {
        if (!match.Live || match.Now >= advantageUntil) offender = null;
        else if (match.InPossession != victim!.Side) CallBack();
    }

    private void CallBack()
    {
        var man = offender!;
        offender = null;
        man.Side.Counts.Fouls++;
        var card = CardFor(man);
        var penalty = Pitch.InBox(foulSpot, -man.Side.Direction);
        var mode = penalty ? GameMode.Penalty : GameMode.FreeKick;
        match.Tell(card == Card.None ? OpCode.ScSfxFoul : OpCode.ScSfxFoulCard, man.EngineId);
        match.Tell(OpCode.SNotifyFoulEvent, (int)card, man.Profile.Id, man.Side.Index, (int)mode, new(foulSpot, 0));
        var end = -man.Side.Direction;
        var spot = penalty ? new Vector2(end * (Pitch.HalfLength - Pitch.SpotDistance), 0) : foulSpot;
        if (penalty) man.Side.Other.Counts.Penalties++;
        else man.Side.Other.Counts.FreeKicks++;
        match.Restarts.Stop(mode, man.Side.Other, spot);
        match.Restarts.OnFoul(man, victim!, card);
        if (card != Card.None) match.Feelings.Complain(man);
    }

    private Card CardFor(Man man)
    {
        if (severity < 0.6f) return Card.None;
        var red = severity > RedFrom;
        // A match can't go on with fewer than seven.
        if ((red || man.Booked) && man.Side.Present <= 7) return Card.None;
        if (red)
        {
            man.Side.Counts.Reds++;
            return Card.Red;
        }
        man.Side.Counts.Yellows++;
        if (man.Booked) man.Side.Counts.Reds++;
        return Card.Yellow;
    }

    public void Forget() => offender = null;
}
