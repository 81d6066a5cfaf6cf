/*
 * Names the folders of the player textures and builds file paths from bare names. Skin, shoes,
 * face, beard and gloves get .png without a look at the files, while cloth and glasses go through
 * PngOrTga, which asks the resources. GetNumberByCoatPath goes the other way and reads a shirt
 * number from the names of its digit files.
 */
namespace HV;

public static partial class TeamAvatarHelper
{
    public const string coatFolder = Textures + "clothup/";
    public const string shortsFolder = Textures + "clothdown/";
    public const string sockFolder = Textures + "socks/";
    public const string shoeFolder = Textures + "shoe/";
    public const string skinFolder = Textures + "body/";
    public const string faceFolder = Textures + "face/";
    public const string eyeFolder = Textures + "eye/";
    public const string eyeBrowFolder = Textures + "eyebrow/";
    public const string beardFolder = Textures + "beard/";
    public const string gloveFolder = Textures + "glove/";
    public const string glassesFolder = Textures + "glasses/";
    public const string coatNumberFolder = Textures + "coat_number/";
    public const string flagSprite = "AdLogo/";
    public const string ad_logoSprite = "AdLogo/";
    private const string Textures = "Assets/Models/player2021/Textures/";

    /// <summary>
    /// ShoeOf picks from these with a seed, so a new length or order can change the boots of clubs;
    /// officials wear the first. The entries include their ending, unlike the names given to
    /// GetShoePathByName.
    /// </summary>
    public static readonly string[] shoeSet = ["shoe_3.png", "shoe_4.png", "shoe_13.png"];

    public static string GetClothPathByName(string name) => PngOrTga(coatFolder + name);
    public static string GetSkinPathByName(string name) => $"{skinFolder}{name}.png";
    public static string GetShoePathByName(string name) => $"{shoeFolder}{name}.png";
    public static string GetFacePathByName(string name) => $"{faceFolder}{name}.png";
    public static string GetBeardPathByName(string name) => $"{beardFolder}{name}.png";
    public static string GetGlassesPathByName(string? name) => string.IsNullOrEmpty(name) ? "" : PngOrTga(glassesFolder + name);
    /// <summary>
    /// Without a name the path is empty, which BodyLayouts takes as a sign to use the layout
    /// without gloves.
    /// </summary>
    public static string GetGlovePathByName(string? name) => string.IsNullOrEmpty(name) ? "" : $"{gloveFolder}{name}.png";

    /// <summary>The number that these digit textures show; -1 without any.</summary>
    public static int GetNumberByCoatPath(string[]? paths) =>
        paths is { Length: > 0 } ? IntUS.Parse(string.Concat(paths.Select(Path.GetFileNameWithoutExtension))) : -1;

    /// <summary>
    /// Only the .png is looked for. The .tga path is returned without a check, so a result doesn't
    /// prove that the file exists.
    /// </summary>
    private static string PngOrTga(string path) => ResourcesManager.Instance.IsFileExist(path + ".png") ? path + ".png" : path + ".tga";
}
