namespace Football;

/// <summary>Puts what happened in a match into the messages that the game understands.</summary>
internal sealed class EventWriter(Outbox outbox)
{
    public void Write(Match match)
    {
        foreach (var happened in match.Events) Write(match, happened);
        match.Events.Clear();
    }

    private void Write(Match match, in MatchEvent e)
    {
        switch (e.Code)
        {
            case OpCode.MatchPhaseChanged:
                outbox.Send(e.Code,
                    new MatchPhaseChanged { ChangeToPhase = (MatchPhase)e.A, Scores = { Scores(match) }, FirstLegScores = { match.Setup.FirstLeg } });
                break;
            case OpCode.GameOver:
                outbox.Send(e.Code, new GameOver { Scores = { Scores(match) }, FirstLegScores = { match.Setup.FirstLeg } });
                break;
            case OpCode.MatchScoreChanged:
                outbox.Send(e.Code, Score(match, new GoalInfo { Playerid = e.A, Assistid = e.B, Teamid = e.C, OwnGoal = e.D != 0, Time = match.Periods.Time }));
                break;
            case OpCode.MatchPenaltiesChanged:
                outbox.Send(e.Code, new MatchPenaltiesChanged { TeamId = e.A, Scored = e.B != 0 });
                break;
            case OpCode.SwitchPlayer:
                outbox.Send(e.Code, new SwtichPlayer { TeamId = e.A, QuitPlayerDatabaseId = e.B, EnterPlayerDatabseId = e.C, Sucess = true });
                break;
            case OpCode.SNotifyFoulEvent:
                outbox.Send(e.Code, new FoulEvent
                {
                    FoulType = e.A,
                    FoulPlayerId = e.B,
                    FoulPlayerTeamId = e.C,
                    GameMode = (GameMode)e.D,
                    FoulPosition = Point(e),
                });
                break;
            case OpCode.SNotifyOverSideEvent:
                outbox.Send(e.Code, new BallOverSideEvent { SetpieceMode = e.A, BallownerTeamid = e.B, SidelinePosition = Point(e) });
                break;
            case OpCode.SNotifyPrepareSetPieceEvent:
                outbox.Send(e.Code, new PrepareSetPieceEvent
                {
                    Gamemode = (GameMode)e.A,
                    Teamid = e.B,
                    Takerid = e.C,
                    KickGateDirection = e.D,
                    BallPosition = { e.Point.X, e.Point.Y, e.Point.Z },
                });
                break;
            case OpCode.SNotifyStartSetPieceEvent:
                outbox.Send(e.Code, new StartSetPieceEvent { Gamemode = (GameMode)e.A, Teamid = e.B });
                break;
            case OpCode.ScOffside:
                outbox.SendFloats(e.Code, e.Point.X, e.Point.Y);
                break;
            case OpCode.ScBallTouchGround:
                // The game marks this point without turning the axes round: height comes second.
                outbox.SendFloats(e.Code, e.Point.X, 0, e.Point.Y);
                break;
            case OpCode.ScTeamOffDefTransition or OpCode.ScDesignatedTeamPossessionPlayer:
                outbox.Send(e.Code, e.A, e.B);
                break;
            case OpCode.ScCelebration:
                outbox.Send(e.Code, e.A, e.B, e.C);
                break;
            case OpCode.ScSendOff or OpCode.ScStoppageTime or OpCode.ScPlayerSliding or OpCode.ScPlayerSlided or OpCode.ScPlayerInjured
                or OpCode.ScSfxGoalScored or OpCode.ScSfxGoalMissed or OpCode.ScSfxFoul or OpCode.ScSfxFoulCard:
                outbox.Send(e.Code, e.A);
                break;
            default:
                outbox.Send(e.Code);
                break;
        }
    }

    public static MatchScoreChanged Score(Match match, GoalInfo goal) =>
        new() { Scores = { Scores(match) }, FirstLegScores = { match.Setup.FirstLeg }, GoalInfo = goal };

    private static int[] Scores(Match match) => [match.Sides[0].Score, match.Sides[1].Score];

    private static FloatValues Point(in MatchEvent e) => new() { Values = { e.Point.X, e.Point.Y, e.Point.Z } };
}
