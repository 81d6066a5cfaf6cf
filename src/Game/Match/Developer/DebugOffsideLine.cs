/*
 * Start builds a hidden red band and then subscribes UpdateFrame to the controller's frames. Each
 * frame is searched for an entry whose key contains "offside_line", and its value becomes the
 * band's x. Frames without a readable entry leave the band as it was.
 */
using System.Globalization;
using EngineMessages;

namespace HV;

/// <summary>Draws the offside line where a frame's values for developers put it. Belongs on the match controller's object.</summary>
public sealed class DebugOffsideLine : Component
{
    private const float Width = .1f, HalfLength = 36, Height = .1f;

    private TestSample controller = null!;
    private Transform line = null!;

    public void UpdateFrame(FrameDetail frame)
    {
        // There is no break, so with several matching entries the last readable one decides.
        for (var i = 0; i < frame.DebugsLength; i++)
        {
            if (frame.Debugs(i) is not { Key: { } key } entry || !key.Contains("offside_line", StringComparison.Ordinal)) continue;
            if (!float.TryParse(entry.Val, CultureInfo.InvariantCulture, out var x)) continue;
            line.Position = new Vector3(x, Height, 0);
            line.Owner.SetActive(true);
        }
    }

    protected override void Start()
    {
        var band = new SceneObject("debugOffsideLine", Owner).Add<LineRenderer>();
        band.startColor = band.endColor = new Color(1, 0, 0);
        band.startWidth = band.endWidth = Width;
        band.SetPoints([new(0, 0, -HalfLength), new(0, 0, HalfLength)]);
        line = band.Transform;
        line.Owner.SetActive(false);
        controller = Get<TestSample>()!;
        // Subscribed last, because UpdateFrame uses the line at once.
        controller.frameUpdator += UpdateFrame;
    }

    protected override void OnDestroy() => controller?.frameUpdator -= UpdateFrame;
}
