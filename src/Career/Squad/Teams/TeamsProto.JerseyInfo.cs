/*
 * Groups the four editable kit textures of a team, told apart by detail type under the same team
 * id; CopyForm shares the object between a definition and its copies.
 */
namespace HV;

public partial class TeamsProto
{
    /// <summary>Kits that the user may paint over.</summary>
    public sealed class JerseyInfo(int team)
    {
        public EditableTexture2d Home { get; } = new(ArchivesType.Team, team, ArchivesDetailType.HomeJersey);
        public EditableTexture2d Away { get; } = new(ArchivesType.Team, team, ArchivesDetailType.AwayJersey);
        public EditableTexture2d HomeGK { get; } = new(ArchivesType.Team, team, ArchivesDetailType.HomeGKJersey);
        public EditableTexture2d AwayGK { get; } = new(ArchivesType.Team, team, ArchivesDetailType.AwayGKJersey);
    }
}
