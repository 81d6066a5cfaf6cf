namespace Support.Kits;

/// <summary>Who could be taken for whom when two kits meet.</summary>
internal sealed record KitMeeting(WornKit Home, WornKit Away)
{
    /// <summary>One side is seen now and then only, and a keeper stands apart, so they may look a little more like the others.</summary>
    private const float OneSide = 10, ClearKeeper = 10;

    /// <summary>A red shirt with white shorts against a white one with red shorts, for example.</summary>
    public bool SharesTwoColours
    {
        get
        {
            var shared = Home.Colours.SelectMany(_ => Away.Colours, static (mine, theirs) => (Mine: mine, Theirs: theirs))
                .Where(static both => AreOne(both.Mine, both.Theirs)).ToArray();
            return shared.Any(one => shared.Any(other => !AreOne(one.Mine, other.Mine) && !AreOne(one.Theirs, other.Theirs)));
        }
    }

    public bool HasShirtsAlike =>
        (WornKit.Contrast(Home.Shirt, Away.Shirt) + WornKit.Contrast(Home.First, Away.First)) / 2 < WornKit.OneColour;

    /// <summary>Of halves and quarters one side may show hardly more than one colour.</summary>
    public bool HasSideAlike => Home.Sides.Any(mine => Away.Sides.Any(theirs => WornKit.Contrast(mine, theirs) < OneSide));

    public bool HasShortsAndSocksAlike => AreOne(Home.Shorts, Away.Shorts) && AreOne(Home.Socks, Away.Socks);

    public bool HasKeepersAlike => AreOne(Home.Keeper, Away.Keeper);

    public bool HasKeeperLikeOthers =>
        Keepers.Any(keeper => MathF.Min(WornKit.Contrast(keeper, Home.Shirt), WornKit.Contrast(keeper, Away.Shirt)) < ClearKeeper);

    public bool HasOfficialsLikeTeam => AreOne(Officials, Home.Shirt) || AreOne(Officials, Away.Shirt);

    public bool HasOfficialsLikeKeeper => Keepers.Any(keeper => AreOne(Officials, keeper));

    private Color[] Keepers => [Home.Keeper, Away.Keeper];

    private Color Officials => TeamAvatarHelper.RefereeUniformColor[TeamAvatarHelper.FixOfficialCoat(
        TeamAvatarHelper.GetTeamCoatShortColor(Home.Id).Coat, TeamAvatarHelper.GetTeamCoatShortColor(Away.Id).Coat)];

    private static bool AreOne(Color a, Color b) => WornKit.Contrast(a, b) < WornKit.OneColour;
}
