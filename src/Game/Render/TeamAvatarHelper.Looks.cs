/*
 * Describes a player's body and head as texture paths, colours and a hair mesh, taken from his
 * appearance and his configuration. Digits adds a path for each digit of his number. Callers may
 * still change the result, as Apply does when it takes the gloves from everyone but the first.
 */
namespace HV;

public static partial class TeamAvatarHelper
{
    /// <param name="numberColor">The styles of the digits on shirt and shorts; without them the club's own, and none on the shorts.</param>
    public static PlayerAppearancePathInfo GetPlayerAppearanceByClubPlayer(ClubPlayer player, (string? Coat, string? Shorts)? numberColor)
    {
        var looks = player.Apperance;
        var config = ClubPlayerDataConfigs.GetConfigByClubPlayer(player, out var number);
        // Holds the colour, then its dark tone. The same index picks the shine below, but wraps by
        // the length of that palette.
        var natural = GetHairColorByIndex(looks.hairColor);
        return new PlayerAppearancePathInfo
        {
            SkinPath = GetSkinPathByName(looks.skin),
            FaceTexturePaths = GetFacePathByName(looks.face),
            EyePath = $"{eyeFolder}{looks.eye}.png",
            eyebrow = $"{eyeBrowFolder}{looks.eyebrow}.png",
            beard = GetBeardPathByName(looks.Beard),
            Height = player.height,
            PlayerID = player.id,
            CoatNumberPath = Digits(number, numberColor?.Coat ?? config?.coatNumberStyle),
            ShortsNumberPath = numberColor?.Coat == null ? null : Digits(number, numberColor?.Shorts ?? config?.coatNumberStyle),
            GlovePath = player.roleInTeam == UIRole.GK ? GetGlovePathByName(config?.glove) : "",
            HairMeshName = looks.hair,
            HairColor = natural[0],
            HairDarkColor = natural[1],
            HairSpecColor = GetHairSpecColorByIndex(looks.hairColor),
            HeadData = looks.headData,
        };
    }

    /// <summary>
    /// Number 10 in the style white gives white/1.png and white/0.png, in reading order, from which
    /// GetNumberByCoatPath can tell the number again. A slash at the end of the style is cut so
    /// that it isn't doubled.
    /// </summary>
    private static string[] Digits(string number, string? style) => [.. number.Select(digit => $"{coatNumberFolder}{style?.TrimEnd('/')}/{digit}.png")];
}
