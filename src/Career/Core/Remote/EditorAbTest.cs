/*
 * Fills the tunable values from the shipped JSON file, with no network request. Init puts the
 * defaults in first and the file's entries after them, then runs the two parse steps, and raises
 * IsReady only when all of that is done.
 */
using System.Text.Json;

namespace HV;

/// <summary>Takes the values from the file that the game ships, and defaults for the rest.</summary>
public sealed class EditorAbTest : IABTestImpl
{
    private const string Shipped = "Assets/GameData/remote.json";

    public void Init()
    {
        ABTest.UsingDefaults();
        foreach (var (key, value) in Read()) ABTest.SetRemoteValue(key, value);
        ABTest.ParseOnNewValue();
        ABTest.ParseAdUnitParam();
        ABTest.IsReady = true;
    }

    internal static Dictionary<string, string> Read()
    {
        // A missing file, malformed JSON or a JSON null gives an empty result, so Init goes on
        // with defaults alone. One value that isn't text, such as 5 instead of "5", discards the
        // whole file.
        if (!Assets.Exists(Shipped)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(Assets.Load<string>(Shipped)!) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error($"{Shipped} can't be read: {e.Message}");
            return [];
        }
    }
}
