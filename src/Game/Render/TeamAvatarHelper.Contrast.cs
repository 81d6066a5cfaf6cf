namespace HV;

public static partial class TeamAvatarHelper
{
    /// <summary>Striped shirts of which both colours count against another striped one.</summary>
    public static readonly string[] NeedCompare2ndColorCoat = Coats(2, 3, 4, 5, 11, 13, 16, 19);

    /// <summary>Shirts of which both colours count against the same design.</summary>
    public static readonly string[] NeedCompare2ndColorCoatSame = Coats(2, 4, 13, 15, 21);

    /// <summary>Stands for the pattern of a picture, whose colours may lie anywhere.</summary>
    private const string DrawnShirt = "jersey_up_white5";

    /// <summary>Which kits two teams wear, so that nobody takes one for the other.</summary>
    /// <param name="homeAvatarId">The kits of one side, the one it would rather wear first.</param>
    public static (int Home, int Away) FixHomeAwayClothColor(IReadOnlyList<int> homeAvatarId, IReadOnlyList<int> awayAvatarId)
    {
        var found = new Dictionary<float, (int, int)>();
        if (Try(0, 0) >= 1) return (homeAvatarId[0], awayAvatarId[0]);
        if (Try(0, 1) > 1) return (homeAvatarId[0], awayAvatarId[1]);
        if (found.Keys.Max() <= .45f)
        {
            Try(1, 0);
            Try(1, 1);
        }
        return found[found.Keys.Max()];

        float Try(int home, int away)
        {
            var score = CoatContrast(homeAvatarId[home], awayAvatarId[away]);
            found[score] = (homeAvatarId[home], awayAvatarId[away]);
            return score;
        }
    }

    public static (int Home, int Away) FixTeamMyOppClothColor(IReadOnlyList<int> myTeamAvatarId, IReadOnlyList<int> oppAvatarId) =>
        FixHomeAwayClothColor(myTeamAvatarId, oppAvatarId);

    /// <summary>Which kit a team wears against a given one: the first, unless that is hard to tell apart and the second less so.</summary>
    public static int FixOppClothColor(int avatarId, int first, int second)
    {
        var given = ViewOf(avatarId);
        return given.Clearness(ViewOf(first)) >= given.Clearness(ViewOf(second)) ? first : second;
    }

    /// <summary>The two colours of a kit's shirt, which its supporters wear too.</summary>
    public static (Color First, Color Second) GetShirtColors(int avatarId)
    {
        var (_, first, second) = NameAndColours(avatarId);
        return (first, second);
    }

    /// <summary>How well two kits can be told apart; 0 for equal ones. Shirts that only look alike on the pitch count for less.</summary>
    private static float CoatContrast(int home, int away)
    {
        var (homeName, homeFirst, homeSecond) = NameAndColours(home);
        var (awayName, awayFirst, awaySecond) = NameAndColours(away);
        var sameName = homeName == awayName;
        var bothColours = sameName && NeedCompare2ndColorCoatSame.Contains(homeName)
            || NeedCompare2ndColorCoat.Contains(homeName) && NeedCompare2ndColorCoat.Contains(awayName);
        var straight = Util.DistanceOfRGB(homeFirst, awayFirst);
        var score = !bothColours ? straight : .5f * MathF.Min(
            straight + Util.DistanceOfRGB(homeSecond, awaySecond),
            1.1f * (Util.DistanceOfRGB(homeFirst, awaySecond) + Util.DistanceOfRGB(homeSecond, awayFirst)));
        if (sameName) score *= .8f;
        return score * ViewOf(home).Clearness(ViewOf(away));
    }

    /// <summary>What the match camera sees of a kit.</summary>
    internal static KitView ViewOf(int avatarId)
    {
        var (name, first, second) = NameAndColours(avatarId);
        return new KitView(name, first, second, GetTeamCoatShortColor(avatarId).Shorts);
    }

    /// <summary>A shirt without a colour of its own counts with that of its kit, a drawn one with those of its picture.</summary>
    private static (string Name, Color First, Color Second) NameAndColours(int avatarId)
    {
        if (DrawnKit.Of(avatarId)?.Shirt is { } drawn) return (DrawnShirt, drawn.First, drawn.Second);
        var coat = TeamAvatartConfigChache.GetTeamAvatarConfig(avatarId)[1][1].Split('|');
        var first = ColorAt(coat, 1) ?? GetTeamCoatShortColor(avatarId).Coat;
        return (coat[0], first, ColorAt(coat, 2) ?? first);
    }

    private static string[] Coats(params int[] numbers) => Array.ConvertAll(numbers, static n => $"jersey_up_white{n}");
}
