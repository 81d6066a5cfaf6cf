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

    /// <summary>A player like his template, under an id, a name and portraits of his own.</summary>
    internal static Player FromTemplate(Player template, int id, string name)
    {
        var player = new Player();
        player.CopyForm(template);
        player.id = id;
        player.Name(name);
        player.influence = 0;
        player.Apperance = new PlayerApperance { face = template.Apperance.face, skin = template.Apperance.skin };
        RandomApperance(player.Apperance, id);
        return player;
    }

    /// <summary>Null when the template is gone.</summary>
    public static Player? GetTempPlayerByTemplate(int templateId, int id) =>
        PlayerManager.getTemplateById(templateId) is { } template ? FromTemplate(template, id, template.name.OrgValue) : null;

    /// <summary>Completes a player of the file that has only an id, a position and a rating.</summary>
    internal static void Complete(Player player, PlayerProtoReducedData stored, Player template)
    {
        GeneratePlayer(player, template, stored.Name.Length > 0 ? stored.Name : null);
        stored.Name = player.name.OrgValue;
        stored.TemplateId = template.id;
    }
}
