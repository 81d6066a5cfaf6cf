namespace Platform;

public sealed class MeshRenderer : Renderer
{
    public Mesh? mesh { get; set; }

    protected internal override Mesh? Shape => mesh;
}
