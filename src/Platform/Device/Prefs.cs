using System.Text.Json;

namespace Platform;

/// <summary>A few numbers that belong to the device, not to a save; written at once.</summary>
public static class Prefs
{
    private static Dictionary<string, int>? values;
    private static string loadedFrom = "";

    private static string File => Path.Combine(Device.DataFolder, "prefs.json");

    public static bool Has(string key) => Values.ContainsKey(key);
    public static int GetInt(string key, int @default = 0) => Values.GetValueOrDefault(key, @default);

    public static void SetInt(string key, int value)
    {
        if (Values.TryGetValue(key, out var old) && old == value) return;
        Values[key] = value;
        Write();
    }

    public static void Clear()
    {
        Values.Clear();
        Write();
    }

    private static Dictionary<string, int> Values
    {
        get
        {
            if (values != null && loadedFrom == File) return values;
            loadedFrom = File;
            return values = Read();
        }
    }

    private static Dictionary<string, int> Read()
    {
        try
        {
            if (System.IO.File.Exists(File))
                return JsonSerializer.Deserialize<Dictionary<string, int>>(System.IO.File.ReadAllText(File)) ?? [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warn($"{File} can't be read, so its defaults are used: {e.Message}");
            KeepAside();
        }
        return [];
    }

    /// <summary>The next change would overwrite what may still be worth mending by hand.</summary>
    private static void KeepAside()
    {
        var number = 1;
        while (System.IO.File.Exists($"{File}.damaged{number}")) number++;
        try
        {
            System.IO.File.Move(File, $"{File}.damaged{number}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{File} can't be moved aside: {e.Message}");
        }
    }

    private static void Write()
    {
        try
        {
            Directory.CreateDirectory(Device.DataFolder);
            System.IO.File.WriteAllText(File + ".tmp", JsonSerializer.Serialize(values));
            System.IO.File.Move(File + ".tmp", File, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{File} can't be written: {e.Message}");
        }
    }
}
