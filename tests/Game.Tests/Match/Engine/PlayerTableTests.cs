/*
 * Checks how the player table copes with bad input and how it writes a formation as XML.
 */
namespace Game.Tests.Match.Engine;

public sealed class PlayerTableTests
{
    [Fact]
    public void A_bad_age_spoils_only_itself_and_a_short_row_ends_the_load()
    {
        using var host = TestHost.Headless();
        Assets.Provide("Assets/GameData/excels/players.csv", static _ => "head\n1,2,3,Ann,Lee,CF,old,.7,1,bob,red,1.7,60,9,10\n2,2");
        var table = new HV.PlayerTable.MatchData();
        // The age "old" is logged and becomes 0, and the rest of Ann's row is kept. The next row
        // has two fields and throws, yet Ann stays in the table.
        Assert.Throws<ArgumentOutOfRangeException>(table.Load);
        var ann = Assert.Single(table.Players);
        Assert.Equal((0, 1.7f, 10), (ann.Age, ann.Height, ann.NationalTeamFormationOrder));
        host.Expect("xxx:old");
    }

    [Fact]
    public void A_place_that_rounds_to_zero_has_no_sign()
    {
        // Rounded to two places, -.001 would print as -0.00; the sign must go, while -0.50 keeps
        // its own.
        var formation = new Formation { Entrys = { new FormationEntry { Position = new Vector2(-.5f, -.001f) } } };
        Assert.Contains("<position>-0.50,0.00</position>", HV.PlayerTable.MatchData.ConstructFormationXml(formation));
    }
}
