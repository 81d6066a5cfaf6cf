using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>The file of one career over many seasons.</summary>
public sealed class SeasonDataLocalArchives(string fileName, ArchiveType type) : CompetitionLocalArchives(fileName, type)
{
    public SeasonData Data { get; internal set; } = new();
    public override IMessage Setting => Data;

    public override void Init()
    {
        Data.Playerdatabase = new ClubPlayerDatabase();
        Data.Teamdatabase = new ClubTeamDatabase();
    }

    public LeagueData GetLeagueDataByName(string name)
    {
        if (!Data.LeagueDatabases.TryGetValue(name, out var league)) Data.LeagueDatabases[name] = league = new LeagueData();
        return league;
    }

    public LeagueData? GetLeagueDataById(int id) => Data.LeagueDatabases.Values.FirstOrDefault(league => league.Lid == id);
    public WorldCupData? GetCupDataById(int id) => Data.CupDatabases.GetValueOrDefault(id);

    /// <summary>A cup already stored under the id stays.</summary>
    public void AddCupData(int id, WorldCupData cup) => Data.CupDatabases.TryAdd(id, cup);

    /// <summary>In a master league players age with its seasons, elsewhere with the calendar.</summary>
    protected override PlayerManager MakePlayerManager() =>
        new(Data.Playerdatabase, this, archiveType == ArchiveType.ML ? () => Data.CurrentYear : null);

    protected override TeamDataManager MakeTeamDataManager(PlayerManager players) => new(players, Data.Teamdatabase, this);
}
