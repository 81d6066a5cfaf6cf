/*
 * Passes the events of a match on to those that follow it. Init sorts the listeners once: the
 * whole array for general events, a registrar by message code, and the input and replay handlers
 * that they offer. The public methods then hand their arguments to Each, which calls the receivers
 * in the order given to Init and catches exceptions one call at a time. Full frames go another
 * way: UpdateAllFrame raises DelegateFullFrame for its subscribers.
 */
using System.Runtime.CompilerServices;
using EngineMessages;
using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>Hands everything that happens in a match to the listeners of its scene. What one throws is logged; the others go on.</summary>
public sealed class MatchMessagesCenter
{
    private readonly Dictionary<OpCode, List<MatchListener>> registrar = [];
    private readonly List<InputListener> inputListener = [];
    private readonly List<ReplayHandler> replayHandlers = [];
    private MatchListener[] matchListeners = [];

    public IReadOnlyList<MatchListener> Listeners => matchListeners;

    /// <summary>Takes every frame that is due, also those that are never shown. Whoever adds itself keeps them and gives their buffers back.</summary>
    public event Action<FrameDetail>? DelegateFullFrame;

    /// <summary>
    /// Tells whether a subscriber takes over the buffers of the frames; with none, UpdateAllFrame
    /// does nothing, and nobody behind it gives them back.
    /// </summary>
    public bool FramesAreKept => DelegateFullFrame != null;

    /// <summary>
    /// Has to run once, before the first event. A second call would replace the array but add to
    /// the other lists, so handlers would be called twice.
    /// </summary>
    public void Init(IEnumerable<MatchListener> listeners)
    {
        matchListeners = [.. listeners];
        foreach (var listener in matchListeners)
        {
            if (listener.GetInputListener() is { } input) inputListener.Add(input);
            if (listener.GetReplayHandler() is { } replay) replayHandlers.Add(replay);
            // The codes are asked for only here, so a later change in a listener's answer has no
            // effect. A code named twice brings its message twice.
            foreach (var code in listener.FocusOpcode() ?? []) Register(code, listener);
        }
    }

    public void OnMatchCreate(IMatch match, Peripherals peripherals) => All((match, peripherals), static (l, a) => l.OnMatchCreate(a.match, a.peripherals));
    public void OnMatchStart(IMatch match) => All(match, static (l, m) => l.OnMatchStart(m));
    public void OnMatchDestroy(IMatch match) => All(match, static (l, m) => l.OnMatchDestroy(m));
    public void OnUpdate(IMatch match) => All(match, static (l, m) => l.OnUpdate(m));

    public void UpdateFrame(FrameDetail frame, float lerp_t, IMatch match) =>
        All((frame, lerp_t, match), static (l, a) => l.UpdateFrame(a.frame, a.lerp_t, a.match));

    public void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy) =>
        All((from, to, faceLeft, ballPos, isMy), static (l, a) => l.OnSwitchCameraModel(a.from, a.to, a.faceLeft, a.ballPos, a.isMy));

    public void OnSaveShnapsot(ClientMatchSnapshot archive) => All(archive, static (l, a) => l.OnSaveShnapsot(a));
    public void OnLoadShnapsot(ClientMatchSnapshot archive) => All(archive, static (l, a) => l.OnLoadShnapsot(a));

    /// <summary>Only for those that asked for the code.</summary>
    public void HandleMessage(OpCode code, IMessage? message, IMatch match)
    {
        if (!registrar.TryGetValue(code, out var listeners)) return;
        Each(listeners, (code, message, match), static (l, a) => l.HandleMessage(a.code, a.message, a.match));
    }

    /// <summary>
    /// The listeners get the same input in turn, so a later one sees what an earlier one changed.
    /// </summary>
    public void HandleInput(InputData input) => Each(inputListener, input, static (l, i) => l.HandleInput(i));

    /// <summary>
    /// The handlers take no arguments here; the 0 only fills the place that Each needs.
    /// </summary>
    public void OnReplayStart() => Each(replayHandlers, 0, static (h, _) => h.OnReplayStart());
    public void OnReplayEnd() => Each(replayHandlers, 0, static (h, _) => h.OnReplayEnd());

    public void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match) =>
        Each(replayHandlers, (frame, lerp_t, match), static (h, a) => h.UpdateReplayFrame(a.frame, a.lerp_t, a.match));

    public void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match) =>
        Each(replayHandlers, (frame, lerp_t, match), static (h, a) => h.UpdateHighlightFrame(a.frame, a.lerp_t, a.match));

    public void UpdateAllFrame(FrameDetail frame) => DelegateFullFrame?.Invoke(frame);

    private void Register(OpCode code, MatchListener listener)
    {
        if (!registrar.TryGetValue(code, out var listeners)) registrar[code] = listeners = [];
        listeners.Add(listener);
    }

    /// <summary>
    /// Passes the caller's name on explicitly, or Each would report every fault under "All". A
    /// throw during OnUpdate is thus reported as "OnUpdate".
    /// </summary>
    private void All<TArgs>(TArgs args, Action<MatchListener, TArgs> call, [CallerMemberName] string what = "") => Each(matchListeners, args, call, what);

    /// <summary>
    /// The arguments travel beside the delegate, so the lambdas can be static and a call made for
    /// every frame needs no closure.
    /// </summary>
    private static void Each<TListener, TArgs>(IReadOnlyList<TListener> listeners, TArgs args, Action<TListener, TArgs> call,
        [CallerMemberName] string what = "") where TListener : class
    {
        for (var i = 0; i < listeners.Count; i++)
        {
            try
            {
                call(listeners[i], args);
            }
            catch (Exception e)
            {
                // A receiver that is no Component, as a replay handler may be, is reported as
                // null.
                Faults.Report(listeners[i] as Component, what, e);
            }
        }
    }
}
