namespace HV;

/// <summary>What the tools for looks need of the game, which doesn't run around them.</summary>
internal static class ToolData
{
    public const string HairColours = "hairColorConfig.csv", HairShines = "hairSpecColorConfig.csv";

    public static void LoadHairColours()
    {
        TeamAvatarHelper.InitHairColor(Util.ReadCsv($"teamAvatar/{HairColours}", skipHeadline: true));
        TeamAvatarHelper.InitHairSpecColor(Util.ReadCsv($"teamAvatar/{HairShines}", skipHeadline: true));
    }
}
