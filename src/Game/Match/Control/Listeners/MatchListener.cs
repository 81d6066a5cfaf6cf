using EngineMessages;
using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>
/// A part of the match scene that follows the match. Every one in the scene is found when the match is created;
/// they are called in the order of the scene's tree.
/// </summary>
public abstract class MatchListener : Component
{
    /// <summary>The messages that <see cref="HandleMessage"/> gets; null for none.</summary>
    public abstract IEnumerable<OpCode>? FocusOpcode();

    public virtual void OnMatchCreate(IMatch match, Peripherals peripherals) { }

    /// <summary>The engine is about to set up the match.</summary>
    public virtual void OnMatchStart(IMatch match) { }

    /// <summary>A frame is presented. It is valid only during the call.</summary>
    public virtual void UpdateFrame(FrameDetail frame, float lerp_t, IMatch match) { }

    public virtual void HandleMessage(OpCode code, IMessage? message, IMatch match) { }

    /// <summary>Each step of the running match, not during pauses, replays and cutscenes.</summary>
    public virtual void OnUpdate(IMatch match) { }

    public virtual void OnMatchDestroy(IMatch match) { }
    public virtual InputListener? GetInputListener() => null;
    public virtual ReplayHandler? GetReplayHandler() => null;

    /// <param name="faceLeft">The kick goes towards the goal at negative x.</param>
    /// <param name="isMy">The user's team takes the set piece.</param>
    public virtual void OnSwitchCameraModel(InGameCameraModel from, InGameCameraModel to, bool faceLeft, Vector3 ballPos, bool isMy) { }

    public virtual void OnSaveShnapsot(ClientMatchSnapshot archive) { }
    public virtual void OnLoadShnapsot(ClientMatchSnapshot archive) { }
}
