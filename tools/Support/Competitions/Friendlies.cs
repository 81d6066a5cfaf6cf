namespace Support.Competitions;

public static class Friendlies
{
    /// <summary>The opponent against whom a scripted player scores.</summary>
    public static int WeakestNation =>
        FriendlyMatchManager.Instance.TeamDataManager.GetTeamsByType(TeamType.NationalTeam)
            .Where(static team => !team.IsFemale).MinBy(static team => team.Ability)!.id;
}
