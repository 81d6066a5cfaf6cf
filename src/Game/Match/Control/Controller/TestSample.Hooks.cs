/*
 * Passes replay, camera and radar calls on to those who listen to the match. OnReplayStart and
 * OnReplayEnd enclose a replay, and both tell the message centre before they change CurrentState.
 */
using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    /// <summary>The radar is to appear or to go.</summary>
    public event Action<bool>? OnShowHideRadar;

    public void OnReplayStart()
    {
        lerp_t = 1;
        MatchMessagesCenter.OnReplayStart();
        CurrentState = AIMatchState.Replay;
    }

    /// <summary>
    /// The parameter lerp_t hides the property of that name, which stays as it was; listeners get
    /// this match, not the argument.
    /// </summary>
    public void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match) => MatchMessagesCenter.UpdateReplayFrame(frame, lerp_t, this);
    public void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match) => MatchMessagesCenter.UpdateHighlightFrame(frame, lerp_t, this);

    public void OnReplayEnd()
    {
        lerp_t = 1;
        MatchMessagesCenter.OnReplayEnd();
        CurrentState = AIMatchState.Runing;
    }

    public void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy) =>
        MatchMessagesCenter.OnSwitchCameraModel(from, to, faceLeft, ballPos, isMy);

    public void ShowRadar(bool show) => OnShowHideRadar?.Invoke(show);
}
