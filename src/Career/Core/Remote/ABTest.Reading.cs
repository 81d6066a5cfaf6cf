/*
 * Reads a stored value by its CONFIG_NAME and converts it to the type asked for. The typed readers
 * go through ReadFromPrefs and turn to the item's default when the stored text does not convert.
 */
using System.Text.Json;

namespace HV;

public static partial class ABTest
{
    public static string ReadFromPrefs(CONFIG_NAME name)
    {
        var item = abItems[(int)name];
        if (ABTestSave.HasKey(item.keyname)) return ABTestSave.GetString(item.keyname);
        Log.Error($"accessing {name} before being assigned!");
        return item.defaultvalues;
    }

    /// <summary>
    /// Only the exact text "true" counts; "True" and "1" are false.
    /// </summary>
    public static bool ReadBoolFromPrefs(CONFIG_NAME name) => ReadFromPrefs(name) == "true";

    public static int ReadIntFromPrefs(CONFIG_NAME name)
    {
        // The stored text is tried first, then the default; 1 is returned only when neither is an
        // int.
        if (IntUS.TryParse(ReadFromPrefs(name), out var value) || IntUS.TryParse(abItems[(int)name].defaultvalues, out value)) return value;
        Log.Error($"config {name} is *NOT* int with access from ReadIntFromPrefs!");
        return 1;
    }

    public static float ReadFloatFromPrefs(CONFIG_NAME name)
    {
        if (FloatUS.TryParse(ReadFromPrefs(name), out var value) || FloatUS.TryParse(abItems[(int)name].defaultvalues, out value)) return value;
        Log.Error($"config {name} is no number!");
        return 1;
    }

    /// <summary>The value as JSON; the default's when the value does not fit.</summary>
    public static T SerializeStringValueFromPrefs<T>(CONFIG_NAME name) where T : class, new()
    {
        try
        {
            if (JsonSerializer.Deserialize<T>(ReadFromPrefs(name)) is { } value) return value;
        }
        catch (JsonException)
        {
            // the default below answers
        }
        // Also reached when the text is the JSON word null. This parse is outside the try, so a
        // default that is not valid JSON throws.
        return JsonSerializer.Deserialize<T>(abItems[(int)name].defaultvalues) ?? new T();
    }
}
