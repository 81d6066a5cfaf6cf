namespace Platform;

/// <summary>One mesh to draw. <paramref name="Sub"/> -1 draws it whole.</summary>
public record struct DrawCall(Mesh Mesh, int Sub, Material Mat, int Pass, Matrix4x4 World, Matrix4x4[]? Bones, PropertyBlock? Block, RectInt? Clip)
{
    /// <summary>See <see cref="Renderer.Closed"/>.</summary>
    public bool Closed { get; init; }
}
