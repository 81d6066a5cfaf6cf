using Support.Competitions;
using static HV.GameData;

namespace Game.Tests.Ui;

public sealed class TrophyRoomTests : IDisposable
{
    private const string Room = "Win_TrophyRoom";

    private readonly StartedGame game = new();

    private static List<string> Leagues => GetCompetitions(CompetitionType.LEAGUE);
    private static int[] Clubs => LeagueManager.Instance.GetLeagueProtoByName(Leagues[0])!.teams;
    private TestHost Host => game.Host;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Hand.Device.Mouse)]
    [InlineData(Hand.Device.Keyboard)]
    [InlineData(Hand.Device.Gamepad)]
    public void One_device_leads_to_the_winners_of_a_trophy_and_back_to_the_menu_twice(Hand.Device device)
    {
        HonorArchive.Record(Leagues[0], Clubs[0], "2030");
        var hand = new Hand(Host, device);
        var lobby = Scenes.Active;
        for (var visit = 0; visit < 2; visit++)
        {
            hand.Use("MainView/btnTrophy");
            var room = Entered();
            hand.Use($"{Room}/row/plate");
            Assert.True(room.detailWindow.Owner.Active);
            hand.Back($"{Room}/btnClose");
            Assert.Equal((false, true), (room.detailWindow.Owner.Active, room.Owner.Active));
            hand.Back($"{Room}/btnBack");
            Assert.Equal((lobby, 0), (Scenes.Active, ViewManager.Instance.WindowCount));
            Assert.DoesNotContain(Scenes.Loaded, static scene => scene.Name == "TrophyRoom");
        }
    }

    [Fact]
    public void The_room_opens_at_the_first_title_and_tells_won_from_locked()
    {
        foreach (var (club, season) in ((int, string)[])[(0, "2030"), (1, "2031"), (0, "2032")]) HonorArchive.Record(Leagues[12], Clubs[club], season);
        foreach (var cup in GetCompetitions(CompetitionType.NATIONAL_CUP)) HonorArchive.Record(cup, Clubs[0], "2030");
        var room = Enter();
        var rows = Rows(room);
        Assert.Equal($"<size=70>1<i>/</i></size>{Leagues.Count}", room.progress.text);
        Assert.Equal(("3", "2032", false), (rows[12].times.text, rows[12].lastSeason.text, IsLocked(rows[12])));
        Assert.Equal((true, false, false), (IsLocked(rows[13]), rows[13].infoBtn.Active, rows[0].bay.Active));

        Host.Click(rows[12].plate.Owner);
        var winners = room.detailWindow.entries.GetAll<HonourEntry>(inactive: false);
        Assert.Equal(["2030 2032", "2031"], winners.Select(SeasonsOf));
        Assert.Equal(1447 / 2f, winners[0].Owner.Rect.Size.X);

        room.CloseDetails();
        room.nationalCupTg.isOn = true;
        Assert.Equal([false, false, true, false], room.highlightMarks.Select(static mark => mark.Enabled));

        static bool IsLocked(ExhibitRow row) => row.cups.GetAll<MeshRenderer>(inactive: false).Single().shared[0].Name.Contains("_locked");
    }

    [Fact]
    public void An_award_names_a_player_who_moved_or_was_made_in_a_career_and_outlasts_one_who_is_gone()
    {
        var moved = TeamDataManager.CommonTeamMatnager.Team(Clubs[1]).Players[9];
        var career = Careers.Master();
        var made = career.UserTeam!.Players.First(static player => player.id >= PlayerManager.MinFakePlayerId);
        foreach (var (season, player) in ((int[])[moved.id, made.id, int.MaxValue]).Index())
            HonorArchive.RecordPlayer(hasPlayerRankings[0] + "_assistant", career.UserTeamId, player, $"203{season}");
        var room = Enter();
        room.playerTg.isOn = true;
        Host.Run(5);
        Assert.Equal(2 * hasPlayerRankings.Count, Rows(room).Count);

        Host.Click(Rows(room)[1].plate.Owner);
        var winners = room.detailWindow.entries.GetAll<HonourEntry>(inactive: false);
        Assert.Equal([moved.RealName, made.RealName, "–"], winners.Select(static entry => entry.name.text));
        Assert.Equal((true, "2032"), (winners[2].unknown.Owner.Active, SeasonsOf(winners[2])));
    }

    [Fact]
    public void A_trophy_without_a_model_is_shown_flat()
    {
        var room = Enter();
        room.shelf.Show([Exhibit.OfTeams(Leagues[0], isLeague: true) with { Trophy = "unheard_of" }], static _ => { });
        Host.Run(5);
        Assert.True(Rows(room)[0].flat.Owner.Active);
        Assert.Empty(Rows(room)[0].cups.GetAll<MeshRenderer>(inactive: false));
    }

    private static List<ExhibitRow> Rows(Win_TrophyRoom room) => room.shelf.list.GetAll<ExhibitRow>(inactive: false);
    private static string SeasonsOf(HonourEntry entry) => string.Join(' ', entry.seasons.Owner.GetAll<Label>(inactive: false).Select(static year => year.text));

    /// <summary>By a double click, which must load one room only.</summary>
    private Win_TrophyRoom Enter()
    {
        var button = Host.Widget("MainView/btnTrophy").Get<Button>()!;
        button.onClick.Invoke();
        button.onClick.Invoke();
        var room = Entered();
        Assert.Single(Scenes.Loaded, static scene => scene.Name == "TrophyRoom");
        return room;
    }

    private Win_TrophyRoom Entered()
    {
        Host.Until(static () => Scenes.Active?.Name == "TrophyRoom");
        Host.Run(10);
        return Win_TrophyRoom.instance!;
    }
}
