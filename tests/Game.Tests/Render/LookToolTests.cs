namespace Game.Tests.Render;

public sealed class LookToolTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_kit_tool_names_a_kit_that_lacks_a_texture_and_a_file_without_an_id_also_in_its_last_batch()
    {
        var tool = LookTools.Open<AvataTest>(host, AvataTest.Scene);
        host.Until(() => tool.Check != null);
        tool.Check!.Stop();
        var mend = LookTools.BreakKit(20102);
        string[] files = ["20101.csv", "20102.csv", "10001.csv", "odd.csv"];
        tool.Run(tool.DoAction([.. files.Select(static file => $"{AvataTest.KitFolder}/{file}")], [tool.Get<PlayerBoneHolder>()!]));
        mend();
        host.Expect("no_such_shirt");
        host.Expect("Invalid Avatar: \n20102.csv\nodd.csv\n");

        host.Type("kitId", "21101");
        host.Click("apply");
        Assert.Null(tool.texture.texture);
        host.Type("count", "3");
        host.Click("apply");
        Assert.NotNull(tool.texture.texture);
    }

    [Fact]
    public void The_editor_applies_each_choice_and_shows_it_as_the_files_write_it()
    {
        var tool = LookTools.Open<AvataTest1>(host, AvataTest1.Scene);
        host.Until(() => tool.IsReady);
        tool.Up.value = 26;
        tool.up2.green.value = .5f;
        tool.shoe.value = 5;
        tool.genderResult.value = 1;
        tool.hairInput.value = 2;
        tool.headData2.value = .259f;
        Assert.Equal("jersey_up_white27|255,255,255|0,127,0", tool.upResult.text);
        Assert.Equal("shoe_13", tool.shoeResult.text);
        Assert.Equal("0,25,0,0,0,0,0,0,0,0,0,0,0,0,0,0", tool.headDataResult.text);
        Assert.Equal("hair_Corisande", tool.player.Owner.Get<PlayerRender>()!.hairs!.Owner.Name);
        Assert.True(tool.player.Owner.Find("head_lod1_female")!.Active);

        var facing = tool.player.Forward;
        host.Drag("headData1", "headData9");
        Assert.Equal(facing, tool.player.Forward);
    }
}
