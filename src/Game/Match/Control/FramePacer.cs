using EngineMessages;

namespace HV;

/// <summary>Keeps the engine's frames in step with the display: queues its messages, shows those that are due and asks for more.</summary>
internal sealed class FramePacer(FramePacer.IStage stage)
{
    /// <summary>Seconds of play in one engine frame.</summary>
    private const double FrameSeconds = .01;

    /// <summary>So many frames are asked for before they are needed. With more, men would answer the player later.</summary>
    private const int LeastAhead = 4, MostAhead = 9;

    // a single long step counts for the next ten or so
    private const float Forgetting = .85f;

    private readonly Queue<MessageBuffer> messages = new();
    private readonly List<FrameDetail> taken = [];

    private double timer;
    private float longestStep;

    /// <summary>How far the way to the next frame has been gone.</summary>
    private float approached;

    private int receivedFrameCount, requestFrameCount, playedFrameCount, emptyFrameCounter;

    /// <summary>What the pacer drives. All of it is called within <see cref="Step"/>.</summary>
    internal interface IStage
    {
        /// <summary>Somebody keeps the frames that pass, and gives their buffers back to the pool himself.</summary>
        bool KeepsFrames { get; }

        /// <summary>An event whose moment has come, or a frame to show.</summary>
        void Show(in MessageBuffer message);

        /// <summary>Every due frame, also those never shown.</summary>
        void Pass(FrameDetail frame);

        /// <summary>Moves everybody this part of the way that is left to the next frame.</summary>
        void Approach(FrameDetail next, float part);

        /// <summary>Asks the engine for frames, and answers how many it asked for.</summary>
        int Request(int frames);
    }

    /// <summary>Steps that showed something since the period began.</summary>
    public int timelineFrameCounter { get; private set; }

    public void BeginPeriod() => timelineFrameCounter = 0;

    public void Enqueue(in MessageBuffer message)
    {
        if (message.opcode == OpCode.FrameDetail) receivedFrameCount++;
        messages.Enqueue(message);
    }

    /// <summary>Shows what is due and asks for what comes next.</summary>
    /// <param name="seconds">Real time since the last step.</param>
    /// <param name="speed">1 plays at full speed.</param>
    public void Step(float seconds, float speed)
    {
        longestStep = MathF.Max(seconds, longestStep * Forgetting);
        // all that the next step may need, which is more where pictures come slowly: with less, men would run by jerks
        var ahead = Math.Clamp((int)(longestStep * speed / FrameSeconds) + 2, LeastAhead, MostAhead);
        // a slow engine slows the match down; nothing is left out
        var keepsUp = requestFrameCount - receivedFrameCount < ahead;
        if (requestFrameCount > 0 && keepsUp) timer += seconds * speed;
        var due = (int)(timer / FrameSeconds);
        Watch(TakeDue(due), due);
        ShowBetweenFrames();
        // each step takes the player's input along, so too many frames ahead are used up little by little
        var least = keepsUp && seconds * speed > FrameSeconds ? 1 : 0;
        var count = Math.Max(least, due + ahead - requestFrameCount);
        if (count > 0) requestFrameCount += stage.Request(count);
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
            stage.Pass(message.frame);
        }
        var count = taken.Count;
        if (count == 0) return 0;
        approached = 0;
        if (held is { } newest) Guarded(newest);
        if (!stage.KeepsFrames)
            foreach (var frame in taken) FlatBuffers.ByteBufferPool.Release(frame.ByteBuffer);
        taken.Clear();
        return count;
    }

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

    /// <summary>A damaged message is passed over.</summary>
    /// <param name="part">Below 1 the message is a frame that is only approached.</param>
    private void Guarded(in MessageBuffer message, float part = 1)
    {
        try
        {
            if (part < 1) stage.Approach(message.frame, part);
            else stage.Show(message);
        }
        catch (Exception e)
        {
            Faults.Report(stage as Component, $"engine message {message.opcode}", e);
        }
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
