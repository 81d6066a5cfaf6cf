namespace Platform;

/// <summary>How flat effects turn to whoever looks at them.</summary>
internal static class Facing
{
    /// <summary>The rotation of the eye against an object.</summary>
    public static Quaternion Turn(Renderer of) =>
        Quaternion.Conjugate(of.Transform.Rotation) * (of.InUi || Camera.Main is not { } camera ? Quaternion.Identity : camera.Transform.Rotation);

    /// <summary>The place of the eye in the space of a mesh; none for the even view of the UI.</summary>
    public static Vector3? Eye(Renderer of)
    {
        if (of.InUi || Camera.Main is not { orthographic: false } camera) return null;
        return Matrix4x4.Invert(of.World, out var back) ? Vector3.Transform(camera.Transform.Position, back) : null;
    }
}
