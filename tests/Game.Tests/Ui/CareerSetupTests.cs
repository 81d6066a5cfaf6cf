using static Support.Windows.SampleCompetitions;

namespace Game.Tests.Ui;

public sealed class CareerSetupTests : IDisposable
{
    private const string Menu = "MainView", Setup = "Win_Choose_League";

    private readonly StartedGame game = new();
    private readonly Hand keys;

    public CareerSetupTests() => keys = new Hand(game.Host, Hand.Device.Keyboard);

    private static ViewManager Views => ViewManager.Instance;
    private static string Top => Path.GetFileName(Views.CurrentWindowId);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Hand.Device.Mouse)]
    [InlineData(Hand.Device.Keyboard)]
    [InlineData(Hand.Device.Gamepad)]
    public void A_club_career_is_begun_with_one_device(Hand.Device device)
    {
        var hand = new Hand(game.Host, device);
        hand.Use($"{Menu}/League");
        hand.Use($"{Setup}/btnContinue");
        hand.ChooseAnother("Win_Choose_LeagueClub");
        var career = RegionalLeagueManager.Instance.SimpleLeagueLoader.All.Single(static one => one.UserTeamId > 0);
        Assert.Equal(("Win_ShowCups", 1), (Top, Views.WindowCount));
        Assert.Equal(career.UserTeam!.RealName, game.Host.TextOf("Win_ShowCups/teamName"));
    }

    [Fact]
    public void The_league_chosen_at_first_is_settled_by_a_second_click()
    {
        game.Host.Click($"{Menu}/League");
        var chosen = game.Host.Widget($"{Setup}/leagueList").GetAll<CompetitionRow>().Single(static row => row.toggle.isOn).Owner;
        game.Host.Click(chosen);
        game.Host.Run(30);
        Assert.Equal(Setup, Top);
        game.Host.Click(chosen);
        Assert.Equal("Win_Choose_LeagueClub", Top);
    }

    [Fact]
    public void A_master_league_begins_at_its_open_level_with_a_club_on_offer()
    {
        keys.Use($"{Menu}/masterLeague");
        var levels = game.Host.Widget($"{Setup}/regionLeagueList").GetAll<LevelRow>();
        Assert.Equal([(false, false), (false, false), (true, true)], levels.Select(static level => (level.toggle.interactable, level.toggle.isOn)));
        keys.Use($"{Setup}/btnContinue");

        var pick = (Win_ChooseMasterLeagueClub)Views.GetCurrentWindow()!;
        keys.Tap(Keys.Down);
        var chosen = pick.leftList.Owner.GetAll<TeamTile>().Single(static tile => tile.toggle.isOn);
        Assert.Equal((1, "65"), (chosen.Owner.SiblingIndex, chosen.rating.text));
        Assert.Equal([0], pick.rightList.Owner.GetAll<TeamRow>().Where(static row => row.user_flag.Active).Select(static row => row.Owner.SiblingIndex));
        var name = chosen.teamName.text;
        var shown = pick.rightList.Owner.GetAll<TeamRow>().Select(static row => row.teamName.text).Order().ToArray();
        keys.Tap(Keys.Enter);

        var career = RegionalLeagueManager.Instance.MasterLeagueLoader.All.Single(static one => one.UserTeamId > 0);
        Assert.Equal((name, 2), (career.UserTeam!.RealName, career.GetCurrentLeagueLevel()));
        Assert.Equal(shown, career.GetCurrentFixtureList()!.league.Teams.Select(id => career.TeamManager.Team(id).TeamNameAbbr.Value).Order());
        Assert.False(Views.IsWindowOpen(WindowID.Win_Choose_League));
    }

    [Fact]
    public void A_begun_career_is_offered_in_a_slot_and_again_for_setup_once_it_is_deleted()
    {
        var career = Begun(isMaster: false).seasonInfo;
        RegionalLeagueManager.Instance.LastPlayed = career;
        keys.Use($"{Menu}/League");
        game.Host.Widget("Win_Archives/list").Children[1].Get<ArchiveSlot>()!.empty.onClick.Invoke();
        game.Host.Run(25);
        Assert.Equal(7, game.Host.Widget($"{Setup}/leagueList").Children.Count);

        keys.Back("");
        keys.Use("Win_Archives/btn_del");
        keys.Tap(Keys.Enter);
        keys.Rest();
        Assert.True(career.UserTeamId > 0, "Enter pressed once too often deletes nothing");
        keys.Use("Win_Archives/btn_del");
        keys.Use("Win_Confirm/btnOk");
        Assert.True(career.UserTeamId < 1);
        Assert.Null(RegionalLeagueManager.Instance.LastPlayed);
        keys.Use("Win_Archives/empty");
        Assert.Equal(8, game.Host.Widget($"{Setup}/leagueList").Children.Count);
    }

    [Fact]
    public void With_every_career_begun_nothing_is_left_to_choose()
    {
        for (var i = 0; i < RegionalLeagueManager.Instance.SimpleLeagueLoader.All.Count; i++) Begun(isMaster: false, i);
        var setup = Views.OpenWindow<Win_ChooseLeague>(WindowID.Win_Choose_League)!.FillSimpleLeague();
        Assert.Equal((true, false), (setup.nothingLeft.Active, setup.btnContinue.interactable));
    }

    [Fact]
    public void Back_from_a_careers_match_lies_its_round_which_leads_to_the_match_again()
    {
        var match = Begun(isMaster: false).GetCurrentDayMatch()!;
        Win_Prematch.Open(match, closeOther: true);
        game.Host.Run(25);
        Assert.False(((Win_Prematch)Views.GetCurrentWindow()!).btn_info.Owner.Active);
        keys.Back("");
        keys.Use("Win_MatchResults/btn_next");
        Assert.Equal(("Win_Prematch", 1), (Top, Views.WindowCount));
    }

    [Theory]
    [InlineData("btn_formation", WindowID.Win_Formation)]
    [InlineData("BtnInfo", WindowID.Win_SeasonInfo)]
    [InlineData("btnCalendar", WindowID.Win_SeasonCalendar)]
    public void The_hidden_buttons_before_a_careers_match_are_bound(string button, string window)
    {
        Win_Prematch.Open(Begun(isMaster: false).GetCurrentDayMatch(), closeOther: true);
        var hidden = Views.GetCurrentWindow()!.Owner.FindDeep(button)!;
        Assert.False(hidden.ActiveSelf);
        hidden.Get<Button>()!.onClick.Invoke();
        Assert.Equal(window, Views.CurrentWindowId);
    }

    [Fact]
    public void The_hidden_button_of_the_setup_asks_before_it_leads_to_the_clubs()
    {
        Views.OpenWindow<Win_ChooseLeague>(WindowID.Win_Choose_League)!.FillSimpleLeague().btnCreateNewCup.onClick.Invoke();
        game.Host.Run(25);
        Assert.Equal(StringLoader.Instance.GetString("archive_tip"), game.Host.TextOf("Win_Confirm/message"));
        keys.Use("Win_Confirm/btnOk");
        Assert.Equal("Win_Choose_LeagueClub", Top);
    }

    [Fact]
    public void An_edited_logo_shows_in_its_own_shape_while_a_career_is_set_up()
    {
        var wide = new Texture2D(2, 1, new byte[8]);
        foreach (var rules in FACupManager.Instance.AllRules) rules.icon.Save([], wide);
        keys.Use($"{Menu}/League");
        keys.Use($"{Setup}/btnContinue");
        var cups = Views.WinRoot.GetAll<CupItem>().FindAll(static cup => cup.icon.sprite != null);
        Assert.NotEmpty(cups);
        Assert.All(cups, cup => Assert.Equal((wide, new Vector2(56, 28)), (cup.icon.sprite!.Texture, cup.icon.Rect.Size)));
    }

    [Fact]
    public void The_reward_of_a_video_ends_a_careers_match_and_its_round()
    {
        var match = Begun(isMaster: false).GetCurrentDayMatch()!;
        ADMobSDK.Instance.LoadRewardAdH();
        Win_Prematch.Open(match, closeOther: true);
        var prematch = (Win_Prematch)Views.GetCurrentWindow()!;
        Assert.False(prematch.btnSkipMatch.Owner.Active || prematch.btnSkipMatch2.Owner.Active);
        prematch.btnSkipMatch.onClick.Invoke();
        game.Host.Until(static () => Top == "Win_FakeMatchResult");
        Assert.All(match.MatchManager.GetMatchByRound(match.round), static one => Assert.True(one.isFinished));
        Assert.False(Views.IsWindowOpen(WindowID.Win_Prematch));
    }

    [Fact]
    public void What_belongs_to_a_career_cannot_be_restarted_and_the_back_key_leads_on()
    {
        var level = Begun(isMaster: false);
        var cup = level.fACups[0];
        var result = Views.OpenWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)!.Fill(cup, cup.GetNextMatch()!);
        Assert.False(result.btnRestar.Owner.Active);

        var steps = 0;
        result = Views.OpenWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)!.Fill([cup], level.seasonInfo, level, () => steps++, "2nd");
        game.Host.Run(25);
        Assert.Equal((false, "2nd"), (result.btnRestar.Owner.Active, result.winText.Get<Label>()!.text));
        Assert.Equal(cup.Name, result.cup2[0].caption!.text);
        keys.Back("");
        Assert.Equal((1, 0), (steps, Views.WindowCount));
    }

    [Fact]
    public void A_champion_who_goes_up_reads_his_title_first()
    {
        var level = Begun(isMaster: true);
        var result = Views.OpenWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)!
            .Fill([level.league], level.seasonInfo, level, static () => { }, "Promoted");
        Assert.Equal(("Champions", "Promoted"), (result.winText.Get<Label>()!.text, result.outcome.text));
    }

    [Theory]
    [InlineData(0, "Super League B")]
    [InlineData(1, "League B C")]
    public void Levels_are_named_by_their_place(int higher, string names)
    {
        var career = Begun(isMaster: true).seasonInfo;
        var levels = career.GetFixtureListDatas().AsEnumerable().Reverse().ToList();
        var window = Views.OpenWindow<Win_Relegation>(WindowID.Win_Relegation)!
            .Fill(levels[higher].league, levels[higher + 1].league, [career.UserTeam!], [], levels[higher], career.LeagueProtos);
        Assert.Equal(names, $"{window.leagueA1.Get<Label>()!.text} {window.leagueA2.text} {window.leagueB2.text}");
    }

    [Fact]
    public void A_league_that_begins_again_keeps_the_users_team_and_its_rounds_lead_to_the_first_match()
    {
        var league = League();
        var team = league.UserTeamData!.id;
        Views.OpenWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)!.Fill(league, league.GetNextMatch()!).btnRestar.onClick.Invoke();
        game.Host.Run(25);
        Assert.Equal(("Win_LeagueRound", team), (Top, league.archive.UserTeamId));
        keys.Back("");
        Assert.Equal(league.RoundName(1), game.Host.TextOf("Win_Prematch/round"));
    }

    [Theory]
    [InlineData(4, new[] { 2, 8, 5, 3 })]
    [InlineData(3, new[] { 2, 8, 5 })]
    public void Preferred_entries_go_first_and_all_keep_their_order(int capacity, int[] expected) =>
        Assert.Equal(expected, new[] { 5, 2, 8, 3 }.CutInLine(capacity, static n => n % 2 == 0));
}
