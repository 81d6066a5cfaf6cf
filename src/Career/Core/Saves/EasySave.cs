/*
 * Keeps named numbers and texts in two maps of the main save's local part. Setters only mark the
 * save as dirty; PlayerSetting writes it later on its tick. Getters return the caller's default
 * for a missing key and don't store it.
 */
namespace HV;

/// <summary>Named numbers and texts in the main save. Writing an equal value changes nothing.</summary>
public sealed class EasySave : LocalDataBase
{
    public static bool HasInt(string key) => Data.EasyInt.ContainsKey(key);
    public static int GetInt(string key, int @default = 0) => Data.EasyInt.TryGetValue(key, out var value) ? value : @default;
    public static string GetString(string key, string @default = "") => Data.EasyString.TryGetValue(key, out var value) ? value : @default;

    public static void SetInt(string key, int value)
    {
        // A missing key is stored even when the value is 0, so HasInt turns true afterwards.
        if (Data.EasyInt.TryGetValue(key, out var old) && old == value) return;
        MarkDirty();
        Data.EasyInt[key] = value;
    }

    public static void SetString(string key, string value)
    {
        if (Data.EasyString.TryGetValue(key, out var old) && old == value) return;
        MarkDirty();
        Data.EasyString[key] = value;
    }
}
