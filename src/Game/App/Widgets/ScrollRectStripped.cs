namespace HV;

/// <summary>A scroll view without bars whose content glides on for long. It measures its boxes after the layout and takes no part in it.</summary>
public sealed class ScrollRectStripped : ScrollView
{
    /// <summary>How quickly the measured speed follows a drag, per second.</summary>
    public float m_AccelerationRate = 10;

    /// <summary>The share of the speed that is left after a second, whatever <see cref="ScrollView.deceleration"/> holds.</summary>
    public float decelerationRate => .5f;

    protected override bool HasBars => false;
    protected override float DragFollowing => m_AccelerationRate;
    protected override float SpeedKept => decelerationRate;
}
