using Srv;

namespace HV;

public partial class Player
{
    /// <summary>No ability is made lower, or declines further.</summary>
    protected const int LowestAbility = 5;

    private const int TooShort = 150, TooLight = 40;

    /// <summary>Gives a player the shape of a template's abilities, moved up or down until he is as good as he is meant to be.</summary>
    public static void GeneratePlayer(Player player, Player template, string? name)
    {
        player.name.OrgValue = name ?? RegionalPlayerData.RandomNameByNation(template.nationality);
        player.age = template.age;
        player.YOB = template.YOB;
        if (player.height <= TooShort) player.height = template.height;
        if (player.weight <= TooLight) player.weight = template.weight;
        var shape = player.balance > 0 ? player : template;
        var change = player.targetRating - shape.MainRating;
        var attributes = shape.attributes;
        foreach (ref var value in attributes.Each()) value = Math.Max(value + change, LowestAbility);
        player.attributes = attributes;
        player.preferredFoot = shape.preferredFoot;
        player.weakfootability = Math.Max(shape.weakfootability, LowestAbility);
        player.influence = 0;
    }

    /// <summary>Makes a player in the likeness of the record's template, which must exist.</summary>
    public static void LoadFakePlayerFromArchives(Player player, FakePlayer record)
    {
        var template = PlayerManager.getTemplateById(record.Proto) ?? throw new InvalidOperationException($"Player {record.Id} has no template.");
        player.Resemble(template, record.Id, record.Name);
        player.targetRating = record.TargetRating;
        GeneratePlayer(player, template, record.Name);
    }

    /// <summary>Null when the template is gone.</summary>
    public static Player? GetTempPlayerByTemplate(int templateId, int id)
    {
        if (PlayerManager.getTemplateById(templateId) is not { } template) return null;
        var player = new Player();
        player.Resemble(template, id, template.name.OrgValue);
        return player;
    }

    /// <summary>Becomes like his template, under an id, a name and portraits of his own.</summary>
    private void Resemble(Player template, int ownId, string ownName)
    {
        CopyForm(template);
        id = ownId;
        Name(ownName);
        influence = 0;
        Apperance = new PlayerApperance { face = template.Apperance.face, skin = template.Apperance.skin };
        RandomApperance(Apperance, id, hairOfKin: template.Apperance.hair);
    }
}
