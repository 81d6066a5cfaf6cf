/*
 * MatchMessagesCenter collects the handlers from MatchListener.GetReplayHandler and passes them
 * replayed frames, full or compact.
 */
using EngineMessages;

namespace HV;

/// <summary>Shows frames that are played again.</summary>
public interface ReplayHandler
{
    void OnReplayStart();
    void UpdateReplayFrame(FrameDetail frame, float lerp_t, IMatch match);
    void OnReplayEnd();
    void UpdateHighlightFrame(CompactFrameDetail frame, float lerp_t, IMatch match);
}
