namespace HV;

/// <summary>The definition of a team: a club, a national team or one of the system's pools of players.</summary>
public partial class TeamsProto
{
    /// <summary>Ends the keys of women's teams and of their nations.</summary>
    private const string WomenMark = "_W";

    private const int Starters = 11;

    public int id { get; private set; }
    public EditableName TeamName { get; private set; } = null!;
    public EditableName TeamNameAbbr { get; private set; } = null!;
    public EditableSpirit flag { get; private set; } = null!;
    public JerseyInfo jerseyInfo { get; private set; } = null!;

    /// <summary>The eleven of each formation by role; the first is the usual one.</summary>
    public List<List<LineUpSlot>> formation { get; private set; } = [];

    /// <summary>The ids of the squad.</summary>
    public List<int> OriginalPlayers { get; private set; } = [];

    public bool IsFemale => OriginalPlayers is [var first, ..] && Player.IsFemaleId(first);

    public string Nation { get; private set; } = "";
    public string City { get; private set; } = "";

    /// <summary>The continent.</summary>
    public string classification { get; private set; } = "";

    /// <summary>A zone of the continent.</summary>
    public string classification2 { get; private set; } = "";

    public string RealNameAbbr { get; private set; } = "";
    public virtual string RealName { get; protected set; } = "";
    public virtual int Ability { get; protected set; }
    public virtual int PlayerCount => OriginalPlayers.Count;

    /// <summary>Also a women's team comes from its country.</summary>
    internal bool IsFrom(string country) => Nation == country || Nation == country + WomenMark;

    public static List<TeamsProto> LoadFromFile() => [.. Util.ReadCsv("gamedata/Teams.csv", true).Select(Deserialization)];

    public static Sprite? GetNationIcon(string sprite) => ResourcesManager.Instance.GetSprite(Const.NationIcons, sprite);

    public static TeamsProto Deserialization(List<string> row)
    {
        var id = IntUS.Parse(row[0]);
        var key = row[1];
        // a women's team without a name of its own is called like the men's
        var borrows = key.EndsWith(WomenMark, StringComparison.Ordinal) && GameData.FindString(key) == null;
        var text = borrows ? key[..^WomenMark.Length] : key;
        var squad = ClubPlayerDataConfigs.GetConfigByTeam(id);
        return new TeamsProto
        {
            id = id,
            TeamName = new EditableName(ArchivesType.Team, id, GameData.GetString(text), key),
            flag = new EditableSpirit(ArchivesType.Team, id, Const.NationIcons, row[2]),
            TeamNameAbbr = new EditableName(ArchivesType.TeamNameAbbr, id, row[3], row[3]),
            Nation = row[4],
            City = row[5],
            classification = row[6],
            RealName = GameData.GetString(row[7]),
            RealNameAbbr = row[8],
            classification2 = row[9],
            Ability = IntUS.Parse(row[10]),
            formation = Formations(squad),
            OriginalPlayers = [.. squad.Select(player => player.playerId)],
            jerseyInfo = new JerseyInfo(id),
        };
    }

    /// <summary>Copies a definition; the editable parts are shared with it, so that an edit shows everywhere.</summary>
    protected void CopyForm(TeamsProto source)
    {
        id = source.id;
        TeamName = source.TeamName;
        TeamNameAbbr = source.TeamNameAbbr;
        flag = source.flag;
        jerseyInfo = source.jerseyInfo;
        formation = [.. source.formation.Select(eleven => eleven.ToList())];
        OriginalPlayers = [.. source.OriginalPlayers];
        Nation = source.Nation;
        City = source.City;
        classification = source.classification;
        classification2 = source.classification2;
        RealNameAbbr = source.RealNameAbbr;
    }

    private static List<List<LineUpSlot>> Formations(List<ClubPlayerDataConfigs> squad)
    {
        var formations = new List<List<LineUpSlot>>();
        foreach (var player in squad)
        {
            var roles = player.pos.Split(',');
            for (var i = 0; i < roles.Length; i++)
            {
                if (i == formations.Count) formations.Add([]);
                formations[i].Add(new LineUpSlot(player.playerId, Enum.Parse<UIRole>(roles[i])));
            }
        }
        return [.. formations.Select(all => all.OrderBy(slot => slot.Role).Take(Starters).ToList())];
    }
}
