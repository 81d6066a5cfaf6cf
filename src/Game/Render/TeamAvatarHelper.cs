using Schema.Rules;

namespace HV;

/// <summary>Dresses players: knows the kits of all teams and what each player looks like in them.</summary>
public static partial class TeamAvatarHelper
{
    internal const string HairColours = "hairColorConfig.csv", HairShines = "hairSpecColorConfig.csv";

    /// <summary>Comes after the definition tables.</summary>
    public static void Load()
    {
        InitHairColor(Util.ReadCsv($"teamAvatar/{HairColours}", skipHeadline: true));
        InitHairSpecColor(Util.ReadCsv($"teamAvatar/{HairShines}", skipHeadline: true));
        Initialize();
    }

    public static bool IsHomeAvatarId(int avatarId) => KitIds.IsHome(avatarId);
    public static bool IsAwayAvatarId(int avatarId) => avatarId / 1000 % 10 > 0;

    /// <summary>The kit's shirt colour, then that of its shorts; those of the picture where the user has drawn one.</summary>
    public static (Color Coat, Color Shorts) GetTeamCoatShortColor(int avatarId)
    {
        var (coat, shorts) = ReadTwoColor(TeamAvatartConfigChache.GetTeamAvatarConfigHead(avatarId)[0]);
        var drawn = DrawnKit.Of(avatarId);
        return (drawn?.Shirt?.First ?? coat, drawn?.Shorts ?? shorts);
    }

    /// <summary>A text such as 255,0,0.</summary>
    public static Color StringToColor(string str)
    {
        var parts = str.Split(',', StringSplitOptions.RemoveEmptyEntries);
        return new(IntUS.Parse(parts[0]) / 255f, IntUS.Parse(parts[1]) / 255f, IntUS.Parse(parts[2]) / 255f);
    }

    /// <summary>Two colours joined by a bar; a single one counts twice.</summary>
    public static (Color First, Color Second) ReadTwoColor(string str)
    {
        var parts = str.Split('|');
        var first = StringToColor(parts[0]);
        return (first, parts.Length > 1 ? StringToColor(parts[1]) : first);
    }
}
