namespace Platform;

/// <summary>Where a control lay when it was pressed. It may shrink under the pointer; its place stays as large as it was.</summary>
internal sealed class HeldPlace(SceneObject control)
{
    private readonly Matrix4x4 pressed = control.Transform.World;

    public SceneObject Control => control;

    /// <summary>The point of the control as it is now that lies where this one lay then.</summary>
    public Vector2 Now(Vector2 point) =>
        Matrix4x4.Invert(pressed, out var back) ? Vector3.Transform(new Vector3(point, pressed.M43), back * control.Transform.World).AsVector2() : point;
}
