using Google.Protobuf.Collections;

namespace HV;

/// <summary>The tunable values as the main save keeps them.</summary>
public sealed class ABTestSave : LocalDataBase
{
    private static MapField<string, string> Values => Data.ABTest;

    public static bool HasKey(string key) => Values.ContainsKey(key);
    public static string GetString(string key) => Values.TryGetValue(key, out var value) ? value : "";

    public static void SetString(string key, string value)
    {
        Values[key] = value;
        MarkDirty();
    }

    /// <summary>The value is taken over at the next start.</summary>
    public static void SetABForNextStart(string key, string value)
    {
        Data.ABTestNextStart[key] = value;
        MarkDirty();
    }

    public static void ClearNotSupportKey(IReadOnlySet<string> supported)
    {
        foreach (var key in Values.Keys.Where(k => !supported.Contains(k)).ToArray())
        {
            Values.Remove(key);
            MarkDirty();
        }
    }
}
