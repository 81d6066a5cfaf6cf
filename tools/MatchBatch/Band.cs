namespace MatchBatch;

/// <summary>
/// What a figure of a batch should be: between two values, or near one when both are equal.
/// It is a mean over the matches, or over all that <paramref name="Of"/> counts in them.
/// </summary>
internal sealed record Band(string Name, double Low, double High, Func<MatchRecord, float> Value, Func<MatchRecord, float>? Of = null)
{
    /// <summary>
    /// Matches of five and of eleven minutes, both teams together.
    /// Throw-ins are fewer than the real game's 3 to 5 and 7 to 10: no rule puts the ball out of play for their sake.
    /// </summary>
    public static Band[] For(float minutes) => [.. Totals(minutes), .. Teams(minutes)];

    private static Band[] Totals(float minutes) => minutes < 8
        ?
        [
            new("goals", 2.2, 2.6, r => r.Goals),
            new("shots", 9, 12, r => r.Shots),
            new("on target", 5, 6, r => r.OnTarget),
            new("passes", 75, 95, r => r.Passes),
            new("completed passes", 0.8, 0.8, r => r.Completed / r.Passes),
            new("corners", 2, 3, r => r.Corners),
            new("throw-ins", 1.5, 5, r => r.ThrowIns),
            new("fouls", 2, 3, r => r.Fouls),
            new("yellow cards", 0.6, 0.6, r => r.Yellow),
            new("red cards", 0.03, 0.03, r => r.Red),
            new("offsides", 0.5, 1.2, r => r.Offsides),
            new("penalties", 0.12, 0.12, r => r.Penalties),
            new("ball in play", 0.75, 1, r => r.BallInPlay),
            new("metres a minute", 0, 165, r => r.RunPerMinute),
            new("above 5.5 m/s", 0, 0.18, r => r.FastShare),
            new("above 7 m/s", 0, 0.07, r => r.SprintShare),
            new("sprints a man", 6, 8, r => r.Sprints),
            new("men hit by slides", 1, 2, r => r.Slided),
            new("without goals", 0, 0.12, r => r.Goals == 0 ? 1 : 0),
            new("six or more goals", 0, 0.05, r => r.Goals >= 6 ? 1 : 0),
        ]
        :
        [
            new("goals", 2.5, 2.9, r => r.Goals),
            new("shots", 14, 17, r => r.Shots),
            new("on target", 6, 8, r => r.OnTarget),
            new("passes", 170, 200, r => r.Passes),
            new("completed passes", 0.81, 0.81, r => r.Completed / r.Passes),
            new("corners", 4, 5, r => r.Corners),
            new("throw-ins", 4, 10, r => r.ThrowIns),
            new("fouls", 4, 5, r => r.Fouls),
            new("yellow cards", 1.2, 1.2, r => r.Yellow),
            new("red cards", 0.05, 0.05, r => r.Red),
            new("offsides", 1, 2.4, r => r.Offsides),
            new("penalties", 0.2, 0.2, r => r.Penalties),
            new("ball in play", 0.75, 1, r => r.BallInPlay),
            new("metres a minute", 0, 165, r => r.RunPerMinute),
            new("above 5.5 m/s", 0, 0.15, r => r.FastShare),
            new("above 7 m/s", 0, 0.05, r => r.SprintShare),
            new("sprints a man", 12, 15, r => r.Sprints),
            new("men hit by slides", 1, 2, r => r.Slided),
            new("without goals", 0, 0.09, r => r.Goals == 0 ? 1 : 0),
            new("six or more goals", 0, 0.06, r => r.Goals >= 6 ? 1 : 0),
        ];

    /// <summary>How sides attack and defend together, and where goals come from.</summary>
    private static Band[] Teams(float minutes) =>
    [
        new("only the keeper ahead", 0, minutes < 8 ? 0.18 : 0.12, r => r.Count(a => a.FromPlay && a.Defenders == 0), r => r.Count(a => a.FromPlay)),
        new("men behind the ball", 5, 9, r => (float)r.BehindBall.Sum, r => r.BehindBall.Count),
        new("mates in box at shot", 1.5, 4, r => r.Attempts.Where(a => a.FromPlay).Sum(a => a.Mates), r => r.Count(a => a.FromPlay)),
        new("mates in box at cross", 2, 4, r => (float)r.MatesAtCross.Sum, r => r.MatesAtCross.Count),
        new("mates round the carrier", 0, 0.8, r => (float)r.Crowd.Sum, r => r.Crowd.Count),
        new("scored from 20-25 m", 0, 0.08, r => r.Count(a => a.IsFar && a.Goal), r => r.Count(a => a.IsFar)),
        new("goals beyond 16 m", 0, 0.22, r => r.Count(a => a.Goal && a.Distance > 16), r => r.Goals),
        new("goals after crosses", 0.1, 0.25, r => r.Count(a => a.Goal && a.AfterCross), r => r.Goals),
        new("goals by head", 0.1, 0.25, r => r.Count(a => a.Goal && a.Headed), r => r.Goals),
        new("corners with a goal", 0.03, 0.05, r => r.Count(a => a.AfterCorner && a.Goal), r => r.Corners),
        new("goals from rebounds", 0, 0.12, r => r.Count(a => a.Rebound is not null && a.Goal), r => r.Goals),
        new("backs behind own ball", 8, 18, r => (float)r.LineBehindBall.Sum, r => r.LineBehindBall.Count),
        new("goals in second half", 0.5, 0.6, r => r.Goals - r.FirstHalfGoals, r => r.Goals),
        new("through bodies", 0, 0.3, r => r.ThroughBodies),
        new("tired men a team", 2, 5, r => r.Tired),
    ];

    public string Wanted => Low == High ? $"{Low}" : $"{Low} to {High}";

    /// <summary>A single value allows 30 % or two standard errors. Few matches may need wider bands.</summary>
    public bool Holds(Summary summary, double widen = 1)
    {
        var mean = summary.Mean(this);
        // Rare events may be missing altogether in a few matches.
        var error = 2 * Math.Max(summary.Error(this), Low == High ? Math.Sqrt(Low / summary.Count) : 0);
        var slack = Low == High ? Math.Max(0.3 * Low, error) * widen : (High - Low) / 2 * (widen - 1) + (widen > 1 ? error : 0);
        return mean >= Low - slack - 1e-9 && mean <= High + slack + 1e-9;
    }
}
