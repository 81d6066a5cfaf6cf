using Google.Protobuf;
using Srv;

namespace HV;

/// <summary>Counters and names that all careers share.</summary>
public sealed class StaticLocalArchives(string name) : LocalArchives(name, ArchiveType.Static)
{
    private const string UsualNation = "United_States";
    private const int LastReserved = 100;

    public StaticArchive data { get; internal set; } = new();
    public override IMessage Setting => data;

    /// <summary>The number under which saves keep a nation; a new nation gets the next one.</summary>
    public int GetNationStringID(string nation)
    {
        var known = data.NationStringMap.IndexOf(nation);
        if (known >= 0) return known;
        data.NationStringMap.Add(nation);
        MarkDirty();
        return data.NationStringMap.Count - 1;
    }

    public string GetNationStringById(int id) => id >= 0 && id < data.NationStringMap.Count ? data.NationStringMap[id] : UsualNation;

    /// <summary>Ids up to these are in use.</summary>
    public void RaiseCounters(int cup, int league)
    {
        if (cup <= data.MaxCupGlobalId && league <= data.MaxLeagueGlobalId) return;
        data.MaxCupGlobalId = Math.Max(data.MaxCupGlobalId, cup);
        data.MaxLeagueGlobalId = Math.Max(data.MaxLeagueGlobalId, league);
        MarkDirty();
    }

    /// <summary>A new id for a cup.</summary>
    public int GetCurrentGlobalCupId()
    {
        MarkDirty();
        return data.MaxCupGlobalId = Math.Max(data.MaxCupGlobalId, LastReserved) + 1;
    }

    /// <summary>A new id for a league.</summary>
    public int GetCurrentGlobalLeagueId()
    {
        MarkDirty();
        return data.MaxLeagueGlobalId = Math.Max(data.MaxLeagueGlobalId, LastReserved) + 1;
    }
}
