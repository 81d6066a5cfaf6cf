namespace HV;

public static partial class TeamAvatarHelper
{
    /// <summary>Shirts on which a number without an edge gets lost.</summary>
    public static readonly string[] MixedColorCoat = Coats(2, 3, 4, 5, 8, 9, 11, 12, 13, 15, 18, 19, 20, 21);

    /// <summary>The styles of the digits on shirt and shorts: white, black or black_outline.</summary>
    public static (string Coat, string Shorts) GetApproximateNumberColor(int teamAvatarId)
    {
        var row = TeamAvatartConfigChache.GetTeamAvatarConfig(teamAvatarId)[1];
        var head = TeamAvatartConfigChache.GetTeamAvatarConfigHead(teamAvatarId)[0];
        var (coat, shorts, drawn) = (row[1].Split('|'), row[2].Split('|'), DrawnKit.Of(teamAvatarId));
        // on a shirt that the user has drawn anything may lie below them
        var needsEdge = drawn?.Shirt != null || MixedColorCoat.Contains(coat[0]);
        return (
            needsEdge ? "black_outline" : GetNumberColor(coat, head),
            drawn?.Shorts is { } own ? IsDark(own) ? "white" : "black" : GetNumberColor(shorts, head));
    }

    /// <param name="jerseyString">The pattern's name and its colours.</param>
    /// <param name="avatarInfo00">The kit's two colours, for a piece without its own.</param>
    public static string GetNumberColor(string[] jerseyString, string avatarInfo00)
    {
        var (first, second) = ColorAt(jerseyString, 1) is { } own ? (own, ColorAt(jerseyString, 2) ?? own) : ReadTwoColor(avatarInfo00);
        if (!IsDark(first)) return "black";
        return Util.DistanceOfRGB(second, Color.White) < .3f ? "black_outline" : "white";
    }

    private static bool IsDark(Color color) => Util.DistanceOfRGB(color, Color.White) > Util.DistanceOfRGB(color, Color.Black);
}
