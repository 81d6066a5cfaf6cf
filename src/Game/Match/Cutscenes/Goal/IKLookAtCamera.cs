namespace HV;

/// <summary>Turns a man's head to the camera during certain clips.</summary>
public sealed class IKLookAtCamera : Component
{
    public Vector3 offset;
    public string[] actionOn = [];

    protected override void OnAnimatorIk(int layer)
    {
        var ani = Get<Animator>()!;
        if (Camera.Main is { } camera && ani.Playing().Any(clip => actionOn.Contains(clip.Name))) ani.LookAt(camera.Transform.Position + offset, weight: 1);
    }
}
