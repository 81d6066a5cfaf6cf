namespace Platform;

/// <summary>Where a control lay when it was pressed. It may shrink under the pointer; its place stays as large as it was.</summary>
internal sealed class HeldPlace(SceneObject control)
{
    private readonly Matrix4x4 pressed = control.Transform.World;
    private readonly RectF room = RoomOf(control);

    public SceneObject Control => control;

    /// <summary>The point of the control as it is now that lies where this one lay then.</summary>
    public Vector2 Now(Vector2 point)
    {
        if (!Matrix4x4.Invert(pressed, out var back)) return point;
        var (then, now) = (Vector3.Transform(new Vector3(point, pressed.M43), back), RoomOf(control));
        var within = room.Size == now.Size ? then.AsVector2() : now.Min + (then.AsVector2() - room.Min) / room.Size * now.Size;
        return Vector3.Transform(new Vector3(within, then.Z), control.Transform.World).AsVector2();
    }

    private static RectF RoomOf(SceneObject control) => control.Transform is RectTransform place ? place.Rect : default;
}
