using Platform;
using Schema.Rules;

namespace ContentBuilder.World.Kits;

/// <summary>Designs a team's two kits from its colours.</summary>
public static class Wardrobe
{
    /// <summary>Logos of kit makers, "maker_1" and up.</summary>
    public const int Makers = 8;

    private static readonly Rgb White = Palette.Named("white"), Black = Palette.Named("black");
    private static readonly Rgb[] Lights = Named("white", "yellow", "sky", "silver", "amber", "lime", "pink", "gold");
    private static readonly Rgb[] Darks = Named("navy", "black", "crimson", "royal", "forest", "purple", "maroon", "green");
    private static readonly Rgb[] GoalkeeperColours = Named("lime", "orange", "teal", "yellow", "violet", "pink", "silver", "green", "black", "red");

    /// <summary>Shirts of one colour differ by their trim.</summary>
    private static readonly ShirtDesign[] PlainShirts =
        [ShirtDesign.Plain, ShirtDesign.Plain, ShirtDesign.SidePanels, ShirtDesign.Vneck, ShirtDesign.SleeveLines, ShirtDesign.SleeveLines, ShirtDesign.Hem, ShirtDesign.ChestLine, ShirtDesign.SleeveRing];
    private static readonly ShirtDesign[] AwayShirts =
        [.. PlainShirts, ShirtDesign.Sleeves, ShirtDesign.Yoke, ShirtDesign.Pinstripes, ShirtDesign.Band, ShirtDesign.Sash, ShirtDesign.Chevron, ShirtDesign.Fade];

    public static Kit[] For(int team, string badge, TeamColours colours, ShirtDesign shirt)
    {
        var dice = Dice.For(team, Topic.Kits);
        var home = Home(colours, shirt, dice);
        var away = Away(colours, keepsColours: team < 20000, dice);
        var maker = dice.Range(1, Makers + 1);
        var homeKeeper = Goalkeeper(home, away, null, dice);
        var awayKeeper = Goalkeeper(home, away, homeKeeper.Shirt1, dice);
        return [new(KitIds.Home(team), home, homeKeeper, badge, maker), new(KitIds.Away(team), away, awayKeeper, badge, maker)];
    }

    private static Outfit Home(TeamColours c, ShirtDesign shirt, Rng dice)
    {
        var ownShorts = shirt is ShirtDesign.Plain or ShirtDesign.Sleeves or ShirtDesign.Yoke && dice.Chance(40);
        var shorts = ownShorts ? c.First : c.Second;
        var socks = dice.Chance(60) ? c.First : c.Second;
        var worn = shirt == ShirtDesign.Plain ? dice.Pick(PlainShirts) : shirt;
        return Dress(worn, c.First, c.Second, shorts, Other(c, shorts), socks, Other(c, socks), dice);
    }

    /// <summary>
    /// Light when the home kit is dark and dark when it is light: then any two teams have at least one pair of kits
    /// that can be told apart.
    /// </summary>
    /// <param name="keepsColours">Countries play in the colours of their flags wherever that is possible.</param>
    private static Outfit Away(TeamColours c, bool keepsColours, Rng dice)
    {
        var candidates = c.First.IsLight ? Darks : Lights;
        var own = new[] { c.Second, c.Third }.Where(x => x.IsLight != c.First.IsLight && x.DistanceTo(c.First) > 30000).ToArray();
        var free = candidates.Where(x => x.DistanceTo(c.First) > 36000).ToArray();
        var main = own.Length > 0 && (dice.Chance(70) || keepsColours) ? own[0] : dice.Pick(free);
        var trim = c.First.DistanceTo(main) > 20000 ? c.First : main.IsLight ? Black : White;
        var shorts = dice.Chance(65) ? main : trim;
        return Dress(dice.Pick(AwayShirts), main, trim, shorts, shorts == main ? trim : main, main, trim, dice);
    }

    private static Outfit Dress(ShirtDesign shirt, Rgb shirt1, Rgb shirt2, Rgb shorts1, Rgb shorts2, Rgb socks1, Rgb socks2, Rng dice) => new(
        shirt, shirt1, shirt2,
        (ShortsDesign)dice.Range(1, 4), shorts1, shorts2,
        (SocksDesign)dice.Range(1, 5), socks1, socks2);

    /// <summary>One colour from head to toe that neither kit of the team has.</summary>
    private static Outfit Goalkeeper(Outfit home, Outfit away, Rgb? taken, Rng dice)
    {
        var free = GoalkeeperColours
            .Where(c => c != taken)
            .OrderByDescending(c => Math.Min(c.DistanceTo(home.Shirt1), c.DistanceTo(away.Shirt1)))
            .Take(4).ToArray();
        var main = dice.Pick(free);
        var trim = main.IsLight ? Black : White;
        return new(ShirtDesign.Sleeves, main, trim, ShortsDesign.Plain, main, trim, SocksDesign.Plain, main, trim);
    }

    private static Rgb Other(TeamColours c, Rgb used) => used == c.First ? c.Second : c.First;

    private static Rgb[] Named(params string[] names) => [.. names.Select(Palette.Named)];
}
