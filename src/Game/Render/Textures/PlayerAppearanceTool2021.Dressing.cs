/*
 * Dresses a model for play, near view or portrait: paints the textures that the given layouts call
 * for and passes them to the render together with sex, height, hair, cloth colour and head shape.
 * The public methods share one parameter list, so some take arguments they never read. The
 * combined ones are built from the low definition, HD and common steps, and each of those marks
 * the sex itself, so it can also be called alone.
 */
namespace HV;

public static partial class PlayerAppearanceTool2021
{
    /// <summary>Both the figure seen from afar and the one seen from near.</summary>
    public static void ApplyAllInfo(IPlayerRender playerRender, ActionPlayerTextureSupplier textureSupplier, PlayerTextureAtlasData atlasData,
        IReadOnlyList<PlayerTextureAtlasData?> lod1, IReadOnlyList<PlayerTextureAtlasData> head, bool hairAtlas)
    {
        ApplyLowDefinitionInfo(playerRender, textureSupplier, atlasData, lod1, head, hairAtlas);
        // The call before has already set height, hair and cloth colour, so only the near textures
        // and the head's shape are left. ApplyHDInfo doesn't read the last argument.
        ApplyHDInfo(playerRender, textureSupplier, atlasData, lod1, head, false);
    }

    /// <summary>Only the figure seen from near.</summary>
    public static void ApplyAllHDInfo(IPlayerRender playerRender, ActionPlayerTextureSupplier textureSupplier, PlayerTextureAtlasData atlasData,
        IReadOnlyList<PlayerTextureAtlasData?> lod1, IReadOnlyList<PlayerTextureAtlasData> head, bool hairAtlas)
    {
        ApplyHDInfo(playerRender, textureSupplier, atlasData, lod1, head, false);
        // The texture for afar is not painted here: ApplyCommonInfo takes atlasData without
        // reading it, but needs the caller's hairAtlas for ChangeHair.
        ApplyCommonInfo(playerRender, textureSupplier, atlasData, lod1, head, hairAtlas);
    }

    /// <summary>Only the figure seen from afar.</summary>
    public static void ApplyLowDefinitionInfo(IPlayerRender playerRender, ActionPlayerTextureSupplier textureSupplier, PlayerTextureAtlasData atlasData,
        IReadOnlyList<PlayerTextureAtlasData?> lod1, IReadOnlyList<PlayerTextureAtlasData> head, bool hairAtlas)
    {
        MarkSex(playerRender, textureSupplier);
        // With UseCache set this may be a texture painted earlier and worn by other models too, so
        // drawing into it would change them all.
        playerRender.ApplyMainTexture(CombinePlayerTexture(atlasData, textureSupplier));
        ApplyCommonInfo(playerRender, textureSupplier, atlasData, lod1, head, hairAtlas);
    }

    /// <summary>The textures of the figure seen from near and its head's shape.</summary>
    public static void ApplyHDInfo(IPlayerRender playerRender, ActionPlayerTextureSupplier textureSupplier, PlayerTextureAtlasData atlasData,
        IReadOnlyList<PlayerTextureAtlasData?> lod1, IReadOnlyList<PlayerTextureAtlasData> head, bool hairAtlas)
    {
        MarkSex(playerRender, textureSupplier);
        // Both arrays keep the order and length of their layouts: a null layout gives a null
        // entry, so the others stay at their index. A layout of one block gets the supplier's
        // whole texture, and the source rectangle is dropped.
        playerRender.ApplyHDTexture(Textures(lod1, textureSupplier), Textures(head, textureSupplier));
        playerRender.SetBlendShapeWeight(textureSupplier.appearancePathInfo.HeadData);
    }

    /// <summary>Height, hair and colour.</summary>
    public static void ApplyCommonInfo(IPlayerRender playerRender, ActionPlayerTextureSupplier textureSupplier, PlayerTextureAtlasData atlasData,
        IReadOnlyList<PlayerTextureAtlasData?> lod1, IReadOnlyList<PlayerTextureAtlasData> head, bool hairAtlas)
    {
        MarkSex(playerRender, textureSupplier);
        var look = textureSupplier.appearancePathInfo;
        playerRender.SetHeight(look.Height);
        // Without a mesh name the render's hair is left as it is.
        if (!string.IsNullOrEmpty(look.HairMeshName))
            playerRender.ChangeHair(look.HairMeshName, look.HairColor, look.HairDarkColor, look.HairSpecColor, hairAtlas);
        playerRender.SetClothColor(textureSupplier.kitPathInfo.Coat.MainColor ?? Color.White);
    }

    /// <summary>For portraits.</summary>
    public static void ApplyHeadInfo(IPlayerRender playerRender, ActionPlayerTextureSupplier textureSupplier, PlayerTextureAtlasData atlasData,
        IReadOnlyList<PlayerTextureAtlasData?> lod1, IReadOnlyList<PlayerTextureAtlasData> head, bool hairAtlas)
    {
        MarkSex(playerRender, textureSupplier);
        // Of the layouts only those of the head are painted. The result is handed over last, after
        // hair and head shape are set.
        var textures = Textures(head, textureSupplier);
        ApplyCommonInfo(playerRender, textureSupplier, atlasData, lod1, head, hairAtlas);
        playerRender.SetBlendShapeWeight(textureSupplier.appearancePathInfo.HeadData);
        playerRender.ApplyHead(textures);
    }

    private static void MarkSex(IPlayerRender playerRender, ActionPlayerTextureSupplier supplier)
    {
        // Both cases are set outright, so a model dressed earlier as a woman doesn't keep the mark
        // when a man's looks follow.
        if (supplier.IsFemale) playerRender.MarkFemale();
        else playerRender.ResetFemaleFlag();
    }

    /// <summary>A layout with a single part needs no painting.</summary>
    internal static Texture?[] Textures(IReadOnlyList<PlayerTextureAtlasData?> layouts, ActionPlayerTextureSupplier supplier) =>
        [.. layouts.Select(layout => layout switch
        {
            null => null,
            { BlockCount: 1 } => supplier.SupplyPartTexture(layout.GetFirstKey)?.Texture,
            _ => CombinePlayerTexture(layout, supplier),
        })];
}
