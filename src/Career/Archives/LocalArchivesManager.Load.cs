using Google.Protobuf;
using Srv;

namespace HV;

public static partial class LocalArchivesManager
{
    public static void LoadFromFile()
    {
        LoadCareers(ArchiveType.ML, MLArchives);
        LoadCareers(ArchiveType.Club, ClubArchives);
        LoadFolder<WorldCupData>(ArchiveType.National, (name, record) => NationalArchives[name] = new NationalLocalArchives(name) { data = record });
        LoadFolder<FriendlyData>(ArchiveType.Friendly, static (_, record) =>
        {
            FriendlyArchives.Data = record;
            return FriendlyArchives;
        });
        LoadFolder<StaticArchive>(ArchiveType.Static, static (_, record) =>
        {
            StaticArchive.data = record;
            return StaticArchive;
        });
        LoadCareers(ArchiveType.SimpleClub, SimpleClubArchives);
    }

    private static void LoadCareers(ArchiveType type, Dictionary<string, SeasonDataLocalArchives> careers) =>
        LoadFolder<SeasonData>(type, (name, record) => careers[name] = new SeasonDataLocalArchives(name, type) { Data = record });

    private static void LoadFolder<T>(ArchiveType type, Func<string, T, LocalArchives> take) where T : class, IMessage<T>, new()
    {
        var folder = LocalArchives.basePath + type;
        var external = $"{Device.DataFolder}/Archives/{type}";
        Directory.CreateDirectory(folder);
        var from = Directory.EnumerateFiles(folder).Any() || !Directory.Exists(external) ? folder : external;
        foreach (var name in Names(from))
        {
            var file = Path.Combine(from, name);
            if (SavedRecord.Load<T>(out var rescued, file + ".dat", file + ".bk") is not { } record) continue;
            var archive = take(name, record);
            if (rescued) archive.MarkDirty();
        }
    }

    /// <summary>Only career files and backups without one; a stray file is nobody's career.</summary>
    private static IEnumerable<string> Names(string folder) =>
        Directory.EnumerateFiles(folder)
            .Where(f => Path.GetExtension(f) is ".dat" or ".bk")
            .Select(f => Path.GetFileNameWithoutExtension(f))
            .Distinct()
            .Order(StringComparer.Ordinal)
            .ToList();
}
