using Schema.Rules;
using Support.Competitions;
using Support.Kits;

namespace Game.Tests.Render;

public sealed class KitTests : IDisposable
{
    private const string Head = "200,30,30|255,255,255";
    private static readonly Color Red = new(1, 0, 0), Blue = new(0, 0, 1);

    private readonly SavedGame game = new();

    public KitTests()
    {
        Template.Use(typeof(PlayerRender).Assembly);
        TeamAvatarHelper.Load();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Any_two_clubs_can_be_told_apart()
    {
        var clubs = TeamDataManager.AllProtos.Where(static team => team.id >= TeamDataManager.FirstClub && team.OriginalPlayers.Count > 0)
            .Select(static team => team.id).ToList();
        Assert.True(clubs.Count > 300);
        var clashes = from home in clubs
                      from away in clubs
                      where home != away
                      let kits = TeamAvatarHelper.FixHomeAwayClothColor([home, home + 1000], [away + 1000, away])
                      let first = TeamAvatarHelper.GetTeamCoatShortColor(kits.Home)
                      let second = TeamAvatarHelper.GetTeamCoatShortColor(kits.Away)
                      where MathF.Max(Util.DistanceOfRGB(first.Coat, second.Coat), Util.DistanceOfRGB(first.Shorts, second.Shorts)) < .45f
                          || TeamAvatarHelper.ViewOf(kits.Home).Contrast(TeamAvatarHelper.ViewOf(kits.Away)) < KitView.Alike
                      select kits;
        Assert.Empty(clashes);
    }

    [Fact]
    public void No_two_countries_meet_in_the_same_two_colours()
    {
        var groups = KitMeetings.Groups().Where(static group => group.Teams[0] < TeamDataManager.FirstClub).ToArray();
        Assert.Equal(2, groups.Length);
        Assert.Empty(groups.SelectMany(static group => Confused(group.Teams)));
    }

    /// <summary>In white over red Austria could be taken for Croatia, whose shirts are chequered in both.</summary>
    [Fact]
    public void A_second_kit_that_shares_two_colours_is_noticed()
    {
        const int croatia = 10009, austria = 10012;
        var row = TeamAvatartConfigChache.GetTeamAvatarConfig(austria + 1000)[1];
        var shipped = row.ToArray();
        try
        {
            const string white = "246,246,246", red = "208,24,40";
            (row[1], row[2], row[3]) = ($"jersey_up_white1|{white}|{red}", $"jersey_down_white1|{red}|{white}", $"sock_white1|{white}|{red}");
            Assert.Equal([(croatia, austria + 1000)], Confused([croatia, austria]));
        }
        finally
        {
            // the rows outlive the game
            for (var i = 0; i < shipped.Length; i++) row[i] = shipped[i];
        }
    }

    [Fact]
    public void Keepers_seldom_wear_the_same_and_never_what_a_field_player_does()
    {
        var clubs = TeamDataManager.AllProtos.Where(static team => team.id >= TeamDataManager.FirstClub && team.OriginalPlayers.Count > 0)
            .Select(static team => team.id).ToList();
        var dice = new Random(3);
        var (matches, same) = (2000, 0);
        for (var i = 0; i < matches; i++)
        {
            var (home, away) = (clubs[dice.Next(clubs.Count)], clubs[dice.Next(clubs.Count)]);
            if (home == away) continue;
            var kits = TeamAvatarHelper.FixHomeAwayClothColor([home, home + 1000], [away + 1000, away]);
            var keepers = new[] { ShirtOf(kits.Home, player: 0), ShirtOf(kits.Away, player: 0) };
            if (keepers[0] == keepers[1]) same++;
            var men = new[] { ShirtOf(kits.Home, player: 1), ShirtOf(kits.Away, player: 1) };
            Assert.All(keepers, keeper => Assert.All(men, man => Assert.InRange(Contrast(keeper, man), 10, 100)));
        }
        Assert.InRange(same, 0, matches * 15 / 100);

        static Color ShirtOf(int kit, int player) =>
            TeamAvatarHelper.StrToCloth(TeamAvatartConfigChache.GetTeamAvatarConfig(kit)[player][1], TeamAvatarHelper.coatFolder).MainColor!.Value;
        static float Contrast(Color a, Color b) => SeenColour.Contrast(new Vector3(a.R, a.G, a.B), new Vector3(b.R, b.G, b.B));
    }

    /// <summary>The pitch shows a man's one half, stripes too fine to see, or two colours wherever they lie.</summary>
    [Theory]
    [InlineData("jersey_up_white4|94,18,34|116,186,232", "jersey_up_white1|116,186,232|255,255,255")]
    [InlineData("jersey_up_white1|94,18,34|255,255,255", "jersey_up_white4|246,246,246|94,18,34")]
    [InlineData("jersey_up_white13|24,24,28|246,246,246", "jersey_up_white19|246,246,246|24,24,28")]
    [InlineData("jersey_up_white6|246,246,246|26,84,196", "jersey_up_white9|26,84,196|246,246,246")]
    [InlineData("jersey_up_white3|26,84,196|246,246,246", "jersey_up_white8|246,246,246|26,84,196")]
    [InlineData("jersey_up_white1|26,84,196|246,246,246", "jersey_up_white22|246,246,246|26,84,196", true)]
    [InlineData("jersey_up_white1|26,84,196|246,246,246", "jersey_up_white9|246,246,246|26,84,196", true)]
    public void Shirts_meet_unless_they_look_alike_on_the_pitch(string home, string away, bool meet = false)
    {
        const int first = 20101, second = 20102;
        int[] kits = [first, second, second + 1000];
        var rows = kits.Select(static kit => TeamAvatartConfigChache.GetTeamAvatarConfig(kit)[1]).ToList();
        var shipped = rows.ConvertAll(static row => row[1]);
        try
        {
            (rows[0][1], rows[1][1], rows[2][1]) = (home, away, "jersey_up_white1|240,210,30|0,0,0");
            Assert.Equal((first, meet ? second : second + 1000), TeamAvatarHelper.FixHomeAwayClothColor([first, first], [second, second + 1000]));
        }
        finally
        {
            // the rows outlive the game
            for (var i = 0; i < rows.Count; i++) rows[i][1] = shipped[i];
        }
    }

    /// <summary>The radar, the score, the officials and the choice of kits all ask for these colours.</summary>
    [Fact]
    public void A_drawn_kit_counts_by_its_picture()
    {
        const int club = 20101, side = 96;
        var usual = TeamAvatarHelper.GetTeamCoatShortColor(club);
        var drawn = new TeamsProto.JerseyInfo(club).Home;
        // bottom row first: shorts and socks below, a shirt with a crest above
        var pixels = new byte[side * side * 4];
        for (var i = 0; i < side * side; i++)
        {
            var (x, y) = (i % side, i / side);
            var colour = y < side / 3 ? Color.White : x is > 44 and < 50 && y is > 40 and < 52 ? Red : Blue;
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), colour.Packed);
        }
        drawn.Save([1], new Texture2D(side, side, pixels));
        Assert.Equal((Blue, Color.White), TeamAvatarHelper.GetTeamCoatShortColor(club));
        Assert.Equal((Blue, Blue), TeamAvatarHelper.GetShirtColors(club));
        Assert.Equal("black_outline", TeamAvatarHelper.GetApproximateNumberColor(club).Coat);
        var blue = TeamDataManager.AllProtos.Select(static team => team.id)
            .First(static id => id > club && TeamAvatarHelper.GetTeamCoatShortColor(id).Coat is { R: < .2f, B: > .7f });
        Assert.Equal((club, blue + 1000), TeamAvatarHelper.FixHomeAwayClothColor([club, club], [blue, blue + 1000]));
        drawn.Reset();
        Assert.Equal(usual, TeamAvatarHelper.GetTeamCoatShortColor(club));
    }

    [Theory]
    [InlineData("jersey_up_white3|255,0,0", 1, -1)]
    [InlineData("jersey_up_white3||0,0,255", -1, 2)]
    [InlineData("jersey_up_white3|255,0,0|0,0,255", 1, 2)]
    [InlineData("jersey_up_white3", -1, -1)]
    public void A_piece_of_a_kit_may_lack_either_colour(string text, int main, int second)
    {
        var cloth = TeamAvatarHelper.StrToCloth(text, TeamAvatarHelper.coatFolder);
        Assert.Equal(TeamAvatarHelper.coatFolder + "jersey_up_white3.png", cloth.ClothPath);
        Assert.Equal((Named(main), Named(second)), (cloth.MainColor, cloth.AuxilColor));
    }

    [Theory]
    [InlineData("plain|20,20,60", "white")]
    [InlineData("plain|250,240,230", "black")]
    [InlineData("sash|20,20,60|250,250,250", "black_outline")]
    [InlineData("sash|20,20,60|200,30,30", "white")]
    [InlineData("sash|250,250,250|20,20,60", "black")]
    [InlineData("plain", "black_outline")]
    [InlineData("sash||0,0,255", "black_outline")]
    [InlineData("sash|20,20,60|", "white")]
    public void Numbers_can_be_read_on_the_cloth(string piece, string style) =>
        Assert.Equal(style, TeamAvatarHelper.GetNumberColor(piece.Split('|'), Head));

    [Theory]
    [InlineData("")]
    [InlineData("jersey_up_white3")]
    [InlineData("jersey_up_white3||0,0,255")]
    public void A_shirt_without_a_colour_counts_with_that_of_its_kit(string coat)
    {
        const int club = 20101;
        var row = TeamAvatartConfigChache.GetTeamAvatarConfig(club)[1];
        var shipped = row[1];
        row[1] = coat;
        try
        {
            Assert.Equal(TeamAvatarHelper.GetTeamCoatShortColor(club).Coat, TeamAvatarHelper.GetShirtColors(club).First);
            Assert.Equal((club, club + 1000), TeamAvatarHelper.FixHomeAwayClothColor([club, club], [club, club + 1000]));
        }
        finally
        {
            // the rows outlive the game
            row[1] = shipped;
        }
    }

    [Fact]
    public void Officials_wear_what_neither_team_does()
    {
        Color dark = new(.1f, .1f, .1f), yellow = new(.9f, .85f, .1f);
        (Color Home, Color Away)[] coats = [(Red, Blue), (dark, Red), (yellow, dark)];
        Assert.Equal([0, 1, 2], coats.Select(static both => TeamAvatarHelper.FixOfficialCoat(both.Home, both.Away)));
    }

    [Fact]
    public void Only_the_first_man_wears_gloves_and_only_in_goal()
    {
        var team = FriendlyMatchManager.Instance.TeamDataManager.GetTeamDataById(20101)!;
        var models = Enumerable.Range(0, 2).Select(static _ => Assets.Load<SceneObject>("Assets/Models/player2021/Team_1")!.Clone()).ToList();
        ClubPlayer keeper = team.Players[0], striker = team.Players[10];

        Assert.Equal([true, false], Gloves(keeper, striker));
        Assert.Equal([false, false], Gloves(striker, keeper));

        IEnumerable<bool> Gloves(params ClubPlayer[] men)
        {
            TeamAvatarHelper.Apply(models, team.id, men, static (_, _) => { });
            return models.Select(static model => model.Get<AppearanceData>()!.supplier!.appearancePathInfo.GlovePath!.Length > 0);
        }
    }

    [Fact]
    public void Marks_lie_where_the_cloth_has_them()
    {
        var main = TeamAvatarHelper.MainPlayerTextureAltasData;
        Assert.Equal(new RectF(281, 300.5f, 16, 11), main[PlayerTextureAtlasData.PartType.FLAG]);
        Assert.Equal(new RectF(232, 102, 48, 96), main[PlayerTextureAtlasData.PartType.TEXTURE_BACK_NUM_SINGLE]);
        Assert.Equal(new RectF(191, 738, 0, 0), main[PlayerTextureAtlasData.PartType.AD_SHORTS]);
        Assert.Equal(new RectF(309, 717, 16, 32), main[PlayerTextureAtlasData.PartType.TEXTURE_SHORTS_NUM_SINGLE]);
        // socks are painted over the shorts' first rows, the user's own shirt over everything but the numbers
        Assert.Equal([PlayerTextureAtlasData.PartType.CLOTH, PlayerTextureAtlasData.PartType.SHORTS], main.Take(2).Select(static block => block.Key));
        Assert.Equal(PlayerTextureAtlasData.PartType.ADD_MAP_FOR_MATCH, main.Last().Key);
    }

    private static IEnumerable<(int Home, int Away)> Confused(int[] teams) =>
        KitMeetings.Among(teams).Where(static match => match.SharesTwoColours).Select(static match => (match.Home.Id, match.Away.Id));

    private static Color? Named(int color) => color switch { 1 => Red, 2 => Blue, _ => null };
}
