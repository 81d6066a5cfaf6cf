using Srv;

namespace HV;

/// <summary>The careers of one kind, each over its own file.</summary>
public sealed class RegionalLeagueLoader
{
    private List<Row> rows = [];
    private Func<Row, RegionalLeague> open = null!;

    /// <summary>In the order of their table.</summary>
    public List<RegionalLeague> All { get; private set; } = [];

    /// <summary>In the order in which they are shown.</summary>
    public List<RegionalLeague> AllLeagueWithOrder => [.. All.Zip(rows).OrderBy(static pair => pair.Second.Order).Select(static pair => pair.First)];

    /// <summary>The user has begun one of them.</summary>
    public bool HasValidArchive() => All.Exists(static career => career.UserTeamId >= 1);

    /// <param name="oldArchives">The careers of this kind that older saves kept in the main save.</param>
    /// <param name="newArchiveGeter">The file of a career by its name.</param>
    /// <param name="onUpdater">Gets each career with its name and record.</param>
    public void Load(
        string configPath, bool isMaster, IDictionary<string, SeasonData> oldArchives, Func<string, SeasonDataLocalArchives> newArchiveGeter,
        Action<string, RegionalLeague, SeasonData>? onUpdater, ConfigVariantID variantID, string FixturesConfigPath)
    {
        rows = DefinitionTable.Read(configPath, skipHeadline: false, row => new Row(row[0], Levels(row[1], variantID), IntUS.Parse(row[2])));
        open = row =>
        {
            var storer = newArchiveGeter(row.Name);
            OldCareers.MoveToFile(oldArchives, row.Name, storer);
            if (!row.CanHold(storer.Data))
            {
                storer.SetAside();
                storer = newArchiveGeter(row.Name);
            }
            if (storer.Data.Version == 0) Begin(storer, isMaster);
            var career = new RegionalLeague(row.Name, row.Levels, storer.Data, storer, isMaster, FixturesConfigPath) { ConfigVariant = variantID };
            // A faulty calendar must stop the start, not a season.
            foreach (var level in row.Levels) career.LoadRounds(level);
            onUpdater?.Invoke(row.Name, career, storer.Data);
            return career;
        };
        All = rows.ConvertAll(row => open(row));
    }

    /// <summary>The careers that the user can go on with.</summary>
    public List<RegionalLeague> Begun()
    {
        foreach (var career in All.FindAll(static career => career.UserTeamId >= 1)) CheckCanGoOn(career);
        return All.FindAll(static career => career.UserTeamId >= 1);
    }

    /// <summary>Builds a career. One that can't be built from its file gives its place to an empty one, and the user is told.</summary>
    public bool CheckCanGoOn(RegionalLeague career)
    {
        try
        {
            career.CheckInitialize();
            if (career.UserTeamId < 1 || career is { UserTeam: not null } && career.GetCurrentFixtureList() != null) return true;
        }
        catch (Exception e)
        {
            Log.Error($"The career {career.ID} can't be built", e);
        }
        career.storer.SetAside();
        var place = All.IndexOf(career);
        All[place] = open(rows[place]);
        RegionalLeagueManager.Instance.OnArchiveDelete(career);
        return false;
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

    private sealed record Row(string Name, List<LeagueProto> Levels, int Order)
    {
        /// <summary>A whole file may hold another career, another kind of save, or clubs that the tables lack.</summary>
        public bool CanHold(SeasonData record)
        {
            if (record is not { Playerdatabase: not null, Teamdatabase: not null }) return false;
            var names = Levels.ConvertAll(static level => level.name.OrgValue);
            if (record.UserTeamId >= 1 && (!IsKnown(record.UserTeamId) || (record.LastLeague.Length > 0 && !names.Contains(record.LastLeague)))) return false;
            return names.TrueForAll(name => record.LeagueDatabases.GetValueOrDefault(name)?.Teams.All(IsKnown) != false);
        }

        private static bool IsKnown(int team) => TeamDataManager.GetProto(team) != null;
    }
}
