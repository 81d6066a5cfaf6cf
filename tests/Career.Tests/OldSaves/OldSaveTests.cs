/*
 * Checks that saves in older layouts still load: slots of player databases, generated players
 * stored as prototypes, and careers and cups kept inside the main save. The last test takes a
 * current career and cup apart into the old layout, deletes the originals and restarts, so that
 * what it finds afterwards can only come from the move.
 */
using Srv;

namespace Career.Tests.OldSaves;

public sealed class OldSaveTests : IDisposable
{
    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_free_slot_is_handed_out_once()
    {
        Assert.Equal([0, 1], [PlayerDatabase.CreateArchive(out _), PlayerDatabase.CreateArchive(out var second)]);
        second.FakePlayerCounter = 5;
        foreach (var slot in new[] { 1, 1, 0, -1, 2 }) PlayerDatabase.MarkReclaimed(slot);
        // Reclaimed slots come back in the order they were given up. The repeated 1, the -1 and
        // the 2 that was not yet handed out are ignored, so 2 follows as a new slot. Slot 1 comes
        // back emptied, without its counter of 5.
        Assert.Equal([1, 0, 2], [PlayerDatabase.CreateArchive(out var emptied), PlayerDatabase.CreateArchive(out _), PlayerDatabase.CreateArchive(out _)]);
        Assert.Equal(0, emptied.FakePlayerCounter);
    }

    [Fact]
    public void Made_players_of_an_older_career_move_into_its_players_and_new_ones_follow_them()
    {
        var template = PlayerManager.getTemplateByRole(UIPosition.CF)[0];
        var stored = new ClubPlayerDatabase();
        stored.FakePlayerProtos[300_007] = new FakePlayer { Id = 300_007, Proto = template.id, TargetRating = 70, Name = "Old Friend" };
        var players = new PlayerManager(stored, LocalArchivesManager.GetMLArchive("old"), null);
        var moved = players.GetFakePlayerProto(300_007)!;
        Assert.Equal("Old Friend", moved.name.Value);
        Assert.InRange(moved.Rating(UIPosition.CF), 69, 71);
        // The number 7 is taken by the old player, so the counter moves to 8 and the next one made
        // cannot get his id.
        Assert.Equal(8, stored.FakePlayerCounter);
    }

    [Fact]
    public void Cups_and_careers_of_the_main_save_move_into_files_of_their_own()
    {
        var main = PlayerSetting.setting.Localdata;
        var cup = Cups.Begin(wins: 2);
        var career = Careers.Club(matches: 4);
        // Noted as plain values before the originals are deleted.
        var states = (CareerState.Of(cup), career.Calendar().league.Rank.ConvertAll(static row => (row.teamId, row.score)), career.CurrentDate);
        var old = main.SimpleLeague["England"] = career.archive.Clone();
        main.PlayerDatabase.Add(old.Playerdatabase);
        main.TeamDatabase.Add(old.Teamdatabase);
        main.LeagueDatabases.Add(old.LeagueDatabases["England_A"]);
        var level = old.Fixture["England_A"];
        // The old layout refers to databases by their position in these lists. The career's cups
        // come first, so the single cup sits at index CupArchiveIds.Count, which is stored for it
        // below.
        main.CupDatabases.Add([.. level.CupArchiveIds.Select(id => old.CupDatabases[id]), cup.archive.Clone()]);
        level.LeagueArchiveId = 0;
        for (var i = 0; i < level.CupArchiveIds.Count; i++) level.CupArchiveIds[i] = i;
        old.LeagueDatabases.Clear();
        old.CupDatabases.Clear();
        EasySave.SetInt("last_played_cup", main.SigleCupDataBaseId["any"] = level.CupArchiveIds.Count);
        main.RegionalLeague["Spain"] = new SeasonData { UserTeamId = RegionalLeagueManager.Instance.SimpleLeagueLoader.All[1].Appearance.teams[2] };
        FACupManager.Instance.DeleteFACup(cup);
        career.MarkDleteArchive();

        game.Restart();
        // The first restart moves the data, and the second must load it from its new place without
        // moving it again.
        game.Restart();
        var careers = RegionalLeagueManager.Instance.SimpleLeagueLoader.All[..2];
        careers.ForEach(static moved => moved.CheckInitialize());
        Assert.Equal((states.Item1, states.CurrentDate), (CareerState.Of(FACupManager.Instance.LastPlayedCup!), careers[0].CurrentDate));
        Assert.Equal(states.Item2, careers[0].Calendar().league.Rank.Select(static row => (row.teamId, row.score)));
        Assert.Equal(careers[1].Appearance.teams[2], careers[1].Today().UserTeamId);
        // Read again, because the restarts loaded new settings. Counts cannot be negative, so a
        // sum of 0 means that all three are empty.
        main = PlayerSetting.setting.Localdata;
        Assert.Equal(0, main.SimpleLeague.Count + main.RegionalLeague.Count + main.SigleCupDataBaseId.Count);
    }
}
