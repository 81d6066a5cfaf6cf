using Srv;

namespace HV;

public partial class PlayerManager
{
    /// <summary>Makes a new player in the likeness of another. The caller gives him to a club.</summary>
    public ClubPlayer CreateFakePlayer(ClubPlayer template, int targetRating, int age)
    {
        var id = MinFakePlayerId + archives.FakePlayerCounter++;
        var prototype = PrototypeOf(template);
        var name = RegionalPlayerData.RandomNameByNation(template.nationality, new Rng(template.id));
        var definition = MakeFake(new FakePlayer { Id = id, Proto = prototype.id, TargetRating = targetRating, Name = name });

        var record = new ClubPlayerData { Id = id, DetailData = new PlayerDetailData { Template = prototype.id } };
        definition.FillDetailDataArchive(record.DetailData);
        record.DetailData.YOB = GetCurrentYear() - age;
        var player = new ClubPlayer(definition, record, this);
        ClubPlayerDataConfigs.GetConfigByClubPlayer(template, out var number);
        player.CoatNum = IntUS.Parse(number);
        return TeamPlayers[id] = player;
    }

    /// <summary>The definition of a player made in this save: his looks are his template's, the rest is stored.</summary>
    public Player? GetFakePlayerProto(int id)
    {
        if (archives.Database.GetValueOrDefault(id)?.DetailData is not { } detail) return null;
        if (getTemplateById(detail.Template) == null) ReplaceTemplate(id, detail);
        var player = Player.GetTempPlayerByTemplate(detail.Template, id);
        player?.LoadDetailDataArchive(detail);
        return player;
    }

    /// <summary>A newer player file may lack his template. He then looks like another one of his main position.</summary>
    private void ReplaceTemplate(int id, PlayerDetailData detail)
    {
        var alike = getTemplateByRole((UIPosition)detail.Positon.FirstOrDefault());
        if (alike.Count == 0) return;
        detail.Template = new Rng(id).Pick(alike).id;
        MarkArchiveDirty();
    }

    /// <summary>A made player is no template himself.</summary>
    internal static Player PrototypeOf(ClubPlayer template)
    {
        var id = template.id < MinFakePlayerId ? template.id : template.Record.DetailData.Template;
        return getTemplateById(id) ?? throw new InvalidOperationException($"Player {template.id} has no template.");
    }

    private static Player MakeFake(FakePlayer record)
    {
        var player = new Player();
        Player.LoadFakePlayerFromArchives(player, record);
        return player;
    }

    /// <summary>Older saves kept made players in a list of their own.</summary>
    private void ConvertOldFakePlayers()
    {
        if (archives.FakePlayerProtos.Count == 0) return;
        foreach (var (id, old) in archives.FakePlayerProtos)
        {
            if (getTemplateById(old.Proto) == null) continue;
            var record = archives.Database.GetValueOrDefault(id) ?? (archives.Database[id] = new ClubPlayerData { Id = id });
            record.DetailData = new PlayerDetailData { Template = old.Proto };
            MakeFake(old).FillDetailDataArchive(record.DetailData);
        }
        archives.FakePlayerCounter = archives.FakePlayerProtos.Keys.Max() - MinFakePlayerId + 1;
        archives.FakePlayerProtos.Clear();
        MarkArchiveDirty();
    }
}
