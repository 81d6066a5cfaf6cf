using System.Numerics;

namespace Football;

/// <summary>Answers the game's questions and reports the point from which the match could go on later.</summary>
internal sealed class Reports(Outbox outbox)
{
    private const int QuietSteps = 500;

    private const float BehindHalfway = 1;

    private int reportedAt;

    public void Statistics(Match match, float stepsPerSecond)
    {
        var message = new MatchStatistics { Possession = Possession(match), GoalInfo = { Progress.Goals(match) }, Debugfields = { stepsPerSecond } };
        foreach (var side in match.Sides) message.TeamStatistics.Add(Progress.Counts(match, side));
        foreach (var man in match.Men)
            if (man.Booked) message.YellowCardPlayerIds.Add(man.Profile.Id);
        outbox.Send(OpCode.CRequestStatistics, message);
    }

    private static float Possession(Match match)
    {
        int home = match.Sides[0].Counts.Possession, away = match.Sides[1].Counts.Possession;
        return home + away == 0 ? 0.5f : home / (float)(home + away);
    }

    public void Fatigues(Match match)
    {
        var message = new AllFatigues();
        foreach (var man in match.Men)
            if (!man.Off) message.Fatigues.Add(new PushFatigue { PlayerId = man.Profile.Id, Fatigue = man.Fatigue });
        outbox.Send(OpCode.SPushFatigue, message);
    }

    /// <summary>Where each man of both formations belongs: at rest in his own half, and for the given place of the ball.</summary>
    public void Formation(Match match, FloatValues question)
    {
        if (question.Values.Count < 3) throw new ArgumentException("the question names no place of the ball");
        var ball = new Vector2(question.Values[1], question.Values[2]);
        var message = new FloatValues();
        foreach (var man in match.Men)
        {
            var still = Place(match, man, default);
            still.X = MathF.Min(still.X * man.Side.Direction, -BehindHalfway) * man.Side.Direction;
            var moved = Place(match, man, ball);
            message.Values.Add([still.X, still.Y, moved.X, moved.Y]);
        }
        outbox.Send(OpCode.ScFormationPositions, message);
    }

    private static Vector2 Place(Match match, Man man, Vector2 ball) => man.IsKeeper ? Keepers.Post(man.Side, ball) : match.Shape.Point(man, ball);

    /// <summary>The point that the game stores before it opens a window in which the match can be left.</summary>
    public void Point(Match match)
    {
        if (Progress.Now(match) is { } point) outbox.Send(OpCode.ScTimestamp, point);
    }

    /// <summary>
    /// Called after each step: what counts can't be undone by leaving the match, and restarts and long stretches of play are good points
    /// to resume from.
    /// </summary>
    /// <returns>Whether <see cref="Point"/> is due once the events of the step are told.</returns>
    public bool Watch(Match match)
    {
        if (match.Now == 1)
        {
            reportedAt = 0;
            // Without a score report the game would swallow the first goal after a resume.
            if (match.Setup.Resume is not null) outbox.Send(OpCode.MatchScoreChanged, EventWriter.Score(match, new GoalInfo { Teamid = -1 }));
        }
        var due = match.Events.Exists(happened => Counts(match, happened))
            || (match.Live && match.Now - reportedAt >= QuietSteps && match.Owner is not null && !match.Periods.InShootout);
        if (due) reportedAt = match.Now;
        return due;
    }

    private static bool Counts(Match match, in MatchEvent happened) => happened.Code switch
    {
        OpCode.MatchScoreChanged or OpCode.MatchPenaltiesChanged or OpCode.ScPlayerInjured => true,
        OpCode.MatchPhaseChanged or OpCode.ScSfxHalfTime or OpCode.ScSfxFullTime or OpCode.SNotifyOverSideEvent => true,
        OpCode.SNotifyFoulEvent => happened.A > (int)Card.None,
        // there the result of a kick counts, not that it was taken
        OpCode.SNotifyStartSetPieceEvent => !match.Periods.InShootout,
        _ => false,
    };
}
