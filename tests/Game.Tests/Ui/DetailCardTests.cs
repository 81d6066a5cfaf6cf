using Support.Windows;

namespace Game.Tests.Ui;

public sealed class DetailCardTests
{
    /// <summary>The other card covers 100 to 200 on both axes.</summary>
    [Theory]
    [InlineData(200, 100, 400, 0, 0)]
    [InlineData(180, 110, 400, 20, 0)]
    [InlineData(110, 30, 400, 0, -30)]
    [InlineData(150, 150, 400, 0, 50)]
    [InlineData(150, 150, 280, 30, 0)]
    public void A_second_card_takes_the_shorter_way_off_the_first(float x, float y, float room, float dx, float dy) => Assert.Equal(
        new Vector2(dx, dy), PlayerDetailInfoViewer.Escape(new RectF(x, y, 100, 100), new RectF(100, 100, 100, 100), new RectF(0, 0, room, room)));

    [Fact]
    public void Two_cards_compare_players_and_a_click_puts_one_away()
    {
        using var game = new StartedGame();
        var window = WindowSamples.Named("Win_Formation").Open().Owner;
        var (first, second) = (LineUpHand.Window.detailInfo1, LineUpHand.Window.detailInfo2);
        game.Host.Run(20);
        var slots = window.GetAll<GUIFormationItem>().Where(static slot => slot.player != null).OrderBy(static slot => slot.UIRole).ToList();
        foreach (var slot in slots.Take(3)) PlayerDetailInfoViewer.ShowPlayerInfo(slot, slot.player!, isStarter: true, isMyTeam: true);
        game.Host.Run(2);

        Assert.Equal([slots[0], slots[2]], [first.proto, second.proto]);
        Assert.Equal(["POS", "SHO"], [first.attr2.Get<Label>()!.text, second.attr2.Get<Label>()!.text]);
        var apart = Vector3.Abs(first.Transform.Position - second.Transform.Position) / window.GetInParents<Canvas>()!.Scale;
        Assert.True(apart.X > 319 || apart.Y > 299, $"the cards cover each other: {apart}");
        game.Host.Click(first.Owner);
        Assert.Equal([false, true], [first.Owner.ActiveSelf, second.Owner.ActiveSelf]);
    }
}
