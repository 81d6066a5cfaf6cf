/*
 * Turns one row of a kit table into the description that painting works from. GetTeamKitPathInfo
 * picks the row and guards the reading, and ParsePlayerInfo reads the cells: patterns through
 * StrToCloth, logos through Logo, both with ColorAt for the colours. The boots come from the
 * shared random generator, which is seeded with the team's id for that pick and from the clock
 * again before the kit is returned.
 */
namespace HV;

public static partial class TeamAvatarHelper
{
    /// <summary>A kit's description; an empty one when its row can't be read.</summary>
    public static PlayerKitPathInfo GetTeamKitPathInfo(int teamAvatarId, TeamsProto teamsData, bool isGK = false)
    {
        // Both lookups stand outside the try, so a table with too few rows throws to the caller.
        // Only a failure in reading the cells, such as a row that is too short, ends in the empty
        // kit.
        var rows = TeamAvatartConfigChache.GetTeamAvatarConfig(teamAvatarId);
        var row = rows[isGK ? 0 : 1];
        try
        {
            return ParsePlayerInfo(row, teamsData, isGK, IsHomeAvatarId(teamAvatarId));
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException or IndexOutOfRangeException)
        {
            Log.Error(teamAvatarId.ToString());
            return default;
        }
    }

    /// <summary>Reads one row of a kit file.</summary>
    public static PlayerKitPathInfo ParsePlayerInfo(List<string> row, TeamsProto teamsData, bool isGK, bool isHome)
    {
        _ = IntUS.Parse(row[0]);
        var kit = new PlayerKitPathInfo
        {
            Coat = StrToCloth(row[1], coatFolder),
            Shorts = StrToCloth(row[2], shortsFolder),
            Sock = StrToCloth(row[3], sockFolder),
            PlayerName = "",
            ShoePath = row[4].Length > 0 ? shoeFolder + ShoeOf(teamsData) : null,
            ShowSleeve = row[5].Equals("true", StringComparison.OrdinalIgnoreCase),
            FlagPath = Prefixed(flagSprite, row[6]),
            KitFrontBackLogoPath = Prefixed(ad_logoSprite, row[7]),
            ShoulderLogoPath = Prefixed(ad_logoSprite, row[8]),
        };
        (kit.SockLogoPath, kit.SockLogoColor) = Logo(row[9]);
        (kit.ShortsLogoPath, kit.ShortsLogoColor) = Logo(row[10]);
        (kit.ChestLogoPath, kit.ChestLogoColor) = Logo(row[11]);
        JerseyOf(teamsData.jerseyInfo, isGK, isHome).MakeImage(picture => kit.customJersey = picture);
        // others draw from the same generator and must not follow the team's seed
        Rng.Shared.Seed = (ulong)(Clock.Utc().Ticks / TimeSpan.TicksPerMillisecond);
        return kit;
    }

    /// <summary>A pattern, then its colours, joined by bars; any of them may be left out.</summary>
    public static Cloth StrToCloth(string str, string path)
    {
        if (str.Length == 0) return default;
        // Empty parts are kept so that a colour holds its position: "a|255,0,0|0,0,255" is pattern
        // a in red and blue, and "a||0,0,255" has no main colour but still a blue second one.
        var parts = str.Split('|');
        return new Cloth { ClothPath = PngOrTga(path + parts[0]), MainColor = ColorAt(parts, 1), AuxilColor = ColorAt(parts, 2) };
    }

    /// <summary>A club always wears the same boots.</summary>
    private static string ShoeOf(TeamsProto team)
    {
        // The same id gives the same pick each time. The generator stays in this state afterwards,
        // so a caller has to reseed it, as ParsePlayerInfo does.
        Rng.Shared.Seed = (ulong)team.id;
        return Rng.Shared.Pick(shoeSet);
    }

    private static EditableTexture2d JerseyOf(TeamsProto.JerseyInfo jerseys, bool isGK, bool isHome) => (isGK, isHome) switch
    {
        (true, true) => jerseys.HomeGK,
        (true, false) => jerseys.AwayGK,
        (false, true) => jerseys.Home,
        _ => jerseys.Away,
    };

    private static (string Path, Color? Color) Logo(string cell)
    {
        // Empty parts are dropped here, unlike in StrToCloth, so "a||255,0,0" still reads as logo
        // a in red. A cell without any part comes back unchanged as the path, with no colour.
        var parts = cell.Split('|', StringSplitOptions.RemoveEmptyEntries);
        return (parts.Length > 0 ? ad_logoSprite + parts[0] : cell, ColorAt(parts, 1));
    }

    /// <summary>
    /// Null means that the colour was left out, be it a missing part or an empty one.
    /// GetNumberColor relies on this to fall back to the kit's two colours.
    /// </summary>
    private static Color? ColorAt(string[] parts, int at) => at < parts.Length && parts[at].Length > 0 ? StringToColor(parts[at]) : null;
    /// <summary>
    /// An empty name stays empty, so that it isn't taken for a sprite named by the bare prefix.
    /// </summary>
    private static string Prefixed(string atlas, string sprite) => sprite.Length == 0 ? sprite : atlas + sprite;
}
