namespace Platform;

/// <summary>A half line; the direction has length one.</summary>
public record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public readonly Vector3 At(float distance) => Origin + Direction * distance;
}
