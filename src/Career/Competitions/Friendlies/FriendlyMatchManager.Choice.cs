/*
 * Picks the two teams of a friendly and hands them to createMatch, which replaces the old fixture
 * and makes the first team the user's. CreateDefaultCup pairs the user's nation with a neighbour
 * in strength; CreateNewCup draws a nation or a club, then an opponent from the list drawn with
 * it. Both refresh Teams and clear InTeaching first. Where a nation, club or opponent is missing,
 * fixed ids step in through TeamOrFirst.
 */
namespace HV;

public partial class FriendlyMatchManager
{
    private const int Guests = 19_999, UsualHome = 10_001, UsualAway = 10_026;
    private const string UsualNation = "England";

    /// <summary>The teams to choose from: those of the user's nation, then nation by nation.</summary>
    public List<int> Teams { get; private set; } = [];

    /// <summary>True once, for the very first friendly, which it sets up.</summary>
    public bool CheckTeachingMatch()
    {
        if (EasySave.GetInt("TeachingMatch") != 0) return false;
        // Stored before the match is built, so later calls return false at once.
        EasySave.SetInt("TeachingMatch", 1);
        CreateDefaultCup();
        // Must follow CreateDefaultCup, which clears the flag; set earlier it would be lost and
        // Difficulty() would not return 0.
        InTeaching = true;
        return true;
    }

    public void MarkTeachingMatch()
    {
        // Marks the fixture that exists now, so a match created later is unmarked; without a
        // fixture nothing happens.
        if (Matchs is [FriendlyMatch match, ..]) match.IsTeachingMatch = true;
    }

    /// <summary>The user's national team against its neighbour in strength on the continent.</summary>
    public void CreateDefaultCup()
    {
        InTeaching = false;
        SortTeams();
        if (UserNation is { } home && Neighbour(home) is { } away) createMatch(home, away);
        else createMatch(TeamOrFirst(UsualHome), TeamOrFirst(UsualAway));
    }

    /// <summary>The user's nation or club against a drawn opponent.</summary>
    public void CreateNewCup()
    {
        InTeaching = false;
        SortTeams();
        var (user, opponents) = Rng.Shared.Range(0, 2) == 1 ? DrawNational() : DrawClub();
        createMatch(user, DrawOpponent(user, opponents));
    }

    public void SortTeams()
    {
        var nations = TeamDataManager.GetTeamsByType(TeamType.NationalTeam).OrderBy(static team => team.RealName, StringComparer.CurrentCulture);
        var first = UserNation;
        // Without a user nation, first is null: the filter then drops no nation, and OfType
        // removes the null that Prepend put in front.
        Teams = [.. nations.Where(team => team != first).Prepend(first).OfType<TeamsData>().SelectMany(WithClubs)];
    }

    private TeamsData? UserNation => TeamDataManager.GetTeamsByNation(PlayerSetting.Nationality, TeamType.NationalTeam).FirstOrDefault();

    private IEnumerable<int> WithClubs(TeamsData nation) =>
        TeamDataManager.GetTeamsByNation(nation.Nation, TeamType.Club).Select(club => club.id).Prepend(nation.id);

    /// <summary>The next weaker team of the continent, for the weakest the next stronger one.</summary>
    private TeamsData? Neighbour(TeamsData team)
    {
        List<TeamsData> rivals = [.. TeamDataManager.GetTeamsByContinents(team.classification, TeamType.NationalTeam)
            .Where(rival => rival.IsFemale == team.IsFemale).OrderByDescending(rival => rival.Ability)];
        var place = rivals.IndexOf(team);
        // With three rivals, place 0 gives 1, and the last place 2 gives 1. A team not in the list
        // has place -1 and gets the strongest.
        return rivals.Count < 2 ? null : rivals[place + 1 < rivals.Count ? place + 1 : place - 1];
    }

    private (TeamsData User, List<TeamsData> Opponents) DrawNational() =>
        UserNation is { } nation ? (nation, TeamDataManager.GetTeamsByType(TeamType.NationalTeam)) : DrawGuests();

    private (TeamsData User, List<TeamsData> Opponents) DrawClub()
    {
        // The career supplies only ids; they are looked up again in this manager's own teams, and
        // those unknown here drop out.
        if (RegionalLeagueManager.Instance.LastPlayed is { UserTeamId: > 0 } career && TeamDataManager.GetTeamDataById(career.UserTeamId) is { } own)
            return (own, [.. career.AllTeams.Select(team => TeamDataManager.GetTeamDataById(team.id)).OfType<TeamsData>()]);
        var clubs = TeamDataManager.GetTeamsByNation(PlayerSetting.Nationality, TeamType.Club);
        return clubs.RandomGet() is { } club ? (club, clubs) : DrawGuests();
    }

    private (TeamsData User, List<TeamsData> Opponents) DrawGuests() =>
        (TeamOrFirst(Guests), TeamDataManager.GetTeamsByNation(UsualNation, TeamType.Club));

    /// <summary>Men play men and women play women.</summary>
    private TeamsData DrawOpponent(TeamsData user, List<TeamsData> from)
    {
        List<TeamsData> opponents = [.. from.Where(team => team != user && team.IsFemale == user.IsFemale)];
        return opponents.RandomGet() ?? TeamOrFirst(UsualAway);
    }

    /// <summary>
    /// An unknown id gives the first team that isn't of type System; First throws if there is none.
    /// </summary>
    private TeamsData TeamOrFirst(int id) =>
        TeamDataManager.GetTeamDataById(id) ?? TeamDataManager.AllTeamDatas.First(team => TeamDataManager.GetTeamType(team.id) != TeamType.System);
}
