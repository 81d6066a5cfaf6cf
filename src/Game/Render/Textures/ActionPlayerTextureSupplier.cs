/*
 * Answers which picture, cloth, colour and base texture the parts of a player's atlas get, from
 * his kit and appearance descriptions. PathOf maps a part to a path, and SupplyPartTexture turns
 * that into a texture, cut from a sprite atlas or loaded through TexturePool. Files and HeadFiles
 * use the same table, so PaintJob can have the pictures read before a painting step asks for them.
 * A new part with a picture therefore belongs in PathOf, and in IsSprite if its path is an atlas
 * reference.
 */
using static HV.PlayerTextureAtlasData;

namespace HV;

/// <summary>Finds the textures of one player from the descriptions of his kit and looks.</summary>
public sealed partial class ActionPlayerTextureSupplier(
    PlayerKitPathInfo playerKitPathInfo, PlayerAppearancePathInfo playerAppearancePathInfo, bool IsFemale) : IPlayerTextureSupplier
{
    private const string Textures = "Assets/Models/player2021/Textures/";
    private const string FemaleFaces = "Assets/Models/player2021/female/Textures/face/";
    private static readonly RectF Whole = new(0, 0, 1, 1);

    public PlayerKitPathInfo kitPathInfo = playerKitPathInfo;
    public PlayerAppearancePathInfo appearancePathInfo = playerAppearancePathInfo;
    public bool IsFemale = IsFemale;

    /// <summary>
    /// A plain null leaves the part out, while a null texture in a non-null answer keeps it: for
    /// texts, SourceOf then puts the printed words in its place. The jersey's rectangles are x, y,
    /// width and height, so UP takes the upper two thirds and Down the lower third.
    /// </summary>
    public (Texture? Texture, RectF Source)? SupplyPartTexture(PartType part) => part switch
    {
        PartType.CUSTOM_JERSEY => Custom(Whole),
        PartType.CUSTOM_JERSEY_UP => Custom(new(0, .33333f, 1, .6666f)),
        PartType.CUSTOM_JERSEY_Down => Custom(new(0, 0, 1, .3333f)),
        PartType.NAME_BACK or PartType.NUMBER_BACK or PartType.NUMBER_SHORTS => (null, Whole),
        _ when PathOf(part) is { Length: > 0 } path => IsSprite(part) ? FromAtlas(path) : (TexturePool.Instance.LoadTexture2D(path), Whole),
        _ => null,
    };

    /// <summary>
    /// The guarded arm must stand before the plain CLOTH one. Without a ClothPath its test is null
    /// == true, hence false, and the white jersey is chosen.
    /// </summary>
    public string SupplyBaseTexture(PartType part) => part switch
    {
        PartType.CLOTH when kitPathInfo.Coat.ClothPath?.Contains("shirt_referee_1", StringComparison.Ordinal) == true =>
            Textures + "clothup/shirt_referee_1.tga",
        PartType.CLOTH => Textures + "clothup/jersey_up_white.tga",
        PartType.SHORTS => Textures + "clothdown/jersey_down_white.tga",
        PartType.SOCK => Textures + "socks/sock_white.tga",
        _ => "",
    };

    public Cloth GetClothConfig(PartType part) => part switch
    {
        PartType.SOCK => kitPathInfo.Sock,
        PartType.SHORTS => kitPathInfo.Shorts,
        PartType.CLOTH => kitPathInfo.Coat,
        _ => default,
    };

    /// <summary>
    /// Null means no tint: TintOf then gives no material and the picture keeps its own colours.
    /// </summary>
    public Color? GetColorConfig(PartType part) => part switch
    {
        >= PartType.AD_SHORT_SLEEVE_LEFT and <= PartType.AD_LONG_SLEEVE_RIGHT => kitPathInfo.ChestLogoColor,
        PartType.AD_SHORTS => kitPathInfo.ShortsLogoColor,
        PartType.AD_SOCK_LEFT or PartType.AD_SOCK_RIGHT => kitPathInfo.SockLogoColor,
        _ => null,
    };

    /// <summary>
    /// CombinePlayerTexture finds cached paintings by this number alone, so suppliers with equal
    /// hashes share one texture. Without unchecked the constant 1315423911 * 33 would not compile,
    /// as it exceeds int.
    /// </summary>
    public override int GetHashCode() => unchecked((1315423911 * 33 + kitPathInfo.GetHashCode()) * 33 + appearancePathInfo.GetHashCode());

    /// <summary>The files that painting this player will read.</summary>
    internal IEnumerable<string> Files()
    {
        foreach (var part in Enum.GetValues<PartType>())
        {
            // A sprite's path names an atlas and an entry in it, not a file to read ahead. Paths
            // may repeat, as for two equal digits; PaintJob's Union drops the second.
            if (!IsSprite(part) && PathOf(part) is { Length: > 0 } path) yield return path;
            if (SupplyBaseTexture(part) is { Length: > 0 } cloth) yield return cloth;
        }
    }

    /// <summary>Those of them that a portrait needs.</summary>
    internal IEnumerable<string> HeadFiles()
    {
        foreach (var part in (PartType[])[PartType.FACE, PartType.EYE, PartType.EYEBROW, PartType.BEARD])
            if (PathOf(part) is { Length: > 0 } path) yield return path;
        // PathOf knows no part for hair, so Files lacks this picture.
        if (PlayerRender.HairPicture(appearancePathInfo.HairMeshName) is { } hair) yield return hair;
    }

    /// <summary>
    /// The number ranges need the enum order SINGLE, LEFT, RIGHT, since the difference becomes
    /// Digit's place. With two paths in CoatNumberPath, SINGLE gives 0 and so null, while LEFT
    /// gives 1 and RIGHT 2; with one path only SINGLE finds it.
    /// </summary>
    private string? PathOf(PartType part) => part switch
    {
        PartType.FACE => IsFemale
            ? appearancePathInfo.FaceTexturePaths?.Replace(Textures + "face/", FemaleFaces, StringComparison.Ordinal)
            : appearancePathInfo.FaceTexturePaths,
        PartType.BODY_SKIN => appearancePathInfo.SkinPath,
        PartType.EYE => appearancePathInfo.EyePath,
        PartType.EYEBROW => appearancePathInfo.eyebrow,
        PartType.BEARD => IsFemale ? null : appearancePathInfo.beard,
        PartType.GLOVE => appearancePathInfo.GlovePath,
        PartType.SHOES => kitPathInfo.ShoePath,
        PartType.FLAG => kitPathInfo.FlagPath,
        >= PartType.TEXTURE_BACK_NUM_SINGLE and <= PartType.TEXTURE_BACK_NUM_RIGHT =>
            Digit(appearancePathInfo.CoatNumberPath, part - PartType.TEXTURE_BACK_NUM_SINGLE),
        >= PartType.TEXTURE_SHORTS_NUM_SINGLE and <= PartType.TEXTURE_SHORTS_NUM_RIGHT =>
            Digit(appearancePathInfo.ShortsNumberPath, part - PartType.TEXTURE_SHORTS_NUM_SINGLE),
        >= PartType.AD_SHORT_SLEEVE_LEFT and <= PartType.AD_LONG_SLEEVE_RIGHT => kitPathInfo.ShoulderLogoPath,
        PartType.AD_SHORTS => kitPathInfo.ShortsLogoPath,
        PartType.AD_SOCK_LEFT or PartType.AD_SOCK_RIGHT => kitPathInfo.SockLogoPath,
        PartType.CLOTH => kitPathInfo.Coat.ClothPath,
        PartType.SHORTS => kitPathInfo.Shorts.ClothPath,
        PartType.SOCK => kitPathInfo.Sock.ClothPath,
        PartType.ADD_MAP_FOR_MATCH => Textures + "other/ADD_map_for_match.png",
        _ => null,
    };

    /// <param name="place">0 for the only digit, 1 for the left and 2 for the right one of two.</param>
    private static string? Digit(string[]? digits, int place) => digits switch
    {
        [var only] => place == 0 ? only : null,
        [var left, var right] => place switch { 1 => left, 2 => right, _ => null },
        _ => null,
    };

    private static bool IsSprite(PartType part) => part is PartType.FLAG or >= PartType.AD_SHORT_SLEEVE_LEFT and <= PartType.AD_SOCK_RIGHT;

    private (Texture?, RectF)? Custom(RectF source) => kitPathInfo.customJersey is { } picture ? (picture, source) : null;

    private static (Texture?, RectF) FromAtlas(string reference)
    {
        // Only the first two pieces count, atlas and sprite name. With fewer, or when no such
        // sprite is found, the reference is loaded as an ordinary path.
        if (reference.Split('/') is not [var atlas, var name, ..] || ResourcesManager.Instance.GetSprite(atlas, name) is not { } sprite)
            return (TexturePool.Instance.LoadTexture2D(reference), Whole);
        var (size, rect) = (sprite.Texture.Size, sprite.Rect);
        // Pixels become shares of the texture: a sprite of 128 by 64 at 256, 128 in a texture of
        // 1024 by 512 gives .25, .25, .125, .125.
        return (sprite.Texture, new(rect.X / size.X, rect.Y / size.Y, rect.Width / size.X, rect.Height / size.Y));
    }
}
