using EngineMessages;
using Google.Protobuf;

namespace HV;

public sealed partial class TestSample
{
    /// <summary>Between two periods.</summary>
    private bool Ishalftime;

    /// <summary>A goal was scored and play has not begun again.</summary>
    private bool goalKickoffFlag;

    public MatchPhase CurrentMatchPhase { get; private set; } = MatchPhase._1StHalf;

    public bool Offensive
    {
        get;
        private set => field = keyboardInput.Offensive = touchInput.Offensive = value;
    }

    /// <summary>The x of the goal that the home team attacks.</summary>
    public float HomeGoalNet => CurrentMatchPhase is MatchPhase._1StHalf or MatchPhase._1StExtraTime ? 55 : -55;

    /// <summary>Takes a message as it comes. Most wait until their moment of the match is shown.</summary>
    private void ReceiveMessage(GameMessage message)
    {
        var code = (OpCode)message.OpCode;
        switch (code)
        {
            case OpCode.FrameDetail:
                pacer.Enqueue(new MessageBuffer(code, null, FrameDetail.GetRootAsFrameDetail(message.flatByteBuffer)));
                break;
            case OpCode.StartMatch: ClearReady = true; break;
            case OpCode.CRequestStatistics: numbers.Take(message); break;
            case OpCode.ScTimestamp: SaveSnapshot(message); break;
            case OpCode.SwitchPlayer:
                var change = message.Parse<SwtichPlayer>();
                Snapshots.NoteSubstitution(change);
                pacer.Enqueue(new MessageBuffer(code, change, default));
                break;
            case OpCode.SNotifyFoulEvent:
                var foul = message.Parse<FoulEvent>();
                Snapshots.NoteFoul(foul);
                pacer.Enqueue(new MessageBuffer(code, foul, default));
                break;
            default: pacer.Enqueue(new MessageBuffer(code, Content(code, message), default)); break;
        }
    }

    private static IMessage? Content(OpCode code, GameMessage message) => code switch
    {
        OpCode.MatchPhaseChanged => message.Parse<MatchPhaseChanged>(),
        OpCode.MatchScoreChanged => message.Parse<MatchScoreChanged>(),
        OpCode.MatchPenaltiesChanged => message.Parse<MatchPenaltiesChanged>(),
        OpCode.SNotifyOverSideEvent => message.Parse<BallOverSideEvent>(),
        OpCode.SNotifyPrepareSetPieceEvent => message.Parse<PrepareSetPieceEvent>(),
        OpCode.SNotifyStartSetPieceEvent => message.Parse<StartSetPieceEvent>(),
        OpCode.ScOffside or OpCode.ScBallTouchGround => message.Parse<FloatValues>(),
        OpCode.ScTeamOffDefTransition or OpCode.ScDesignatedTeamPossessionPlayer or OpCode.ScSendOff or OpCode.ScStoppageTime
            or OpCode.ScPlayerSliding or OpCode.ScPlayerSlided or OpCode.ScPlayerInjured or OpCode.ScCelebration => message.Parse<IntValues>(),
        _ => null,
    };

    /// <summary>The moment of the message has come: first the controller takes it, then the listeners that asked for it.</summary>
    private void HandleMessage(in MessageBuffer message)
    {
        switch (message.content)
        {
            case null when message.opcode == OpCode.FrameDetail: UpdateFrame(message.frame); return;
            case MatchPhaseChanged phase: OnPhase(phase.ChangeToPhase); break;
            case MatchScoreChanged score when !OnScore(score): return;
            case SwtichPlayer change: OnSwitchPlayer(change); break;
            case FoulEvent foul: squads.Book(foul); break;
            case PrepareSetPieceEvent prepared: SoccerMatchAI.OnPrepareSetPieceOver.Invoke(prepared); break;
            case StartSetPieceEvent restart: OnRestart(restart.Gamemode); break;
            case IntValues { Values: [var first, ..] } data: OnValues(message.opcode, first, data); break;
            case null when message.opcode == OpCode.GameOver: OnGameOver(); break;
            case null when message.opcode == OpCode.ScSfxGoalScored: goalKickoffFlag = true; break;
        }
        MatchMessagesCenter.HandleMessage(message.opcode, message.content, this);
    }

    private void OnValues(OpCode code, int first, IntValues data)
    {
        switch (code)
        {
            case OpCode.ScTeamOffDefTransition when data.Values.Count > 1: OnTeamOffDefTransition(data); break;
            // the last picture of a cutscene may still show him
            case OpCode.ScSendOff when TimelineMgr.Instance is { HandsOver: true }: sentOff.Add(first); break;
            case OpCode.ScSendOff: squads.SendOff(first); break;
            case OpCode.ScStoppageTime: ShowStoppageTime(first); break;
        }
    }

    private void OnTeamOffDefTransition(IntValues data) => Offensive = data.Values[1] == 1;

    /// <summary>Between two periods the statistics are shown.</summary>
    private void OnPhase(MatchPhase phase)
    {
        CurrentMatchPhase = phase;
        UpdateScoreboard();
        if (phase >= MatchPhase._2NdHalf) numbers.Ask(ShowBreakStatistics);
        stoppageTime.Owner.SetActive(false);
        Ishalftime = true;
    }

    private void OnRestart(GameMode mode)
    {
        Ishalftime = false;
        if (mode != GameMode.KickOff) return;
        if (CurrentMatchPhase == MatchPhase._1StHalf && !goalKickoffFlag)
        {
            EventLog.LogEventOnce("match_kickoff_first", []);
            EventLog.LogEvent("match_kickoff");
        }
        if (CurrentMatchPhase == MatchPhase._2NdHalf) EventLog.LogEventOnce("half_time_first", []);
        goalKickoffFlag = false;
    }
}
