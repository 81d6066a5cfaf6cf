namespace HV;

/// <summary>Tells developers the frame rate and the level of the graphics.</summary>
public sealed class FpsDisplay : Component
{
    /// <summary>Seconds for one reading.</summary>
    public float fpsMeasuringDelta = 2;

    public Label fpstext = null!;

    private float timePassed;
    private int m_FrameCount;

    protected override void Update()
    {
        timePassed += Clock.Delta;
        m_FrameCount++;
        if (timePassed <= fpsMeasuringDelta || !PlayerSetting.Cheated) return;
        fpstext.text = FormattableString.Invariant($"FPS: {m_FrameCount / timePassed:f1} q{AutoGraphicQuality.CurQualityIndex}");
        timePassed = m_FrameCount = 0;
    }
}
