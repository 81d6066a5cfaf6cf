namespace ContentBuilder.People;

/// <summary>One kind of hair on a head; a style is a few of them.</summary>
public abstract class HairLayer
{
    public abstract void Grow(HairMesh mesh, Hairline line);
}
