using Support.Windows;

namespace Bench.Windows;

/// <summary>Opens one window over the main menu and saves its picture. <see cref="WindowOptions"/></summary>
internal sealed class WindowBench : IBenchmark
{
    private const string Menu = "MainView";

    public string Name => "window";

    public void Run(string[] args)
    {
        var options = WindowOptions.Parse(args);
        using var host = options.StartGame();
        if (options.Window != Menu) WindowSamples.Named(options.Window).Open();
        host.Run(options.Frames);
        foreach (var step in options.Steps)
        {
            if (int.TryParse(step, out var key)) host.Key(key);
            else if (step.StartsWith('@')) host.Hover(step[1..]);
            else host.Click(step);
            host.Run(options.Frames);
        }
        host.Shot(options.File);
        Console.WriteLine($"{options.File}: {options.Window}, {options.Width} x {options.Height}, {options.Language}");
    }
}
