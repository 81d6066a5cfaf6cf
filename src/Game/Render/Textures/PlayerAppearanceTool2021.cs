using LRUCache;
using static HV.PlayerTextureAtlasData;

namespace HV;

/// <summary>Paints players: puts kit, number, skin and face together in textures and hands them to models.</summary>
public static partial class PlayerAppearanceTool2021
{
    private static readonly LRUCache<int, Texture> TexCache = new(128, Halvorine.MarkNeedUnLoadUnusedAssets);

    static PlayerAppearanceTool2021() => Loop.OnReset(ClearCache);

    /// <summary>Forgets the painted textures and those that they were painted from.</summary>
    public static void ClearCache()
    {
        TexCache.Clear();
        NameTexCache.Clear();
        TexturePool.Instance.ClearPool();
    }

    /// <summary>Paints one texture, or finds it when an equal one was painted before.</summary>
    /// <param name="loadTexFunc">Loads the white cloth; usually the texture pool.</param>
    public static Texture CombinePlayerTexture(PlayerTextureAtlasData atlasData, IPlayerTextureSupplier Supplier, Func<string, Texture?>? loadTexFunc = null)
    {
        var key = atlasData.UseCache ? Supplier.GetHashCode() : 0;
        if (atlasData.UseCache && TexCache.TryGetValue(key, out var known)) return known;
        var (width, height) = atlasData.TextureSize;
        var shaded = atlasData.HasKey(PartType.ADD_MAP_FOR_MATCH);
        var painted = shaded ? RenderTexture.Temp(width, height) : new RenderTexture(width, height, Format.Rgba8, 0) { Mips = true };
        PaintParts(painted, atlasData, Supplier, loadTexFunc ?? TexturePool.Instance.LoadTexture2D);
        if (shaded) painted = Shade(painted, atlasData, Supplier);
        if (atlasData.UseCache) TexCache[key] = painted;
        return painted;
    }

    private static void PaintParts(RenderTexture target, PlayerTextureAtlasData layout, IPlayerTextureSupplier supplier, Func<string, Texture?> load)
    {
        // texts are pictures of their own, which can't be drawn while this one is
        var parts = layout.Where(static block => block.Key < PartType.ADD_MAP_FOR_MATCH)
            .Select(block => (Part: block.Key, Block: block.Value, Source: SourceOf(block.Key, supplier))).ToList();
        Paint(target, () =>
        {
            // a kit without shirt or shorts shows plain cloth there, not what the memory held before
            Draw.Clear(Color.White);
            foreach (var (part, block, source) in parts)
                if (source != null) PaintPart(part, block, source.Value, supplier, load);
        });
    }

    private static (Texture? Texture, RectF Source)? SourceOf(PartType part, IPlayerTextureSupplier supplier)
    {
        var source = supplier.SupplyPartTexture(part);
        return source != null && IsText(part) ? (Printed(part, supplier), Whole) : source;
    }

    /// <summary>Lays folds and shade over the finished picture; the one without goes back to the pool.</summary>
    private static RenderTexture Shade(RenderTexture plain, PlayerTextureAtlasData layout, IPlayerTextureSupplier supplier)
    {
        var shaded = new RenderTexture(plain.Width, plain.Height, Format.Rgba8, 0) { Mips = true };
        var material = new Material("Hv/ApplyAddMap");
        Paint(shaded, () =>
        {
            foreach (var (part, block) in layout)
            {
                if (part < PartType.ADD_MAP_FOR_MATCH || supplier.SupplyPartTexture(part) is not { } map) continue;
                material.Set("_AddTex", map.Texture);
                Draw.Texture(plain, block, Whole, material, Blend.Replace);
            }
        });
        plain.Return();
        return shaded;
    }

    private static void Paint(RenderTexture target, Action paint)
    {
        Draw.Begin(target);
        try
        {
            paint();
        }
        finally
        {
            Draw.End();
        }
    }
}
