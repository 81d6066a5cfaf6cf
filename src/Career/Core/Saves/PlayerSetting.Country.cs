namespace HV;

public sealed partial class PlayerSetting
{
    private static string nationality = "";
    private static string[]? cityInfo;

    /// <summary>The user's country as the team table names it.</summary>
    public static string Nationality => cityInfo is { Length: > 0 } ? cityInfo[0] : nationality;

    /// <summary>Empty while it isn't known.</summary>
    public static string City => cityInfo is [_, var city, ..] ? city : "";

    public static void LoadNationality()
    {
        nationality = StringLoader.GetDeviceCountry();
        var row = Util.ReadCsv("gamedata/countryCode.csv", true).Find(r => r.Count >= 2 && r[1] == nationality);
        if (row != null) nationality = row[0];
        Log.Info("nationality ==" + nationality);
    }

    /// <summary>Learns the user's city once, from the save or a lookup.</summary>
    public static void RequestCityInfo()
    {
        if (cityInfo is { Length: > 0 }) return;
        var known = EasySave.GetString("CityInfo");
        if (known.Length > 0) cityInfo = known.Split(',');
        else Util.TryGetCity(TakeCity);
    }

    private static void TakeCity(string[] answer)
    {
        if (answer.Length <= 3) return;
        cityInfo = answer;
        EasySave.SetString("CityInfo", string.Join(",", answer.Take(4)));
    }
}
