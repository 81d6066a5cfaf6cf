namespace Platform;

/// <summary>How one view becomes the next: slowly at both ends within some seconds, or at once.</summary>
public readonly record struct CameraBlend(float Seconds)
{
    public static CameraBlend Cut => default;
    public static CameraBlend EaseInOut(float seconds) => new(seconds);
}
