using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;

namespace Platform;

/// <summary>What the game asks of the machine and the user's system.</summary>
public static class Device
{
    /// <summary>The game's version, such as 1.0.0.</summary>
    public static string Version { get; set; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>The one folder that the game writes into.</summary>
    public static string DataFolder { get; set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Halvorine");

    public static int MemoryMb { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static int Cores => Environment.ProcessorCount;
    public static int ProcessorMhz { get; } = ProcessorSpeed.Read();
    public static string GpuName => Loop.Gpu.Info.Name;
    public static int ShaderLevel => 50;
    public static float RefreshHz => Loop.Host.RefreshHz;

    /// <summary>The folders with the game's content.</summary>
    public static IReadOnlyList<string> ContentFolders => ContentFiles.Roots;

    /// <summary>The user's system language and country as it sorts and writes dates; the process itself is invariant.</summary>
    public static CultureInfo Culture { get; set; } = CultureInfo.CurrentCulture;

    /// <summary>Writes dates and times; a system that names no country leaves them to the language of the game.</summary>
    public static CultureInfo DateCulture => Culture.Equals(CultureInfo.InvariantCulture) ? Fonts.Culture : Culture;

    /// <summary>Such as en or zh-TW.</summary>
    public static string Language { get; set; } = CultureInfo.CurrentUICulture.Name;

    /// <summary>Two letters, empty when unknown.</summary>
    public static string Region { get; set; } = RegionOf(CultureInfo.CurrentCulture);

    /// <summary>0 no network, 2 a local one.</summary>
    public static int Reachability => NetworkInterface.GetIsNetworkAvailable() ? 2 : 0;

    /// <summary>Takes the addresses in place of the user's browser.</summary>
    internal static Action<string>? ScriptedBrowser { get; set; }

    /// <summary>A desktop has nothing that shakes.</summary>
    public static void Vibrate(int milliseconds) { }

    /// <summary>Opens a web address in the user's browser.</summary>
    public static void OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warn($"\"{address}\" is no web address.");
            return;
        }
        if (ScriptedBrowser is { } browser)
        {
            browser(uri.AbsoluteUri);
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or PlatformNotSupportedException or FileNotFoundException)
        {
            Log.Warn($"No browser opened {uri}: {e.Message}");
        }
    }

    /// <summary>Numbers and comparisons then work alike everywhere; <see cref="Culture"/> keeps the user's own ways.</summary>
    internal static void MakeInvariant()
    {
        // read first, so that the properties above have taken their values
        if (Culture.Equals(CultureInfo.InvariantCulture) && CultureInfo.CurrentCulture.Equals(CultureInfo.InvariantCulture)) return;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
    }

    private static string RegionOf(CultureInfo culture)
    {
        var parts = culture.Name.Split('-');
        return parts.Length > 1 && parts[^1].Length == 2 ? parts[^1].ToUpperInvariant() : "";
    }
}
