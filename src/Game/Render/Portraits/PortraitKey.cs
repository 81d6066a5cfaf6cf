namespace HV;

/// <summary>Whom a portrait shows. Every career counts its generated players from the same id, so the id alone does not say it.</summary>
public readonly record struct PortraitKey(int Id, bool IsFemale, string Skin, string Face, string Hair)
{
    public static PortraitKey Of(ClubPlayer player) => new(player.id, player.IsFemale, player.Apperance.skin, player.Apperance.face, player.Apperance.hair);
}
