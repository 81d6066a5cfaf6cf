/*
 * Checks how the processor clock is read on Linux, using made-up files in a temporary folder
 * instead of the system's own. Limits become one file for each core, and the summary stands in for
 * the processor list.
 */
namespace Platform.Tests.Device;

public sealed class ProcessorSpeedTests
{
    /// <summary>
    /// Limits are in kilohertz, so 4700000 gives 4700. Without them 2100.5 is cut to 2100, and with
    /// neither readable the answer is 3000.
    /// </summary>
    [Theory]
    [InlineData("2800000 4700000", "cpu MHz\t\t: 400.017\n", 4700)]
    [InlineData("", "cpu MHz\t\t: 400.017\ncpu MHz\t\t: 2100.5\n", 2100)]
    [InlineData("unknown", "BogoMIPS\t: 50.00\n", 3000)]
    public void The_highest_clock_counts_and_the_present_one_only_without_it(string limits, string summary, int megahertz)
    {
        var system = Directory.CreateTempSubdirectory("halvorine-");
        foreach (var (core, limit) in limits.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
            File.WriteAllText(Path.Combine(system.CreateSubdirectory($"cpu{core}/cpufreq").FullName, "cpuinfo_max_freq"), limit + "\n");
        var file = Path.Combine(system.FullName, "summary");
        File.WriteAllText(file, summary);
        var read = ProcessorSpeed.OfLinux(system.FullName, file);
        // Deleted before the comparison, so a wrong value leaves no folder behind.
        system.Delete(recursive: true);
        Assert.Equal(megahertz, read);
    }
}
