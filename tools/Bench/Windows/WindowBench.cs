using Common;
using HV;
using Platform.Desktop;

namespace Bench.Windows;

/// <summary>Starts the whole game off the screen, opens one window over the main menu and saves its picture.</summary>
internal sealed class WindowBench : IBenchmark
{
    private const string Folder = "UI/Windows/", Menu = "MainView";

    public string Name => "window";

    public void Run(string[] args)
    {
        var options = WindowOptions.Parse(args);
        using var host = DesktopTest.Pictures(options.Width, options.Height);
        Device.Language = options.Language.ToString().ToLowerInvariant().Replace('_', '-');
        GameStart.Begin();
        host.Until(static () => ViewManager.Instance.Initialized && Halvorine.GameReady);
        host.Run(20);
        if (options.Window != Menu) Open(options.Window);
        host.Run(options.Frames);
        foreach (var step in options.Steps)
        {
            if (int.TryParse(step, out var key)) host.Key(key);
            else if (step.StartsWith('@')) host.Hover(step[1..]);
            else host.Click(step);
            host.Run(options.Frames);
        }
        host.Shot(options.File);
        // a missing picture is named in the log already
        while (host.Errors.Count > 0) host.Expect(host.Errors[0]);
        Console.WriteLine($"{options.File}: {options.Window}, {options.Width} x {options.Height}, {options.Language}");
        // a missing picture is named in the log and spoils no other
        while (host.Errors.Count > 0) host.Expect(host.Errors[0]);
    }

    private static void Open(string name)
    {
        var sample = FindSample(name);
        var id = name.Contains('/') ? name : Folder + name;
        var window = ViewManager.Instance.OpenWindow(id, parameter: sample?.Prepare()) ?? throw new ArgumentException($"{id} can't be opened.");
        sample?.Opened(window);
    }

    private static IWindowSample? FindSample(string window) =>
        typeof(IWindowSample).Assembly.GetTypes()
            .Where(static type => type.IsClass && type.IsAssignableTo(typeof(IWindowSample)))
            .Select(static type => (IWindowSample)Activator.CreateInstance(type)!)
            .FirstOrDefault(sample => sample.Window == Path.GetFileName(window));
}
