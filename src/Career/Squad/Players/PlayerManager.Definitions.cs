using Srv;

namespace HV;

public partial class PlayerManager
{
    private static Dictionary<int, Player> byId = [];
    private static Dictionary<UIPosition, List<Player>> playerTemplate = [];

    /// <summary>All players of the game, by rising id.</summary>
    public static List<Player> allProto { get; private set; } = [];

    /// <summary>Players that the file leaves open need the main save to be loaded.</summary>
    public static void Initialize()
    {
        allProto = [.. Player.LoadFromFile().OrderBy(static p => p.id)];
        byId = allProto.ToDictionary(static p => p.id);
        playerTemplate = allProto.Where(static p => !IsPlaceholder(p) && !p.IsFemale)
            .GroupBy(static p => p.position[0])
            .ToDictionary(static line => line.Key, static line => line.ToList());
        if (PlayerSetting.setting.Localdata == null) return;
        NumberNations();
        FitOldArchives();
        FillPlaceholder();
    }

    public static Player? getTemplateById(int id) => byId.GetValueOrDefault(id);

    /// <summary>The complete male players of a main position.</summary>
    public static List<Player> getTemplateByRole(UIPosition position) => playerTemplate.GetValueOrDefault(position) ?? [];

    /// <summary>Completes players that have only an id, a position and a rating, always in the same way.</summary>
    public static void FillPlaceholder()
    {
        var known = PlayerSetting.setting.Localdata.NewPlayerProtoAchives;
        foreach (var player in allProto.Where(IsPlaceholder))
        {
            var stored = known.GetValueOrDefault(player.id) ?? new PlayerProtoReducedData { Name = player.name.OrgValue };
            Player.LoadProtoFromArchives(player, stored);
            known[player.id] = stored;
            PlayerSetting.MarkLocalDirtyFlag();
        }
    }

    /// <summary>Saves keep a nation as its place in a shared list. Made in one order, that list is the same again after a loss.</summary>
    private static void NumberNations()
    {
        var shared = LocalArchivesManager.StaticArchive;
        if (shared.data.NationStringMap.Count > 0) return;
        foreach (var nation in Player.LoadNations()) shared.GetNationStringID(nation);
    }

    /// <summary>Older saves held completed players whole. Their abilities serve for this run; then name and template last.</summary>
    private static void FitOldArchives()
    {
        var save = PlayerSetting.setting.Localdata;
        if (save.PlayerProtoAchives.Count == 0) return;
        foreach (var (id, old) in save.PlayerProtoAchives)
        {
            if (getTemplateById(id) is not { } player) continue;
            Player.LoadProtoFromArchives(player, old);
            Player.LoadProtoFromArchives(player, save.NewPlayerProtoAchives[id] = new PlayerProtoReducedData { Name = old.Name });
        }
        save.PlayerProtoAchives.Clear();
        PlayerSetting.MarkLocalDirtyFlag();
    }

    private static bool IsPlaceholder(Player player) => player.balance < 1 || string.IsNullOrEmpty(player.name.OrgValue);
}
