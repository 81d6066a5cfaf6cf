using Platform.Desktop;
using Support.Windows;

namespace Bench.Windows;

/// <summary>
/// Saves a picture of every window and every page of it, in one language. ID is All or the beginning of the windows' names, and --out a folder.
/// <see cref="WindowOptions"/>
/// </summary>
internal sealed class WindowsBench : IBenchmark
{
    private const string Menu = "MainView";

    public string Name => "windows";

    public void Run(string[] args)
    {
        var options = WindowOptions.Parse(args);
        using var host = options.StartGame();
        Directory.CreateDirectory(options.File);
        host.Shot(Path.Combine(options.File, Menu + ".png"));
        var all = options.Window == "All";
        foreach (var sample in WindowSamples.All().Where(sample => all || sample.Name.StartsWith(options.Window, StringComparison.Ordinal)))
            Show(host, sample, options);
    }

    private static void Show(DesktopTest host, IWindowSample sample, WindowOptions options)
    {
        var window = sample.Open();
        host.Run(options.Frames);
        host.Shot(Path.Combine(options.File, sample.Name + ".png"));
        foreach (var tab in sample.Tabs)
        {
            if (window.Owner.FindDeep(tab)?.Get<Toggle>() is not { } toggle) continue;
            toggle.isOn = true;
            host.Run(options.Frames);
            host.Shot(Path.Combine(options.File, $"{sample.Name}-{tab}.png"));
        }
        if (window.Alive()) sample.Close(window);
        host.Run(options.Frames);
    }
}
