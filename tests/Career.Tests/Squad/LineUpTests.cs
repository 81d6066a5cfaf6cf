namespace Career.Tests.Squad;

public sealed class LineUpTests
{
    /// <summary>Where the players of a line stand, from the left side (1) to the right (-1).</summary>
    [Theory]
    [InlineData("LB LCB RCB RB", ".84 .28 -.28 -.84")]
    [InlineData("LB LCB CB RCB RB", ".9 .45 0 -.45 -.9")]
    [InlineData("LCB CB RCB", ".45 0 -.45")]
    [InlineData("LCB CB", ".45 -.45")]
    [InlineData("LS RS", ".45 -.45")]
    [InlineData("LS ST", ".45 -.45")]
    [InlineData("LS ST RS", ".45 0 -.45")]
    [InlineData("LW CAM RW", ".9 0 -.9")]
    [InlineData("LM RM", ".9 -.9")]
    [InlineData("ST", "0")]
    public void Players_spread_over_their_line(string line, string across)
    {
        List<UIRole> roles = [UIRole.GK, .. line.Split(' ').Select(Enum.Parse<UIRole>)];
        var places = roles.Skip(1).Select(role => FormationTool.ConvertUIRoleToAIRole(role, roles).Position);
        Assert.Equal(across.Split(' ').Select(FloatUS.Parse), places.Select(static place => MathF.Round(place.Y, 2)));
    }

    [Theory]
    [InlineData(UIRole.LCB, UIPosition.CB)]
    [InlineData(UIRole.LWB, UIPosition.RWB)]
    [InlineData(UIRole.LDM, UIPosition.DM)]
    [InlineData(UIRole.RS, UIPosition.LW)]
    [InlineData(UIRole.LW, UIPosition.CF)]
    [InlineData(UIRole.CM, UIPosition.CF)]
    public void An_engines_place_is_read_back_with_its_sides_exchanged(UIRole role, UIPosition read) =>
        Assert.Equal(read, FormationTool.ConvertAIRoleToUIPosition(FormationTool.ConvertUIRoleToAIRole(role, [role])));

    [Fact]
    public void The_match_engine_gets_one_tagged_block_a_player()
    {
        var formation = new Formation();
        foreach (var role in new[] { UIRole.GK, UIRole.CAM }) formation.Entrys.Add(FormationTool.ConvertUIRoleToAIRole(role, [role]));
        Assert.Equal(
            "<p1>\n<position>-1.00,0.00</position>\n<role>GK</role>\n</p1>\n<p2>\n<position>0.40,0.00</position>\n<role>CF</role>\n</p2>\n",
            formation.ToString().Replace("-0.00", "0.00"));
    }

    [Theory]
    [InlineData("GK LB LCB RCB RB LDM RDM LM RM LS RS", "4-4-2")]
    [InlineData("GK LB LCB CB RCB RB LM LCM CM RCM RM", "5-5-0")]
    [InlineData("GK LB LCB RCB RB LCM CM RCM LW ST RW", "4-3-3")]
    public void A_formation_is_named_by_its_lines(string roles, string name) =>
        Assert.Equal(name, FormationTool.GetFormationName(roles.Split(' ').Select(Enum.Parse<UIRole>)));

    [Theory]
    [InlineData(.5f, 0, "AM")]
    [InlineData(-.9f, .8f, "LB")]
    [InlineData(1.5f, -1, "CF")]
    [InlineData(-.97f, .01f, "GK")]
    [InlineData(-.9f, 0, "CB")]
    public void A_place_tells_the_role(float x, float y, string role)
    {
        var formation = new Formation();
        formation.Entrys.Add(new FormationEntry { Role = FormationEntry.NoRole, Position = new Vector2(x, y) });
        formation.Arrange(reorder: false, preset: true);
        Assert.Equal(role, formation.Entrys[0].Role.ToString());
    }
}
