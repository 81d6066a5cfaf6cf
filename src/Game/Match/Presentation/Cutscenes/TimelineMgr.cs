using EngineMessages;
using Google.Protobuf;

namespace HV;

/// <summary>Directs the cutscenes. None is made yet: each is over as soon as it begins.</summary>
public sealed class TimelineMgr : MatchListener
{
    public enum CameraMode { Game, Timeline, Replay }

    public static TimelineMgr? Instance { get; private set; }

    public TimelineType CurrentType { get; private set; }
    public CameraMode currentMode { get; private set; }

    /// <summary>The substitutions that the running cutscene shows; the controller carries them out when it ends.</summary>
    public List<SwtichPlayer> SwtichPlayerDatas { get; } = [];

    public Event<TimelineType> OnTimelineStart { get; set; } = new();
    public Event<TimelineType> BeforeTimelineOver { get; set; } = new();
    public Event<TimelineType> OnTimelineOver { get; set; } = new();

    // Nobody tells the engine to go on after a period's last whistle: in the three seconds that it waits, play is seen to end.
    public override IEnumerable<OpCode> FocusOpcode() => [OpCode.ScCelebration, OpCode.GameOver];

    public override void OnMatchCreate(IMatch match, Peripherals peripherals) => ((TestSample)match).StateChangeEvent += OnMatchStateChange;

    public override void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        switch (code)
        {
            case OpCode.ScCelebration when message is IntValues { Values: [_, _, > 0, ..] }: Play(TimelineType.Foul); break;
            case OpCode.GameOver when match.CurrentMatchPhase == MatchPhase.Penalties: Play(TimelineType.Match_Leave); break;
        }
    }

    public override void OnMatchDestroy(IMatch match) => Instance = null;

    public void StartSubstitutionTimeline(IEnumerable<SwtichPlayer> datas)
    {
        SwtichPlayerDatas.AddRange(datas);
        Play(TimelineType.Substitution);
    }

    public void SwitchCamera(CameraMode mode) => currentMode = mode;

    protected override void Awake() => Instance = this;

    private void OnMatchStateChange(AIMatchState from, AIMatchState to)
    {
        if (to == AIMatchState.March_In) Play(TimelineType.March_In);
        else if (to == AIMatchState.March_In_Half) Play(TimelineType.March_In_Half);
    }

    private void Play(TimelineType type)
    {
        OnTimelineStart.Invoke(type);
        BeforeTimelineOver.Invoke(type);
        OnTimelineOver.Invoke(type);
    }
}
