/*
 * Turns the engine's messages into typed events for the rest of the game. StartNetWork registers
 * ReceiveEngineMessage with the connection; it picks the event by opcode, and the Raise helpers
 * parse the body only if someone listens. Listeners run inside Invoke, before the helper goes on,
 * which matters for the pooled statistics. On a reset, Forget first shuts the engine down and then
 * calls ForgetEvents to drop the listeners.
 */
using EngineMessages;

namespace HV;

public static partial class SoccerMatchAI
{
    /// <summary>Each frame as it arrives, in a copy that the listeners may keep.</summary>
    public static Event<FrameDetail> OnGetServerFrame { get; set; } = new();

    public static Event<MatchPhaseChanged> OnMatchPhaseChanged { get; set; } = new();
    public static Event<GameOver> OnGameOver { get; set; } = new();
    public static Event<MatchScoreChanged> OnMatchScoreChanged { get; set; } = new();
    public static Event<MatchPenaltiesChanged> OnMatchPenaltiesChanged { get; set; } = new();
    public static Common.Event OnMatchCreated { get; set; } = new();
    public static Event<SwtichPlayer> OnSwitchedPlayer { get; set; } = new();

    /// <summary>The message belongs to a pool: a listener copies what it keeps.</summary>
    public static Event<MatchStatistics> OnGetStatistics { get; set; } = new();

    public static Event<FoulEvent> OnFoulEvent { get; set; } = new();
    public static Event<BallOverSideEvent> OnBallOverSideEvent { get; set; } = new();
    public static Common.Event OnOffsideEvent { get; set; } = new();

    /// <summary>A restart is prepared: the ball and its taker are in place. The controller raises it with the frame that shows them there.</summary>
    public static Event<PrepareSetPieceEvent> OnPrepareSetPieceOver { get; set; } = new();

    public static Event<AllFatigues> OnPushFatigue { get; set; } = new();
    public static Event<IntValues> OnTeamOffDefTransition { get; set; } = new();

    /// <summary>A moment that is heard, some with the players concerned.</summary>
    public static Event<OpCode, IntValues?> OnSfx { get; set; } = new();

    /// <summary>
    /// A code that matches no case is dropped silently, so a new kind of message needs a case here
    /// before anyone can hear it.
    /// </summary>
    private static void ReceiveEngineMessage(GameMessage message)
    {
        switch ((OpCode)message.OpCode)
        {
            // FrameDetail is a view that reads its fields out of the byte array on access, so it
            // is given bytes of its own. The guard spares that work when nobody listens.
            case OpCode.FrameDetail when OnGetServerFrame.HaveListener:
                OnGetServerFrame.Invoke(FrameDetail.GetRootAsFrameDetail(new(message.GetBufferBytes())));
                break;
            case OpCode.MatchPhaseChanged: Raise(OnMatchPhaseChanged, message); break;
            case OpCode.GameOver: Raise(OnGameOver, message); break;
            case OpCode.MatchScoreChanged: Raise(OnMatchScoreChanged, message); break;
            case OpCode.MatchPenaltiesChanged: Raise(OnMatchPenaltiesChanged, message); break;
            case OpCode.MatchCreated: OnMatchCreated.Invoke(); break;
            case OpCode.SwitchPlayer: Raise(OnSwitchedPlayer, message); break;
            // The same opcode serves both ways: RequestStatistics sends it without a body, and the
            // engine's answer arrives under it.
            case OpCode.CRequestStatistics: RaiseStatistics(message); break;
            case OpCode.SNotifyFoulEvent: Raise(OnFoulEvent, message); break;
            case OpCode.SNotifyOverSideEvent: Raise(OnBallOverSideEvent, message); break;
            case OpCode.ScOffside: OnOffsideEvent.Invoke(); break;
            case OpCode.ScTeamOffDefTransition: Raise(OnTeamOffDefTransition, message); break;
            case OpCode.SPushFatigue: Raise(OnPushFatigue, message); break;
            // The range rests on the numeric order of OpCode: a sound whose number lies outside
            // these two ends would not reach OnSfx.
            case >= OpCode.ScSfxHeader and <= OpCode.ScSfxTouchTool: RaiseSfx(message); break;
        }
    }

    /// <summary>Nothing is parsed that nobody hears.</summary>
    private static void Raise<T>(Event<T> raised, GameMessage message) where T : Google.Protobuf.IMessage<T>, new()
    {
        if (raised.HaveListener) raised.Invoke(message.Parse<T>());
    }

    private static void RaiseStatistics(GameMessage message)
    {
        if (!OnGetStatistics.HaveListener) return;
        var statistics = message.ParseFromPool<MatchStatistics>();
        OnGetStatistics.Invoke(statistics);
        // The release comes after Invoke has returned, since from here on the pool may hand the
        // same object out again and overwrite it.
        ObjectPool<MatchStatistics>.Instance.Release(statistics);
    }

    private static void RaiseSfx(GameMessage message)
    {
        if (OnSfx.Count == 0) return;
        var code = (OpCode)message.OpCode;
        // Only these five codes have their body parsed; for the other sounds listeners get null
        // and must allow for it.
        var named = code is OpCode.ScSfxGoalScored or OpCode.ScSfxGoalMissed or OpCode.ScSfxFoul or OpCode.ScSfxFoulCard or OpCode.ScSfxSubstitution;
        OnSfx.Invoke(code, named ? message.Parse<IntValues>() : null);
    }

    private static void ForgetEvents()
    {
        // The common base type lets events with different arguments share one array. A new event
        // has to be entered here too, or its listeners would outlive a reset.
        EventBase[] all =
        [
            OnGetServerFrame, OnMatchPhaseChanged, OnGameOver, OnMatchScoreChanged, OnMatchPenaltiesChanged, OnMatchCreated,
            OnSwitchedPlayer, OnGetStatistics, OnFoulEvent, OnBallOverSideEvent, OnOffsideEvent, OnPrepareSetPieceOver,
            OnPushFatigue, OnTeamOffDefTransition, OnSfx,
        ];
        foreach (var raised in all) raised.Clear();
    }
}
