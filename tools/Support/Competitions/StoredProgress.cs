using Srv;

namespace Support.Competitions;

/// <summary>All that a player has reached as it lies on the disk: titles, awards, completed matches, and every career with its table, coins and men.</summary>
public static class StoredProgress
{
    private const string Friendlies = "friendly.dat";

    public static List<string> Of(string dataFolder)
    {
        var folder = Path.Combine(dataFolder, "save");
        var save = Schema.Records.Read<AllSettings>(File.ReadAllBytes(Path.Combine(folder, "player2.dat")).AsSpan(PlayerSetting.HASH_BYTES)).Localdata;
        var completed = save.EasyInt.TryGetValue("match_completed_count", out var count) ? count : 0;
        var careers = Directory.GetFiles(Path.Combine(folder, "Archives"), "*.dat", SearchOption.AllDirectories)
            .Where(static file => Path.GetFileName(file) != Friendlies).Order(StringComparer.Ordinal);
        return [$"{completed} {save.CompetitionsHonor} {save.PlayerHonor}", .. careers.Select(Named)];
    }

    private static string Named(string file)
    {
        var kind = Path.GetFileName(Path.GetDirectoryName(file));
        return $"{kind}/{Path.GetFileNameWithoutExtension(file)} {Convert.ToHexString(File.ReadAllBytes(file)[..PlayerSetting.HASH_BYTES])}";
    }
}
