using Platform;

namespace ContentBuilder.People;

/// <summary>A hairstyle by its name in the game.</summary>
public sealed record HairStyle(string Name, Hairline Line, HairTexture.Kind Texture, params HairLayer[] Layers)
{
    /// <summary>The game shows this style 1.2 times as large, so its mesh is made smaller.</summary>
    public bool IsEnlarged { get; init; }

    /// <summary>None for hair that is rigid.</summary>
    public HairChain? Chain => Layers[^1].Chain;

    /// <summary>The mesh, placed relative to the head's bone.</summary>
    public Mesh Build(bool isFar)
    {
        var mesh = new HairMesh(isFar);
        foreach (var layer in Layers[..^1]) layer.Grow(mesh, Line);
        var firstOfLast = mesh.Surface.Points.Count;
        Layers[^1].Grow(mesh, Line);
        var built = new ModelBuilder().Add(mesh.Surface).BuildRigid($"hair/{Name}{(isFar ? "_far" : "")}", Skeleton.Head, IsEnlarged ? 1 / 1.2f : 1);
        Chain?.Bind(built, firstOfLast);
        return built;
    }
}
