namespace HV;

/// <summary>Appears where it is touched and follows the finger.</summary>
public sealed class DynamicJoystick : Joystick
{
    /// <summary>A push beyond this, in radiuses, drags the stick along.</summary>
    public float moveThreshold = 1;

    /// <summary>The base stays inside.</summary>
    public RectTransform MovableRect = null!;

    /// <summary>The base is seen only while it is touched.</summary>
    public bool HiddenByDefault;

    private Vector2 StartPos;

    protected override void Awake()
    {
        base.Awake();
        StartPos = background.AnchoredPosition;
        background.Owner.SetActive(!HiddenByDefault);
    }

    protected override void Grip(Vector2 hand)
    {
        background.AnchoredPosition = ScreenPointToAnchoredPosition(hand);
        KeepInside();
        background.Owner.SetActive(true);
        base.Grip(hand);
    }

    protected override void HandleInput(float magnitude, Vector2 normalised, Vector2 radius)
    {
        if (magnitude > MathF.Abs(moveThreshold))
        {
            var before = background.AnchoredPosition;
            background.AnchoredPosition += normalised * (magnitude - MathF.Abs(moveThreshold)) * radius;
            var pushed = KeepInside();
            // at the edge it only creeps along
            if (MathF.Abs(pushed.X) > 1 || MathF.Abs(pushed.Y) > 1) background.AnchoredPosition = Vector2.Lerp(before, background.AnchoredPosition, .05f);
        }
        base.HandleInput(magnitude, normalised, radius);
    }

    protected override void LetGo()
    {
        base.LetGo();
        background.AnchoredPosition = StartPos;
        if (HiddenByDefault) background.Owner.SetActive(false);
    }

    /// <summary>Answers how far the base had to be pushed back.</summary>
    private Vector2 KeepInside()
    {
        var room = MovableRect.Rect;
        var (at, half) = (MovableRect.ToLocal(new Vector2(background.Position.X, background.Position.Y)), background.Size / 2);
        var inside = Vector2.Clamp(at, room.Min + half, Vector2.Max(room.Min + half, room.Max - half));
        background.AnchoredPosition += inside - at;
        return inside - at;
    }
}
