using Srv;

namespace HV;

/// <summary>The careers of one kind, each over its own file.</summary>
public sealed class RegionalLeagueLoader
{
    /// <summary>In the order of their table.</summary>
    public List<RegionalLeague> All { get; private set; } = [];

    /// <summary>In the order in which they are shown.</summary>
    public List<RegionalLeague> AllLeagueWithOrder { get; private set; } = [];

    /// <summary>The user has begun one of them.</summary>
    public bool HasValidArchive() => All.Exists(static career => career.UserTeamId >= 1);

    /// <param name="oldArchives">The careers of this kind that older saves kept in the main save.</param>
    /// <param name="newArchiveGeter">The file of a career by its name.</param>
    /// <param name="onUpdater">Gets each career with its name and record.</param>
    public void Load(
        string configPath, bool isMaster, IDictionary<string, SeasonData> oldArchives, Func<string, SeasonDataLocalArchives> newArchiveGeter,
        Action<string, RegionalLeague, SeasonData>? onUpdater, ConfigVariantID variantID, string FixturesConfigPath)
    {
        var rows = DefinitionTable.Read(configPath, skipHeadline: false, row => (Name: row[0], Levels: Levels(row[1], variantID), Order: IntUS.Parse(row[2])));
        All = rows.ConvertAll(row =>
        {
            var storer = newArchiveGeter(row.Name);
            OldCareers.MoveToFile(oldArchives, row.Name, storer);
            if (storer.Data.Version == 0) Begin(storer, isMaster);
            var career = new RegionalLeague(row.Name, row.Levels, storer.Data, storer, isMaster, FixturesConfigPath) { ConfigVariant = variantID };
            // A faulty calendar must stop the start, not a season.
            foreach (var level in row.Levels) career.LoadRounds(level);
            onUpdater?.Invoke(row.Name, career, storer.Data);
            return career;
        });
        AllLeagueWithOrder = [.. All.Zip(rows).OrderBy(static pair => pair.Second.Order).Select(static pair => pair.First)];
    }

    private static List<LeagueProto> Levels(string names, ConfigVariantID variant) =>
        [.. names.Split(',').Select(name => LeagueManager.Instance.Definition(name, variant))];

    private static void Begin(SeasonDataLocalArchives storer, bool isMaster)
    {
        var record = storer.Data;
        record.Version = 1;
        record.CurrentDate = -1;
        record.UserTeamId = -1;
        record.Playerdatabase.UseTransfer = isMaster;
        PlayerDevelopmentPatch.MarkApplied(record);
        storer.MarkDirty();
    }
}
