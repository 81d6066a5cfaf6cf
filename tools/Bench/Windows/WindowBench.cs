using Common;
using HV;
using Platform.Desktop;

namespace Bench.Windows;

/// <summary>Opens one window by its template, off the screen, and saves its picture.</summary>
internal sealed class WindowBench : IBenchmark
{
    private const string Folder = "UI/Windows/";

    public string Name => "window";

    public void Run(string[] args)
    {
        var options = WindowOptions.Parse(args);
        using var host = DesktopTest.Pictures(options.Width, options.Height);
        StartServices(options.Language);
        var sample = FindSample(options.Window);
        var id = options.Window.Contains('/') ? options.Window : Folder + options.Window;
        var window = ViewManager.Instance.OpenWindow(id, parameter: sample?.Prepare())
            ?? throw new ArgumentException($"{id} can't be opened.");
        sample?.Opened(window);
        host.Run(options.Frames);
        foreach (var widget in options.Clicks)
        {
            host.Click(widget);
            host.Run(options.Frames);
        }
        host.Shot(options.File);
        Console.WriteLine($"{options.File}: {id}, {options.Width} x {options.Height}, {options.Language}");
    }

    private static void StartServices(LanguageSetting.eLanguage language)
    {
        Template.Use(typeof(ViewManager).Assembly);
        StringLoader.Instance.Init();
        LanguageSetting.SetLanguage(language);
        GameData.LoadStrings();
        ViewManager.Instance.Init();
        MonoHelper.AddUpdateListener(static () => ViewManager.Instance.OnUpdate(Clock.Delta));
    }

    private static IWindowSample? FindSample(string window) =>
        typeof(IWindowSample).Assembly.GetTypes()
            .Where(static type => type.IsClass && type.IsAssignableTo(typeof(IWindowSample)))
            .Select(static type => (IWindowSample)Activator.CreateInstance(type)!)
            .FirstOrDefault(sample => sample.Window == Path.GetFileName(window));
}
