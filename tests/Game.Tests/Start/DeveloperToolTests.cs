namespace Game.Tests.Start;

public sealed class DeveloperToolTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();

    public void Dispose() => host.Dispose();

    [Fact]
    public void An_old_kit_table_gets_three_logo_columns_once()
    {
        var file = Path.Combine(Device.DataFolder, "10001.csv");
        var hair = Path.Combine(Device.DataFolder, "hairColorConfig.csv");
        File.WriteAllText(hair, "id,colour");
        File.WriteAllText(file, "Coat,Logo,Gloves\n\"red,blue\",star,white\n");
        for (var run = 0; run < 2; run++)
        {
            new SceneObject("tool").Add<DealExcel>().folder = Device.DataFolder;
            host.Run(2);
            Assert.Equal("Coat,ShortsLogo,ChestLogo,SockLogo,Gloves\r\n\"red,blue\",star,star,star,white\r\n", File.ReadAllText(file));
        }
        Assert.Equal("id,colour", File.ReadAllText(hair));
    }
}
