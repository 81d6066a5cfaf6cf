namespace Platform;

/// <param name="Weight">How much it draws the middle towards itself.</param>
/// <param name="Radius">How much round it must be seen.</param>
public readonly record struct CameraTarget(Transform Transform, float Weight, float Radius);
