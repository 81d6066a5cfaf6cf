namespace HV;

/// <summary>Finds whom an honour names. A player may have come from another club, or exist only in the career that made him.</summary>
internal static class HonourHolders
{
    public static TeamsData? Club(int id) => TeamDataManager.CommonTeamMatnager.GetTeamDataById(id);

    public static ClubPlayer? Player(int club, int id)
    {
        var squads = id >= PlayerManager.MinFakePlayerId
            ? CareerSquads().OrderByDescending(team => team.id == club)
            : TeamDataManager.AllProtos.Select(static team => team.id).Prepend(club).Select(Club);
        return squads.SelectMany(static team => team?.Players ?? []).FirstOrDefault(player => player.id == id);
    }

    private static IEnumerable<TeamsData> CareerSquads()
    {
        var played = RegionalLeagueManager.Instance.MasterLeagueLoader.All.FindAll(static career => career.SeasonYear > 0);
        foreach (var career in played) career.TeamManager.LoadAllArchives();
        return played.SelectMany(static career => career.TeamManager.AllTeamDatas);
    }
}
