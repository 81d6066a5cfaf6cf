namespace Game.Tests.Render;

public sealed class PortraitTests : IDisposable
{
    private readonly StartedGame game = new();
    private readonly List<ClubPlayer> players;
    private readonly List<(int Player, Texture? Texture, RectF Cell)> made = [];

    public PortraitTests()
    {
        FriendlyMatchManager.Instance.CreateDefaultCup();
        var match = FriendlyMatchManager.Instance.GetNextMatch()!;
        players = [.. match.homeTeam.Players, .. match.awayTeam.Players];
    }

    public void Dispose() => game.Dispose();

    private void Ask(IEnumerable<ClubPlayer> of) =>
        ProfilePicGenerater.Instance.GetProfilePic(of, (texture, cell, player) => made.Add((player.id, texture, cell)));

    [Fact]
    public void Many_are_made_at_once_and_nobody_twice()
    {
        Ask(players.Take(30));
        Ask(players.Take(1));
        game.Host.Run(1);
        Assert.Equal(24, made.Count);
        game.Host.Run(1);
        Assert.Equal(31, made.Count);
        Assert.Equal(30, made.Select(static m => (m.Texture, m.Cell)).Distinct().Count());
        Assert.All(made, static m => Assert.NotNull(m.Texture));
        Ask(players.Take(1));
        Assert.Equal(made[0], made[^1]);
    }

    [Fact]
    public void The_33rd_begins_another_texture()
    {
        Ask(players.Take(33));
        game.Host.Run(5);
        Assert.Equal([32, 1], made.GroupBy(static m => m.Texture).Select(static g => g.Count()));
    }

    [Fact]
    public void The_scene_is_loaded_again_after_a_match()
    {
        Scenes.Unload(Scenes.Loaded.Single(static scene => scene.Name == "GenProfilePic"));
        game.Host.Run(3);
        Ask(players.Take(2));
        game.Host.Run(5);
        Assert.Equal(2, made.Count);
    }
}
