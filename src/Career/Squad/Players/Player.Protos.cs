using Srv;

namespace HV;

public partial class Player
{
    /// <summary>Only older saves name these; his looks are in <see cref="Apperance"/>.</summary>
    public string skin { get; set; } = "";
    public string faceTexture { get; set; } = "";

    /// <summary>Completes a player of the file as he was completed before. A template that is gone is drawn anew.</summary>
    public static void LoadProtoFromArchives(Player player, PlayerProtoReducedData stored)
    {
        var template = PlayerManager.getTemplateById(stored.TemplateId) ?? PlayerManager.getTemplateByRole(player.position[0]).RandomGet();
        if (template == null) return;
        GeneratePlayer(player, template, stored.Name.Length > 0 ? stored.Name : null);
        SaveProtoToArchives(player, stored, template.id);
    }

    public static void SaveProtoToArchives(Player player, PlayerProtoReducedData stored, int templateId)
    {
        stored.Name = player.name.OrgValue;
        stored.TemplateId = templateId;
    }

    /// <summary>The record of older saves. It never held his vision.</summary>
    public static void LoadProtoFromArchives(Player player, PlayerProtoData old)
    {
        player.name.OrgValue = old.Name;
        player.age = old.Age;
        player.height = old.Height;
        player.weight = old.Weight;
        player.attributes = new(
            old.Balance, old.Reaction, old.Acceleration, old.Velocity, old.Stamina, old.Agility, old.Shotpower,
            old.Standingtackle, old.Slidingtackle, old.Ballcontrol, old.Dribble, old.Shortpass, old.Highpass,
            old.Shot, old.Volley, old.MentalDefensivepositioning, player.mental_vision);
        player.preferredFoot = old.PreferredFoot;
        player.weakfootability = old.Weakfootability;
        player.skin = old.Skin;
        player.faceTexture = old.FaceTexture;
    }

    public static void SaveProtoToArchives(Player player, PlayerProtoData old)
    {
        old.Name = player.name.OrgValue;
        old.Age = player.age;
        old.Height = player.height;
        old.Weight = player.weight;
        old.Balance = player.balance;
        old.Reaction = player.reaction;
        old.Acceleration = player.acceleration;
        old.Velocity = player.velocity;
        old.Stamina = player.stamina;
        old.Agility = player.agility;
        old.Shotpower = player.shotpower;
        old.Standingtackle = player.standingtackle;
        old.Slidingtackle = player.slidingtackle;
        old.Ballcontrol = player.ballcontrol;
        old.Dribble = player.dribble;
        old.Shortpass = player.shortpass;
        old.Highpass = player.highpass;
        old.Shot = player.shot;
        old.Volley = player.volley;
        old.MentalDefensivepositioning = player.mental_defensivepositioning;
        old.PreferredFoot = player.preferredFoot;
        old.Weakfootability = player.weakfootability;
        old.Skin = player.skin;
        old.FaceTexture = player.faceTexture;
    }
}
