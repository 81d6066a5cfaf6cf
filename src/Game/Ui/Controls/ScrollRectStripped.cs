namespace HV;

/// <summary>A scroll view without bars whose content glides on for long. It measures its boxes after the layout and takes no part in it.</summary>
public sealed class ScrollRectStripped : ScrollView
{
    /// <summary>How quickly the measured speed follows a drag, per second.</summary>
    public float m_AccelerationRate = 10;

    /// <summary>The share of the speed that is left after a second, whatever <see cref="ScrollView.deceleration"/> holds.</summary>
    public float decelerationRate => .5f;

    public ScrollMovement movementType { get => movement; set => movement = value; }
    public float scrollSensitivity { get => sensitivity; set => sensitivity = value; }
    public Vector2 velocity { get => Velocity; set => Velocity = value; }
    public UiEvent<Vector2> onValueChanged => onChange;
    public RectTransform viewRect => viewport ?? Owner.Rect;

    public Vector2 normalizedPosition { get => Normalized; set => Normalized = value; }
    public float horizontalNormalizedPosition { get => Normalized.X; set => SetHorizontalNormalizedPosition(value); }
    public float verticalNormalizedPosition { get => Normalized.Y; set => SetVerticalNormalizedPosition(value); }

    public bool hScrollingNeeded => ScrollingNeeded(0);
    public bool vScrollingNeeded => ScrollingNeeded(1);

    public void SetHorizontalNormalizedPosition(float value) => SetNormalizedPosition(value, 0);
    public void SetVerticalNormalizedPosition(float value) => SetNormalizedPosition(value, 1);

    protected override bool HasBars => false;
    protected override float DragFollowing => m_AccelerationRate;
    protected override float SpeedKept => decelerationRate;
}
