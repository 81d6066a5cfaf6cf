namespace Platform;

/// <summary>The triangles of a mesh, seen from their fronts.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>Without one that of the renderer on the same object.</summary>
    public Mesh? mesh { get; set; }
}
