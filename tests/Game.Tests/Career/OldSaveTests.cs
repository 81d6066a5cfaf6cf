/*
 * Checks that career slots are reused properly and that made players stored by an older career are
 * carried over. SavedGame loads the tables and gives each test a save folder of its own.
 */
using Srv;

namespace Game.Tests.Career;

public sealed class OldSaveTests : IDisposable
{
    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_free_slot_is_handed_out_once()
    {
        Assert.Equal([0, 1], [PlayerDatabase.CreateArchive(out _), PlayerDatabase.CreateArchive(out var second)]);
        second.FakePlayerCounter = 5;
        // Slot 1 is given back twice, and -1 and 2 were never handed out. Only 1 and 0 may come
        // back, in that order, before the new slot 2.
        foreach (var slot in new[] { 1, 1, 0, -1, 2 }) PlayerDatabase.MarkReclaimed(slot);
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
        // The counter goes one past the moved player, 300_007, so a new one cannot take its id.
        Assert.Equal(8, stored.FakePlayerCounter);
    }
}
