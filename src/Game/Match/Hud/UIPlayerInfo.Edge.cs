namespace HV;

public sealed partial class UIPlayerInfo
{
    private const float WaistHeight = 1;

    /// <summary>From the picture's edge to the middle of the pointer, and to the name's foot; the score stands at the top.</summary>
    private static readonly Vector2 PointerInset = new(40, 40), NameInsetLow = new(190, 56), NameInsetHigh = new(190, 180);

    /// <summary>How far the signs rise above the controls on the screen: the stick at the left, the buttons at the right.</summary>
    private static readonly Vector2 AboveStick = new(0, 250), AboveButtons = new(0, 110);

    public DeviceWatch devices = null!;

    /// <summary>Points to the controlled player from the picture's edge while he is beyond it.</summary>
    public SceneObject edgePointer = null!;

    /// <summary>The camera follows the ball, and the man whom the user steers may be far from it. His name never leaves the picture.</summary>
    private void KeepInSight(Vector3 man)
    {
        if (Camera.Main is not { } camera) return;
        var signs = edgePointer.Parent!.Rect;
        var (box, at) = (signs.Rect, signs.ToLocal(PixelOf(camera, man with { Y = WaistHeight })));
        var outside = !box.Contains(at);
        var beyond = outside && !AimsSetPiece;
        edgePointer.SetActive(beyond);
        // after the kick the camera stays for a moment, and the next man may stand behind it
        if (outside && !beyond) PlayerName.SetActive(false);
        var (name, half) = (PlayerName.Rect.LocalPosition, PlayerName.Rect.Size.X / 2);
        var below = devices.Device != InputDevice.Pointer ? Vector2.Zero : at.X < box.Center.X ? AboveStick : AboveButtons;
        var place = beyond ? Vector2.Clamp(at, box.Min + NameInsetLow + below, box.Max - NameInsetHigh)
            : Vector2.Clamp(new Vector2(name.X, name.Y), box.Min + new Vector2(half, 0), box.Max - new Vector2(half, PointerInset.Y * 2));
        PlayerName.Rect.LocalPosition = new Vector3(place, 0);
        if (!beyond) return;
        nameMark.SetActive(false);
        var edge = Vector2.Clamp(at, box.Min + PointerInset + below, box.Max - PointerInset);
        edgePointer.Rect.LocalPosition = new Vector3(edge, 0);
        // it points down when it isn't turned
        edgePointer.Rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(at.X - edge.X, edge.Y - at.Y));
    }

    /// <summary>What lies behind the camera would be mirrored; it is brought just before it.</summary>
    private static Vector2 PixelOf(Camera camera, Vector3 point)
    {
        var ahead = Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward);
        var seen = camera.ToScreen(point + camera.Transform.Forward * MathF.Max(0, 1 - ahead));
        return new Vector2(seen.X, seen.Y);
    }
}
