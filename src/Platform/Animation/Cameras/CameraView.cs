namespace Platform;

/// <summary>From where a camera looks, which way, and how wide.</summary>
internal readonly record struct CameraView(Vector3 Place, Quaternion Turn, float Fov)
{
    public static CameraView Between(CameraView a, CameraView b, float part) =>
        new(Vector3.Lerp(a.Place, b.Place, part), Quaternion.Slerp(a.Turn, b.Turn, part), a.Fov + (b.Fov - a.Fov) * part);
}
