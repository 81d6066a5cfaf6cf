using RingNode = System.Collections.Generic.LinkedListNode<HV.ReplayFrameData>;

namespace HV;

public sealed partial class MatchReplayManager
{
    private const int PassesOfRing = 3;

    /// <summary>The pause or a video is open: a replay neither begins nor goes on behind them.</summary>
    private static bool Suspended => ViewManager.Instance.IsWindowOpen(WindowID.Win_Statistics) || Halvorine.ShowingAd;

    /// <summary>Shows all that the ring holds, three times from fixed cameras.</summary>
    public void DebugReplay()
    {
        if (!CanShowRing) return;
        DoReplay(Ring.At(lineUpChangedAt + 1), Ring.Newest);
        match.OnReplayStart();
    }

    /// <summary>The user has seen enough. It counts once, and only while a replay plays.</summary>
    public void SkipReplay()
    {
        if (phase == Phase.Playing && skipCountdown <= 0) EndReplay();
    }

    private void EndReplay()
    {
        co?.Stop();
        co = Run(StopBehindSplash());
    }

    /// <summary>Ends a replay at once and gives the picture back to the match.</summary>
    public void StopReplay()
    {
        var begun = match.CurrentState == AIMatchState.Replay;
        StopRoutines();
        co = null;
        phase = Phase.None;
        step = ReplayStep.Recording;
        lastRecorded = int.MaxValue;
        hold.LetGo(this);
        TimelineMgr.Instance?.NoteEnd();
        fixedCameras.StopRelayCamera();
        ShowOverlay(false);
        offers.HideAll();
        foreach (var trigger in replayTriggers) trigger.Reset();
        foreach (var model in match.Players) model.Owner.SetActive(true);
        match.GetAIMatchListener<OfficialsUpdater>()?.Show(true);
        if (needChangeVideoType) TestSample.videoBtnState = !TestSample.videoBtnState;
        if (begun) match.OnReplayEnd();
    }

    /// <summary>Starts the routine of a replay, unless another waits or plays or the period is over.</summary>
    internal bool TryStart(IEnumerator replay)
    {
        if (Busy || periodOver) return false;
        StartRoutine(replay);
        return true;
    }

    /// <summary>
    /// Nobody prepares a restart meanwhile. The routine must end the replay, by <see cref="StopBehindSplash"/> or <see cref="DropWaitingReplay"/>.
    /// </summary>
    internal void StartRoutine(IEnumerator replay)
    {
        hold.Take(this);
        co?.Stop();
        phase = Phase.Waiting;
        WhenLeftOut = null;
        co = Run(replay);
    }

    /// <summary>Forgets a replay that has not begun. Play goes on if it was held for it.</summary>
    internal void DropWaitingReplay()
    {
        if (phase != Phase.Waiting) return;
        StopRoutines();
        phase = Phase.None;
        lastRecorded = int.MaxValue;
        offers.HideAll();
        hold.LetGo(this);
    }

    /// <summary>While a replay waits, a fast match would fill the ring and lose its scene. Only these seconds of play are still kept.</summary>
    internal void EndRecording(float seconds) => lastRecorded = Ring.NewestFrame + (int)(seconds / ReplayRing.aiframeDt);

    internal void ShowVideoBtn()
    {
        needChangeVideoType = true;
        offers.ShowVideoBtn("skip_match_ingame");
    }

    /// <summary>A goal was scored. It goes before any replay that waits, and the ring stops soon after it.</summary>
    internal void RecordGoal(Action? then)
    {
        DropWaitingReplay();
        Run(WaitAdditionalRecording(then));
    }

    /// <summary>Seconds in which the user does not pause.</summary>
    internal static IEnumerator WaitPlay(float seconds)
    {
        while (seconds > 0 || Suspended)
        {
            yield return null;
            if (!Suspended) seconds -= Clock.Delta;
        }
    }

    /// <summary>Wipes over the picture, and ends at the last moment in which it is covered.</summary>
    /// <param name="early">Ends a little before, so that the match can go on to what the wipe opens on.</param>
    internal static IEnumerator WaitSplash(Action? fadein = null, bool early = false)
    {
        var views = ViewManager.Instance;
        var over = false;
        // the wipe that led to a replay still passes when the user skips it at once
        var splash = views.GetWindow<Win_Splash>(WindowID.Win_Splash) is { Uncovers: false } covering
            ? covering : views.OpenWindow<Win_Splash>(WindowID.Win_Splash);
        splash?.Fill(fadein, () => over = true);
        while (!Passed() || Suspended) yield return null;

        bool Passed() => over || !splash.Alive() || (early && splash.OpensSoon);
    }

    /// <summary>Halts the match and shows the overlay.</summary>
    internal void BeginReplay()
    {
        phase = Phase.Playing;
        ShowOverlay(true);
        match.OnReplayStart();
    }

    internal IEnumerator StopBehindSplash()
    {
        phase = Phase.Ending;
        // the pause, to which the user's own replay leads back, would lie over the wipe
        yield return WaitSplash(early: step != ReplayStep.Playing);
        StopReplay();
    }

    /// <summary>One pass over a stretch, at <see cref="ReplaySpeed"/>. The frame before the end is not shown any more.</summary>
    /// <param name="action">Is told the next frame after each step.</param>
    /// <param name="eAction">Likewise; the pass holds for the routine that it answers.</param>
    internal IEnumerator DoReplay(RingNode start, RingNode end, Action<RingNode>? action = null, Func<RingNode, IEnumerator?>? eAction = null)
    {
        var next = start;
        var shown = start;
        // in frames: the first is due at once, at any speed
        var due = 1f;
        while (true)
        {
            for (; due >= 1; due--)
            {
                if (next.Next is not { } following || following == end) yield break;
                (shown, next) = (next, following);
                action?.Invoke(next);
                if (eAction?.Invoke(next) is not { } wait) continue;
                Show(shown, next, 0);
                yield return wait;
                due = 1;
            }
            Show(shown, next, due);
            do yield return null;
            while (Suspended);
            due += Clock.Delta * ReplaySpeed / ReplayRing.aiframeDt;
        }
    }

    /// <summary>No display keeps step with the frames: everybody is shown where he is between two of them, or runners would tremble.</summary>
    private void Show(RingNode frame, RingNode next, float part)
    {
        match.UpdateReplayFrame(frame.Value.frame, match.lerp_t, match);
        if (part > 0 && !frame.Value.Has(OpCode.SNotifyPrepareSetPieceEvent)) match.UpdateReplayFrame(next.Value.frame, part, match);
        fixedCameras.UpdateCamera(smooth: true);
    }

    private void DoReplay(RingNode start, RingNode end)
    {
        step = ReplayStep.Playing;
        StartRoutine(Replay(start, end));
    }

    private IEnumerator Replay(RingNode start, RingNode end)
    {
        yield return WaitSplash();
        BeginReplay();
        var playerPos = match.Ball.Position;
        for (var pass = 0; pass < PassesOfRing; pass++)
        {
            Show(start, start, 0);
            fixedCameras.StartReplayCamera(playerPos, Rng.Shared);
            yield return DoReplay(start, end, action: null);
        }
        yield return StopBehindSplash();
    }

    private IEnumerator WaitAdditionalRecording(Action? then)
    {
        step = ReplayStep.AdditionalRecording;
        yield return WaitPlay(celebrateDuration);
        if (step != ReplayStep.AdditionalRecording) yield break;
        step = ReplayStep.WaitCelebration;
        then?.Invoke();
    }
}
