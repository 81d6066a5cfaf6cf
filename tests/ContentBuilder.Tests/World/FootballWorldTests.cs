/*
 * Checks the generated football world: stable ids, playable squads, and looks, short names and
 * kits that can be told apart. The tests read one shared world, pick teams by their range of ids
 * and compare shirts through Contrast. Wardrobe.For supplies a team's kits, each with an outfield
 * and a goalkeeper part.
 */
using ContentBuilder.World;
using ContentBuilder.World.Competitions;
using ContentBuilder.World.Kits;
using HV;

namespace ContentBuilder.Tests.World;

public sealed class FootballWorldTests
{
    /// <summary>
    /// The tests share this instance, so they must only read from it.
    /// </summary>
    private static readonly FootballWorld World = FootballWorld.Instance;

    /// <summary>Saves hold these numbers: a changed order of the source tables would give old careers other clubs.</summary>
    [Theory]
    [InlineData("England", 20101, 10001, 2)]
    [InlineData("Spain", 20201, 10002, 5)]
    [InlineData("Germany", 20301, 10003, 8)]
    [InlineData("Italy", 20401, 10004, 11)]
    [InlineData("Brazil", 20501, 10026, 14)]
    [InlineData("Argentina", 20601, 10027, 17)]
    [InlineData("Japan", 20701, 10054, 20)]
    [InlineData("South_Korea", 20801, 10055, 23)]
    public void Ids_stay_what_they_are(string nation, int firstClub, int nationalTeam, int topLeague)
    {
        // First takes the earliest league of the nation in League.All, so the order of that list
        // is under test too.
        var league = League.All.First(l => l.Nation.Name == nation);
        Assert.Equal((firstClub, nationalTeam, topLeague), (league.Clubs[0].Id, Nation.Named(nation).MenId, league.Id));
    }

    [Fact]
    public void Every_club_can_play_a_season()
    {
        // Club ids lie above 20000 and those of national teams between 10000 and 20000.
        foreach (var club in World.Teams.Where(t => t.Id > 20000))
        {
            var players = club.Squad.Select(p => p.Player).ToArray();
            Assert.Equal(22, players.Length);
            Assert.Equal(3, players.Count(p => p.Position == UIPosition.GK));
            Assert.All(players, p => Assert.InRange(p.Age, 17, 39));
            Assert.All(players, p => Assert.InRange(p.Rating, 45, 90));
            Assert.Equal(players.Length, players.Select(p => p.Name).Distinct().Count());
            Assert.InRange(players.Average(p => p.Age), 21, 30);
        }
    }

    /// <summary>
    /// MaxBy returns the first of several equally rated players, so in a tie only that one must
    /// have a place in the eleven.
    /// </summary>
    [Fact]
    public void No_country_leaves_its_best_man_on_the_bench() =>
        Assert.All(World.Teams.Where(t => t.Id is > 10000 and < 20000), t => Assert.NotEqual(UIRole.SUB, t.Squad.MaxBy(p => p.Player.Rating)!.Role));

    /// <summary>Most of a squad come from one country and would look alike with its commonest skin and hair.</summary>
    [Fact]
    public void Team_mates_differ_in_skin_and_hair() => Assert.All(World.Playing.Select(t => t.Squad.Select(p => p.Player.Look).ToArray()), mates =>
    {
        Assert.InRange(mates.Select(look => look.Skin).Distinct().Count(), 3, 15);
        // Whole-number division sets the limit: a squad of 22 needs at least 44 / 3 = 14 different
        // combinations.
        Assert.InRange(mates.Select(look => (look.Skin, look.Hair, look.HairColour)).Distinct().Count(), mates.Length * 2 / 3, mates.Length);
    });

    /// <summary>The scoreboard tells clubs apart by them.</summary>
    [Fact]
    public void Clubs_that_can_meet_have_different_short_names() =>
        Assert.All(World.Playing.Where(t => t.Id > 20000).GroupBy(t => (t.Continent, t.Short)), same => Assert.Single(same));

    /// <summary>Whoever meets, one pair of their shirts looks clearly different.</summary>
    [Fact]
    public void Any_two_teams_can_be_told_apart()
    {
        var shirts = World.Playing.Select(t => Wardrobe.For(t).Select(k => k.Outfield.Shirt1).ToArray()).ToArray();
        // b stays below a, so each pair of teams is compared once and no team with itself. One
        // shirt of each side that contrast by 22 are enough; their other kits may clash.
        for (var a = 0; a < shirts.Length; a++)
            for (var b = 0; b < a; b++)
                Assert.Contains(shirts[a], x => shirts[b].Any(y => x.Contrast(y) >= 22));
    }

    /// <summary>
    /// The first two kits are compared, so Wardrobe.For must give every playing team at least two.
    /// </summary>
    [Fact]
    public void A_second_kit_has_another_main_colour() =>
        Assert.All(World.Playing.Select(Wardrobe.For), kits => Assert.InRange(kits[0].Outfield.Shirt1.Contrast(kits[1].Outfield.Shirt1), 22, 100));

    /// <summary>Shirt or shorts differ from the grass, and a goalkeeper from both kits of his own team.</summary>
    [Fact]
    public void Everybody_is_seen_on_the_grass()
    {
        var grass = new Rgb(66, 126, 46);
        foreach (var kits in World.Playing.Select(Wardrobe.For))
        {
            // The larger contrast counts: green shirts pass if the shorts stand out by 20.
            Assert.All(kits, k => Assert.InRange(MathF.Max(k.Outfield.Shirt1.Contrast(grass), k.Outfield.Shorts1.Contrast(grass)), 20, 100));
            // The inner loop includes the kit itself, so a goalkeeper must differ from the
            // outfield shirt of his own kit and from those of the team's other kits.
            Assert.All(kits, k => Assert.All(kits, other => Assert.InRange(k.Goalkeeper.Shirt1.Contrast(other.Outfield.Shirt1), 16, 100)));
        }
    }

    [Fact]
    public void No_keeper_is_dressed_like_the_forwards_of_any_team()
    {
        var kits = World.Playing.SelectMany(Wardrobe.For).ToArray();
        // Distinct saves repeated comparisons, as teams may share a keeper's colour. The limit of
        // 9 across all teams is lower than the 16 asked for within one team.
        foreach (var keeper in kits.Select(k => k.Goalkeeper.Shirt1).Distinct())
            Assert.All(kits, k => Assert.InRange(k.Outfield.Shirt1.Contrast(keeper), 9, 100));
    }
}
