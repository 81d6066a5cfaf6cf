using Common;
using HV;
using Platform.Desktop;

namespace Bench.Windows;

/// <summary>The command line: ID [--size 1920x1080] [--lang EN] [--out ID.png] [--frames 60] [--do WIDGET/PATH, @WIDGET to hover or KEY NUMBER]...</summary>
internal sealed record WindowOptions(string Window, int Width, int Height, LanguageSetting.eLanguage Language, string File, int Frames, string[] Steps)
{
    public static WindowOptions Parse(string[] args)
    {
        if (args is not [var window, ..] || window.StartsWith('-')) throw new ArgumentException("Which window?");
        var options = new WindowOptions(window, 1920, 1080, LanguageSetting.eLanguage.EN, Path.GetFileName(window) + ".png", 60, []);
        for (var i = 1; i + 1 < args.Length; i += 2) options = options.With(args[i], args[i + 1]);
        return options;
    }

    /// <summary>Starts the whole game off the screen, up to the main menu.</summary>
    public DesktopTest StartGame()
    {
        var host = DesktopTest.Pictures(Width, Height);
        Device.Language = Language.ToString().ToLowerInvariant().Replace('_', '-');
        GameStart.Begin();
        host.Until(static () => ViewManager.Instance.Initialized && Halvorine.GameReady);
        host.Run(20);
        return host;
    }

    private WindowOptions With(string name, string value) => name switch
    {
        "--size" when value.Split('x') is [var width, var height] => this with { Width = int.Parse(width), Height = int.Parse(height) },
        "--lang" => this with { Language = Enum.Parse<LanguageSetting.eLanguage>(value, ignoreCase: true) },
        "--out" => this with { File = value },
        "--frames" => this with { Frames = int.Parse(value) },
        "--do" => this with { Steps = [.. Steps, value] },
        _ => throw new ArgumentException($"{name} {value} is not understood."),
    };
}
