namespace HV;

/// <summary>Whom a portrait shows. Every career counts its generated players from the same id, so the id alone does not say it.</summary>
public readonly record struct PortraitKey(int Id, bool IsFemale, string Look)
{
    public static PortraitKey Of(ClubPlayer player)
    {
        var look = player.Apperance;
        var shape = string.Join(',', look.headData ?? []);
        return new(player.id, player.IsFemale, $"{look.skin} {look.face} {look.eye} {look.eyebrow} {look.Beard} {look.hair} {look.hairColor} {shape}");
    }
}
