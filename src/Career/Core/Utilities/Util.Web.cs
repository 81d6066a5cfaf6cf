using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Common;

public static partial class Util
{
    /// <summary>Hosts of the two services that know where the device is, and of the one that knows the time. Without a host nobody is asked.</summary>
    public static string[] GeoIpHosts { get; set; } = ["", ""];
    public static string TimeHost { get; set; } = "";

    private static readonly string[] GeoIpPaths = ["/geoip2", "/geoip"];

    /// <summary>Asks where the device is: country, city, latitude, longitude. Both services may answer.</summary>
    public static void TryGetCity(Action<string[]> OnGetResult)
    {
        for (var i = 0; i < GeoIpPaths.Length; i++)
            if (GeoIpHosts[i].Length > 0)
                Http.Get($"https://{GeoIpHosts[i]}{GeoIpPaths[i]}", answer => Client_DownloadStringCompleted_City(answer, OnGetResult));
    }

    /// <summary>Asks for the seconds since 1970; the device's clock answers for a service that makes no sense.</summary>
    public static void TryGetTime(Action<uint> OnGetResult)
    {
        if (TimeHost.Length > 0) Http.Get($"https://{TimeHost}/time", answer => Client_DownloadTimeCompleted(answer, OnGetResult));
    }

    /// <summary>Loads a picture from a web address that the user gave, and shrinks it to its room; always reports once.</summary>
    public static IEnumerator LoadImageFromUrl(string url, ImageLoaded OnCompleted, PictureRoom room)
    {
        HttpResult? answer = null;
        Http.Get(url, result => answer = result);
        while (answer == null) yield return null;
        if (!answer.Ok)
        {
            Log.Info("LoadImageFromUrl: " + answer.Error);
            OnCompleted(false, null, null);
            yield break;
        }
        var (read, picture) = (false, (TakenPicture?)null);
        Background.Run("reading a picture", () => TakenPicture.Of(answer.Bytes, room), taken => (read, picture) = (true, taken));
        while (!read) yield return null;
        if (picture != null) OnCompleted(true, picture.File, picture.Texture);
        else OnCompleted(false, null, new Texture2D(1, 1, new byte[4]));
    }

    internal static void Client_DownloadStringCompleted_City(HttpResult answer, Action<string[]> OnGetResult)
    {
        if (!answer.Ok) return;
        try
        {
            using var json = JsonDocument.Parse(answer.Bytes);
            string[] keys = ["country", "city", "latitude", "longitude"];
            if (json.RootElement.ValueKind != JsonValueKind.Object || !keys.All(key => json.RootElement.TryGetProperty(key, out _))) return;
            OnGetResult([.. keys.Select(key => json.RootElement.GetProperty(key).ToString())]);
        }
        catch (JsonException)
        {
            // an answer that is no record tells nothing
        }
    }

    internal static void Client_DownloadTimeCompleted(HttpResult answer, Action<uint> OnGetResult)
    {
        if (!answer.Ok) return;
        var text = Encoding.UTF8.GetString(answer.Bytes);
        var digits = text.Length >= 12 ? text.Substring(2, 10) : "";
        var known = uint.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var seconds);
        OnGetResult(known ? seconds : (uint)Utils.GetUtcTime());
    }

    internal static void Client_DownloadStringCompleted_AdUnit(HttpResult answer, Action<string> OnGetResult)
    {
        if (answer.Ok && answer.Bytes.Length > 0) OnGetResult(answer.Text);
    }
}
