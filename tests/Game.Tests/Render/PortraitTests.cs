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

    private void Wait(int portraits) => game.Host.Until(() => made.Count >= portraits);

    [Fact]
    public void Nobody_is_drawn_twice_and_a_texture_holds_32()
    {
        Ask(players.Take(33));
        Ask(players.Take(1));
        Wait(34);
        Assert.Equal(33, made.Select(static m => (m.Texture, m.Cell)).Distinct().Count());
        Assert.Equal([32, 1], made.DistinctBy(static m => m.Player).GroupBy(static m => m.Texture).Select(static g => g.Count()));
        Ask(players.Take(1));
        Assert.Equal(made[0], made[^1]);
    }

    [Theory]
    [InlineData(300, 300, 0, 0, 1, 1)]
    [InlineData(400, 200, .25, 0, .5, 1)]
    [InlineData(200, 400, 0, .5, 1, .5)]
    public void A_photo_of_any_shape_is_cut_to_a_square_that_keeps_the_head(float width, float height, float x, float y, float shareX, float shareY) =>
        Assert.Equal(new RectF(x, y, shareX, shareY), EditablePlayerIcon.SquareOf(width, height));

    [Fact]
    public void Another_look_under_the_same_id_gets_another_portrait()
    {
        Ask(players.Take(1));
        Wait(1);
        players[0].Apperance.hairColor++;
        Ask(players.Take(1));
        Wait(2);
        players[0].Apperance.hairColor--;
        Assert.NotEqual(made[0].Cell, made[1].Cell);
    }

    [Fact]
    public void A_player_who_cannot_be_dressed_takes_no_cell_and_spoils_no_other()
    {
        Ask(players.Take(3));
        // his files were asked for already; a colour that no table has fails only when he is dressed
        var colour = players[1].Apperance.hairColor;
        players[1].Apperance.hairColor = -1;
        Wait(2);
        players[1].Apperance.hairColor = colour;
        game.Host.Expect($"player {players[1].id}");
        Assert.Equal([(players[0].id, 0), (players[2].id, .125f)], made.Select(static m => (m.Player, m.Cell.X)));
    }

    [Fact]
    public void A_receiver_that_fails_leaves_no_other_without_its_picture()
    {
        ProfilePicGenerater.Instance.GetProfilePic(players[0], static (_, _) => throw new InvalidOperationException("gone"));
        Ask(players.Take(3));
        Wait(3);
        game.Host.Expect("gone");
    }

    [Fact]
    public void Eight_trophies_share_a_texture_and_the_ninth_begins_another()
    {
        string[] names = [.. Assets.Search("Trophy/prefab/").Take(8).Select(static path => Path.GetFileNameWithoutExtension(path)), "unknown"];
        foreach (var (i, name) in names.Prepend(names[0]).Index())
            TrophyPicGenerater.Instance.GetProfilePic(name, (texture, cell) => made.Add((i, texture, cell)));
        Wait(10);
        Assert.Equal(made[0].Cell, made[1].Cell);
        Assert.Equal([8, 1], made.GroupBy(static m => m.Texture).Select(static g => g.DistinctBy(static m => m.Cell).Count()));
    }

    /// <summary>Who is drawn in the very frame that puts the scene away would have an empty picture for as long as the game runs.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_scene_is_loaded_again_after_a_match_has_put_it_away(int framesLater)
    {
        var drawnIn = new List<Scene?>();
        TrophyPicGenerater.Instance.GetProfilePic("unknown", static (_, _) => { });
        game.Host.Run(10);
        foreach (var name in (string[])["GenProfilePic", "GenTrophyPic"]) Scenes.Unload(Studio(name)!);
        game.Host.Run(framesLater);
        ProfilePicGenerater.Instance.GetProfilePic(players[0], (_, _) => drawnIn.Add(Studio("GenProfilePic")));
        TrophyPicGenerater.Instance.GetProfilePic("another", (_, _) => drawnIn.Add(Studio("GenTrophyPic")));
        game.Host.Until(() => drawnIn.Count == 2);
        Assert.DoesNotContain(null, drawnIn);

        static Scene? Studio(string name) => Scenes.Loaded.SingleOrDefault(scene => scene.Name == name);
    }
}
