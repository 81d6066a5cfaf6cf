using Srv;

namespace HV;

/// <summary>The players of one save.</summary>
public sealed partial class PlayerManager
{
    /// <summary>Players from here on were made inside a career.</summary>
    public const int MinFakePlayerId = 300_000;

    private readonly ClubPlayerDatabase archives;
    private readonly LocalArchives Storer;
    private readonly Func<int>? currnetYearGetter;

    /// <param name="currnetYearGetter">The year of a career; null where the calendar counts.</param>
    public PlayerManager(ClubPlayerDatabase archives, LocalArchives Storer, Func<int>? currnetYearGetter)
    {
        this.archives = archives;
        this.Storer = Storer;
        this.currnetYearGetter = currnetYearGetter;
        ConvertOldFakePlayers();
    }

    /// <summary>The players met so far, one object for each id.</summary>
    public Dictionary<int, ClubPlayer> TeamPlayers { get; } = [];

    /// <summary>Players change clubs and learn, so each is stored with all his abilities.</summary>
    public bool UseTransfer => archives.UseTransfer;

    /// <summary>Null for an unknown id. A player already met keeps his team, whatever team is given.</summary>
    public ClubPlayer? LoadPlayersById(int id, TeamsData team)
    {
        if (TeamPlayers.TryGetValue(id, out var known)) return known;
        var definition = id >= MinFakePlayerId ? GetFakePlayerProto(id) : getTemplateById(id);
        if (definition == null) return null;
        var player = new ClubPlayer(definition, archives.Database.GetValueOrDefault(id), team, this);
        if (UseTransfer && !archives.Database.ContainsKey(id)) Save(player.Record);
        return TeamPlayers[id] = player;
    }

    public ClubPlayer? GetClubPlayerById(int id) => TeamPlayers.GetValueOrDefault(id);

    public void Save(ClubPlayerData player)
    {
        archives.Database.TryAdd(player.Id, player);
        MarkArchiveDirty();
    }

    /// <summary>Drops a player who is in no team any more.</summary>
    internal void Forget(ClubPlayer player)
    {
        TeamPlayers.Remove(player.id);
        archives.Database.Remove(player.id);
        MarkArchiveDirty();
    }

    public void MarkArchiveDirty() => Storer.MarkDirty();

    public void Reset()
    {
        TeamPlayers.Clear();
        archives.Database.Clear();
        MarkArchiveDirty();
    }

    /// <summary>A career that has not begun will begin in the next year.</summary>
    public int GetCurrentYear() => currnetYearGetter?.Invoke() switch
    {
        null => Utils.ThisYear,
        0 => FirstSeason,
        { } year => year,
    };

    /// <summary>A save keeps its year when its career is deleted. The players of the next one are born so much later.</summary>
    internal int YearsAhead => Math.Max(GetCurrentYear() - FirstSeason, 0);

    private static int FirstSeason => Utils.ThisYear + 1;
}
