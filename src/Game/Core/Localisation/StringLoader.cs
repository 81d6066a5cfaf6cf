namespace HV;

/// <summary>The game's texts in the user's language.</summary>
public sealed class StringLoader : Singleton<StringLoader>
{
    public static string GetDeviceCountry() => "";
    public string GetString(string id) => id;
}
