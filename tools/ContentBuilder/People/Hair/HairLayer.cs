namespace ContentBuilder.People;

/// <summary>One kind of hair on a head; a style is a few of them.</summary>
public abstract class HairLayer
{
    /// <summary>The bones of a layer that swings. Such a layer is the last of its style.</summary>
    public virtual HairChain? Chain => null;

    public abstract void Grow(HairMesh mesh, Hairline line);
}
