/*
 * Puts half-written JSON where Prefs keeps its file and checks that a write starts a new one while
 * the old text survives under another name.
 */
namespace Platform.Tests.Device;

public sealed class PrefsTests
{
    [Fact]
    public void A_damaged_file_is_kept_beside_the_new_one()
    {
        using var host = TestHost.Headless();
        var file = Path.Combine(Platform.Device.DataFolder, "prefs.json");
        File.WriteAllText(file, "{\"music\":0,");
        Prefs.SetInt("sound", 0);
        // The damaged text said 0, so 1 is the given default.
        Assert.Equal(1, Prefs.GetInt("music", 1));
        Assert.Equal("{\"music\":0,", File.ReadAllText(file + ".damaged1"));
        Assert.Equal("{\"sound\":0}", File.ReadAllText(file));
    }
}
