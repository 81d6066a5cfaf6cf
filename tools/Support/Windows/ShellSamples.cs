/*
 * Describes windows that need little or no set-up before they are shown as samples.
 * WindowSamples.All finds these classes by reflection and creates them without arguments, so a new
 * one needs no registration, only a parameterless constructor. Whatever a class leaves out falls
 * back to the default in IWindowSample.
 */
namespace Support.Windows;

internal sealed class SettingSample : IWindowSample
{
    public string Window => WindowID.Win_Setting;
    public string[] Tabs => ["display", "match", "controls"];
}

internal sealed class ControllerConfigSample : IWindowSample
{
    public string Window => "UI/Windows/Win_ControllerConfig";
    public string[] Tabs => ["attack", "defence"];
}

internal sealed class RatingSample : IWindowSample
{
    public string Window => WindowID.Win_Rating;
}

internal sealed class TeachingSample : IWindowSample
{
    public string Window => WindowID.Win_Teaching;
}

internal sealed class TipsSample : IWindowSample
{
    public string Window => WindowID.Win_Tips;
    public bool HasControls => false;

    public object? Prepare() => "ok";
}

internal sealed class FadeSample : IWindowSample
{
    public string Window => WindowID.Win_Fade;
    public bool HasControls => false;

    public object? Prepare() => 2f;
}

internal sealed class SplashSample : IWindowSample
{
    public string Window => WindowID.Win_Splash;
    public bool HasControls => false;
}
