namespace HV;

/// <summary>What the editor needs of a competition, which is a <see cref="LeagueProto"/> or a <see cref="CupRules"/>.</summary>
internal static class EditorEvents
{
    public static EditableName NameOf(object competition) => competition is CupRules cup ? cup.name : ((LeagueProto)competition).name;
    public static EditableSpirit LogoOf(object competition) => competition is CupRules cup ? cup.icon : ((LeagueProto)competition).flag;
    public static string TextOf(object competition) => CompetitionLook.TextOf(NameOf(competition));

    public static List<TeamsData> TeamsOf(object competition)
    {
        var ids = competition is CupRules cup ? cup.teams : ((LeagueProto)competition).OptionalTeams;
        return [.. ids.Select(TeamDataManager.CommonTeamMatnager.GetTeamDataById).OfType<TeamsData>()];
    }
}
