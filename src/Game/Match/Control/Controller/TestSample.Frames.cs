using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    /// <summary>Seconds of play in one engine frame.</summary>
    private const double FrameSeconds = .01;

    /// <summary>So many frames are asked for before they are needed. With more, men would answer the player later.</summary>
    private const int LeastAhead = 4, MostAhead = 9;

    // a single long step counts for the next ten or so
    private const float Forgetting = .85f;

    private readonly InputData eventList = new();
    private readonly List<FrameDetail> taken = [];
    private readonly int[] onPitch = [StarterCount, StarterCount];

    private MatchPlayersUpdater? playersUpdater;
    private OfficialsUpdater? officialsUpdater;
    private double timer;
    private float longestStep;

    /// <summary>How far the way to the next frame has been gone.</summary>
    private float approached;

    private int receivedFrameCount, requestFrameCount, playedFrameCount, emptyFrameCounter;

    /// <summary>Steps that showed something since the period began.</summary>
    private int timelineFrameCounter;

    /// <summary>Gets each presented frame before the listeners do.</summary>
    public event Action<FrameDetail>? frameUpdator;

    /// <summary>Gets the models after each presented frame.</summary>
    public event Action<PlayerBoneHolder[,]>? playerUpdators;

    /// <summary>1 plays at full speed.</summary>
    public float PlaySpeed { get; set; }

    public bool EnableInput { get; private set; }

    /// <summary>Whole seconds of match time.</summary>
    public int matchElapsedTime { get; private set; }

    /// <summary>Frames that were asked for and have not come.</summary>
    internal int AwaitedFrames => requestFrameCount - receivedFrameCount;

    /// <summary>The handler gets every due frame, also those never shown. It keeps them: it alone gives their buffers back to the pool.</summary>
    public void AddFullFrameListener(Action<FrameDetail> updateFullFrame) => MatchMessagesCenter.DelegateFullFrame += updateFullFrame;

    /// <summary>Shows one frame.</summary>
    public void UpdateFrame(FrameDetail frameDetail)
    {
        frameUpdator?.Invoke(frameDetail);
        EnableInput = frameDetail.SelectedPlayerIdsLength > 0;
        for (var team = 0; team < Math.Min(frameDetail.PlayercountLength, onPitch.Length); team++)
            onPitch[team] = Math.Clamp(frameDetail.Playercount(team), 0, StarterCount);
        ShowTime((int)(frameDetail.MatchTime / 1000));
        MatchMessagesCenter.UpdateFrame(frameDetail, lerp_t, this);
        playerUpdators?.Invoke(Players);
    }

    /// <summary>All that the next step may need, which is more where pictures come slowly: with less, men would run by jerks.</summary>
    private int FramesAhead => Math.Clamp((int)(longestStep * PlaySpeed / FrameSeconds) + 2, LeastAhead, MostAhead);

    /// <summary>One step of the running match: shows what is due and asks for what comes next.</summary>
    private void StepFrames()
    {
        keyboardInput.UpdateKeyboardEvents();
        longestStep = MathF.Max(Clock.Delta, longestStep * Forgetting);
        // a slow engine slows the match down; nothing is left out
        if (requestFrameCount > 0 && AwaitedFrames < FramesAhead) timer += Clock.Delta * PlaySpeed;
        var due = (int)(timer / FrameSeconds);
        Watch(TakeDue(due), due);
        ShowBetweenFrames();
        // each step takes the player's input along, so too many frames ahead are used up little by little
        var least = AwaitedFrames < FramesAhead && Clock.Delta * PlaySpeed > FrameSeconds ? 1 : 0;
        if (Math.Max(least, due + FramesAhead - requestFrameCount) is > 0 and var count) RequestData(count);
        CarryOutSubstitutions();
        MatchMessagesCenter.OnUpdate(this);
        AdvanceState();
    }

    /// <summary>Handles all messages up to the due frame and shows only the newest frame. Answers how many frames there were.</summary>
    private int TakeDue(int due)
    {
        MessageBuffer? held = null;
        while (playedFrameCount < due && messages.TryDequeue(out var message))
        {
            if (message.opcode != OpCode.FrameDetail)
            {
                Guarded(message);
                continue;
            }
            playedFrameCount++;
            taken.Add(message.frame);
            held = message.HasDebugs ? null : message;
            if (message.HasDebugs) Guarded(message);
            HandleAllFrame(message.frame);
        }
        var count = taken.Count;
        if (count == 0) return 0;
        approached = 0;
        if (held is { } newest) Guarded(newest);
        if (!MatchMessagesCenter.FramesAreKept)
            foreach (var frame in taken) FlatBuffers.ByteBufferPool.Release(frame.ByteBuffer);
        taken.Clear();
        return count;
    }

    private void HandleAllFrame(FrameDetail frameDetail) => MatchMessagesCenter.UpdateAllFrame(frameDetail);

    /// <summary>No display keeps step with the engine. Between two frames everybody is shown where he is just then, or running men would tremble.</summary>
    private void ShowBetweenFrames()
    {
        var part = (float)(timer / FrameSeconds - playedFrameCount);
        if (part <= approached || part >= 1) return;
        foreach (var message in messages)
        {
            if (message.opcode != OpCode.FrameDetail) continue;
            Guarded(message, (part - approached) / (1 - approached));
            approached = part;
            return;
        }
    }

    private void Approach(FrameDetail next, float part)
    {
        playersUpdater?.Approach(next, part, this);
        officialsUpdater?.Approach(next, part, this);
    }

    /// <summary>A damaged message is passed over.</summary>
    /// <param name="part">Below 1 the message is a frame that is only approached.</param>
    private void Guarded(in MessageBuffer message, float part = 1)
    {
        try
        {
            if (part < 1) Approach(message.frame, part);
            else HandleMessage(message);
        }
        catch (Exception e)
        {
            Faults.Report(this, $"engine message {message.opcode}", e);
        }
    }

    private void RequestData(int needFrameCount)
    {
        keyboardInput.FetchEvents(eventList);
        touchInput.FetchEvents(eventList);
        eventList.NeedFramecount = needFrameCount;
        MatchMessagesCenter.HandleInput(eventList);
        SoccerMatchAI.DoStep(eventList);
        requestFrameCount += needFrameCount;
        eventList.Events.Clear();
    }

    /// <summary>Missing frames are told once in a hundred steps.</summary>
    private void Watch(int frames, int due)
    {
        if (frames > 0)
        {
            timelineFrameCounter++;
            emptyFrameCounter = 0;
            return;
        }
        // a fast display has a step without a frame now and then
        if (emptyFrameCounter % 100 == (Clock.TargetRate > 100 ? 1 : 0) && requestFrameCount > 0 && playedFrameCount < due)
        {
            Log.Warn($"Missing frames will cause lag!! emptyFrameCounter:{emptyFrameCounter}");
            Log.Info($"played {playedFrameCount} vs needed {due} vs requested {requestFrameCount} recevied {receivedFrameCount}");
        }
        emptyFrameCounter++;
    }
}
