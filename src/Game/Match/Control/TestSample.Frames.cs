using EngineMessages;

namespace HV;

public sealed partial class TestSample : FramePacer.IStage
{
    private readonly FramePacer pacer;
    private readonly InputData eventList = new();

    private MatchPlayersUpdater? playersUpdater;
    private OfficialsUpdater? officialsUpdater;

    /// <summary>Gets each presented frame before the listeners do.</summary>
    public event Action<FrameDetail>? frameUpdator;

    /// <summary>Gets the models after each presented frame.</summary>
    public event Action<PlayerBoneHolder[,]>? playerUpdators;

    public MatchReplay matchReplay { get; } = new();

    /// <summary>1 plays at full speed.</summary>
    public float PlaySpeed { get; set; }

    public bool EnableInput { get; private set; }

    bool FramePacer.IStage.KeepsFrames => MatchMessagesCenter.FramesAreKept;

    /// <summary>The handler gets every due frame, also those never shown. It keeps them: it alone gives their buffers back to the pool.</summary>
    public void AddFullFrameListener(Action<FrameDetail> updateFullFrame) => MatchMessagesCenter.DelegateFullFrame += updateFullFrame;

    /// <summary>Shows one frame.</summary>
    public void UpdateFrame(FrameDetail frameDetail)
    {
        frameUpdator?.Invoke(frameDetail);
        EnableInput = frameDetail.SelectedPlayerIdsLength > 0;
        squads.Count(frameDetail);
        board.Seconds = (int)(frameDetail.MatchTime / 1000);
        MatchMessagesCenter.UpdateFrame(frameDetail, lerp_t, this);
        playerUpdators?.Invoke(Players);
    }

    void FramePacer.IStage.Show(in MessageBuffer message) => HandleMessage(message);
    void FramePacer.IStage.Pass(FrameDetail frame) => HandleAllFrame(frame);
    int FramePacer.IStage.Request(int frames) => RequestData(frames);

    void FramePacer.IStage.Approach(FrameDetail next, float part)
    {
        playersUpdater?.Approach(next, part, this);
        officialsUpdater?.Approach(next, part, this);
    }

    /// <summary>One step of the running match.</summary>
    private void StepFrames()
    {
        keyboardInput.UpdateKeyboardEvents();
        pacer.Step(Clock.Delta, PlaySpeed);
        if (!running) return;
        CarryOutSubstitutions();
        MatchMessagesCenter.OnUpdate(this);
        AdvanceState();
    }

    private void HandleAllFrame(FrameDetail frameDetail) => MatchMessagesCenter.UpdateAllFrame(frameDetail);

    /// <summary>Answers how many frames were asked for.</summary>
    private int RequestData(int needFrameCount)
    {
        if (matchReplay.replaying) return RequestRecorded(needFrameCount);
        keyboardInput.FetchEvents(eventList);
        touchInput.FetchEvents(eventList);
        eventList.NeedFramecount = needFrameCount;
        MatchMessagesCenter.HandleInput(eventList);
        SoccerMatchAI.DoStep(eventList);
        if (PlayerSetting.Cheated) matchReplay.AppendInput(eventList);
        eventList.Events.Clear();
        return needFrameCount;
    }

    /// <summary>The steps were recorded as the listeners had changed them, and go past those now.</summary>
    private int RequestRecorded(int needFrameCount)
    {
        var asked = 0;
        while (asked < needFrameCount && matchReplay.FetchInput(out var recorded))
        {
            SoccerMatchAI.DoStep(recorded);
            asked += recorded.NeedFramecount;
        }
        return asked;
    }
}
