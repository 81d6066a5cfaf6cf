namespace Platform;

/// <summary>A mesh that follows bones and changes its form by blend shapes.</summary>
public sealed class SkinnedRenderer : Renderer
{
    public Mesh? mesh { get; set; }

    /// <summary>In the order of the mesh's bind poses.</summary>
    public SceneObject[] bones { get; set; } = [];

    public SceneObject? rootBone { get; set; }

    protected internal override Mesh? Shape => mesh;

    /// <summary>Sets how far a blend shape is on, from 0 to 100.</summary>
    public void SetBlend(int index, float weight) { }

    /// <summary>Writes the present pose into a plain mesh in this object's space.</summary>
    public void Bake(Mesh into) { }
}
