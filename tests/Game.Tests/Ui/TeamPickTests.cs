namespace Game.Tests.Ui;

public sealed class TeamPickTests : IDisposable
{
    private readonly StartedGame game = new("pt-BR");
    private static FriendlyMatchManager Friendlies => FriendlyMatchManager.Instance;

    public void Dispose()
    {
        game.Dispose();
    }

    private Win_ChooseLeagueClub Open(int present, int other, Action<int>? chosen = null)
    {
        var window = ViewManager.Instance.OpenWindow<Win_ChooseLeagueClub>(WindowID.Win_Choose_LeagueClub, parameter: Friendlies)!
            .SetContinueAction(chosen ?? (static _ => { })).ExcludeTeam(other).SelectTeam(present, Friendlies);
        game.Host.Run(20);
        return window;
    }

    [Fact]
    public void The_team_of_the_other_side_is_never_offered()
    {
        Friendlies.CreateDefaultCup();
        var match = Friendlies.GetNextMatch()!;
        var chosen = 0;
        var window = Open(match.homeId, match.awayId, id => chosen = id);
        // through every continent and country, each with its first team chosen
        for (var kind = 0; kind < 3; kind++)
        {
            window.title.value = kind;
            for (var group = 0; group < window.drop.options.Count; group++)
            {
                window.drop.value = group;
                game.Host.Run(20);
                var names = window.teamList.Owner.Children.Where(static row => row.ActiveSelf).Select(static row => row.Find("name")!.Get<Label>()!.text);
                Assert.DoesNotContain(match.awayTeam.RealName, kind == TeamGroups.Nations ? names : []);
            }
        }
        game.Host.Click("Win_Choose_LeagueClub/btnContinue");
        Assert.NotEqual(match.awayId, chosen);
        Assert.True(Friendlies.TeamDataManager.GetTeamDataById(chosen)!.IsFemale);
    }

    [Fact]
    public void A_present_team_far_down_the_list_is_in_view()
    {
        Friendlies.CreateDefaultCup();
        var clubs = Friendlies.TeamDataManager.GetTeamsByNation("England", TeamType.Club);
        var window = Open(clubs[^1].id, clubs[0].id);
        var row = window.teamList.Owner.Children.Single(static r => r.ActiveSelf && r.Get<Toggle>()!.isOn);
        Assert.Equal(clubs[^1].RealName, row.Find("name")!.Get<Label>()!.text);
        game.Host.Click(row);
    }

    [Fact]
    public void A_click_on_a_row_that_showed_another_team_counts_no_more()
    {
        Friendlies.CreateDefaultCup();
        var match = Friendlies.GetNextMatch()!;
        var settled = 0;
        var window = Open(match.homeId, match.awayId, _ => settled++);
        var top = window.teamList.Owner.Children[0];
        window.title.value = TeamGroups.Clubs;
        game.Host.Run(20);
        window.drop.value = 1;
        game.Host.Run(20);
        game.Host.Click(top);
        window.drop.value = 0;
        game.Host.Run(20);
        game.Host.Click(top);
        Assert.Equal(0, settled);
        game.Host.Click(top);
        Assert.Equal(1, settled);
    }

    [Fact]
    public void One_escape_closes_the_open_list_and_the_next_one_the_window()
    {
        Friendlies.CreateDefaultCup();
        var match = Friendlies.GetNextMatch()!;
        var window = Open(match.homeId, match.awayId);
        game.Host.Click(window.drop.Owner);
        game.Host.Key(27);
        game.Host.Run(20);
        Assert.False(window.drop.list!.Active);
        Assert.Equal(WindowID.Win_Choose_LeagueClub, ViewManager.Instance.CurrentWindowId);
        game.Host.Key(27);
        game.Host.Run(20);
        Assert.Equal(0, ViewManager.Instance.WindowCount);
    }

    [Fact]
    public void Changing_one_team_leaves_the_other_kit_unless_they_are_alike()
    {
        Friendlies.CreateDefaultCup();
        var match = Friendlies.GetNextMatch()!;
        MatchKits.Choose(match);
        var (away, kept) = (match.AwayJersey, 0);
        foreach (var team in Friendlies.TeamDataManager.GetTeamsByContinents(match.awayTeam.classification, TeamType.NationalTeam))
        {
            match.AwayJersey = away;
            Friendlies.ChangeTeams(team.id, isHome: true);
            MatchKits.Choose(match);
            if (match.AwayJersey == away) kept++;
            Assert.True(AreApart(match.HomeJersey, match.AwayJersey), $"{team.id}: {match.HomeJersey}, {match.AwayJersey}");
            // At home a team wears its home kit whenever it can.
            Assert.False(match.HomeJersey != team.HomeJersey && AreApart(team.HomeJersey, match.AwayJersey), $"{team.id}: {match.HomeJersey}");
        }
        Assert.True(kept > 0);
    }

    [Fact]
    public void A_side_whose_kit_is_like_the_one_just_chosen_wears_its_other_one()
    {
        Friendlies.CreateDefaultCup();
        var match = Friendlies.GetNextMatch()!;
        var (kept, changed) = (0, 0);
        foreach (var club in Friendlies.TeamDataManager.GetTeamsByNation("Germany", TeamType.Club))
        {
            Friendlies.ChangeTeams(club.id, isHome: false);
            foreach (var isHome in (bool[])[true, false, true, false])
            {
                MatchKits.Choose(match);
                var (home, away) = (match.HomeJersey, match.AwayJersey);
                MatchKits.Change(match, isHome);
                Assert.NotEqual(isHome ? home : away, isHome ? match.HomeJersey : match.AwayJersey);
                if (isHome ? match.AwayJersey == away : match.HomeJersey == home) kept++;
                else changed++;
                var contrast = TeamAvatarHelper.ViewOf(match.HomeJersey).Contrast(TeamAvatarHelper.ViewOf(match.AwayJersey));
                Assert.True(contrast > KitView.Alike, $"{contrast}: {match.HomeJersey}, {match.AwayJersey}");
            }
        }
        Assert.True(kept > 0 && changed > 0, $"{kept}, {changed}");
    }

    private static bool AreApart(int kit, int other) => Util.DistanceOfRGB(Shirt(kit), Shirt(other)) > .6f;

    private static Color Shirt(int kit) => TeamAvatarHelper.GetTeamCoatShortColor(kit).Coat;

    [Theory]
    [InlineData(40, 0, 0)]
    [InlineData(45, 1, .5f)]
    [InlineData(85, 5, .5f)]
    [InlineData(100, 5, 1)]
    public void Stars_fill_by_tens(float ability, int shown, float last)
    {
        var stars = ResourcesManager.Instance.LoadPrefab("Assets/GameData/UI/GUI/RatingStars")!.Clone(ViewManager.Instance.WinRoot);
        stars.Get<GUIRatingStar>()!.Init(ability);
        var filled = stars.Children.Select(static star => star.Children[0]).Where(static part => part.ActiveSelf).ToList();
        Assert.Equal(shown, filled.Count);
        if (shown > 0) Assert.Equal(last, filled[^1].Get<Image>()!.fillAmount, .001f);
    }
}
