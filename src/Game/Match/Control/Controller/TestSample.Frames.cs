using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    /// <summary>Gets each presented frame before the listeners do.</summary>
    public event Action<FrameDetail>? frameUpdator;

    /// <summary>Gets the models after each presented frame.</summary>
    public event Action<PlayerBoneHolder[,]>? playerUpdators;

    public bool EnableInput { get; private set; }

    /// <summary>Whole seconds of match time.</summary>
    public int matchElapsedTime { get; private set; }

    /// <summary>The handler gets every due frame, also those never shown. It keeps them: it alone gives their buffers back to the pool.</summary>
    public void AddFullFrameListener(Action<FrameDetail> updateFullFrame) => MatchMessagesCenter.DelegateFullFrame += updateFullFrame;

    /// <summary>Shows one frame.</summary>
    public void UpdateFrame(FrameDetail frameDetail)
    {
        frameUpdator?.Invoke(frameDetail);
        EnableInput = frameDetail.SelectedPlayerIdsLength > 0;
        MatchMessagesCenter.UpdateFrame(frameDetail, lerp_t, this);
        playerUpdators?.Invoke(Players);
    }
}
