namespace HV;

public sealed partial class FACup
{
    public bool ContainsTeam(int id) => Matchs.Exists(match => match.homeId == id || match.awayId == id) || CupProto.promotionTeams.Contains(id);

    /// <summary>In the lists of the edition; fixtures stay as they are.</summary>
    public void ReplaceTeam(int src, int target)
    {
        foreach (var group in CupProto.groups.Append(CupProto.promotionTeams)) group.AsSpan().Replace(src, target);
    }

    /// <summary>Names the teams of a super cup; they are placed when it is next drawn.</summary>
    public void ReplaceAllTeam(List<int> teams)
    {
        archive.ReplacedTeam.Clear();
        foreach (var (place, team) in teams.Index())
        {
            archive.ReplacedTeam[CupProto[0][place]] = team;
            CupProto[0][place] = team;
        }
        storer.MarkDirty();
    }

    /// <summary>A team that isn't in the cup takes the place of one from its continent.</summary>
    public void ArrangeUserTeam(int id)
    {
        if (id == archive.Data.UserTeamId) return;
        UserTeamData = TeamDataManager.Team(id);
        archive.Data.UserTeamId = id;
        if (!ContainsTeam(id)) Swap(TeamToReplace(UserTeamData, Rng.Shared), id);
        storer.MarkDirty();
        UpdateRanks();
        OnMatchDataUpdate.Invoke();
        if (CupProto.promotionTeams.Contains(id) && Round <= CupProto.GroupStageRound) UpdateToNextRound();
    }

    /// <summary>The teams that the user may take, those of his home first.</summary>
    public List<int> GetAllOptionalTeams()
    {
        var offered = Rules.teams[..Math.Min(Rules.numOfPreQualifyingTeams, Rules.teams.Length)];
        return offered.CutInLine(offered.Length, id => TeamDataManager.GetProto(id) is { } team && IsLocal(team));
    }

    private IEnumerable<TeamsData> ListedTeams => CupProto.groups.SelectMany(static group => group).Select(TeamDataManager.Team);

    /// <summary>Of the user's nation in a world cup, else of his city, which is mostly unknown.</summary>
    private bool IsLocal(TeamsProto team) => CupProto.type is FACupGroupsData.WorldCup or FACupGroupsData.WomenWorldCup
        ? team.IsFrom(PlayerSetting.Nationality)
        : PlayerSetting.City.Length > 0 && team.City == PlayerSetting.City;

    private int TeamToReplace(TeamsData user, Rng rng)
    {
        var byZone = Rules.drawRules == CupRules.KnockoutDrawRules.AsianChampionsCup;
        List<TeamsData> sides = [.. Matchs.SelectMany(static match => new[] { match.homeTeam, match.awayTeam })];
        var neighbours = sides.Concat(CupProto.promotionTeams.Select(TeamDataManager.Team))
            .Where(team => team.classification == user.classification && (!byZone || team.classification2 == user.classification2))
            .ToList();
        // the host opens the first group, and would be the first to go
        return (neighbours.Find(team => !IsHost(team)) ?? neighbours.FirstOrDefault() ?? rng.Pick(sides)).id;
    }

    private bool IsHost(TeamsProto team) => CupProto.Host?.Any(team.IsFrom) == true;

    /// <summary>The stored swaps always start from a team of the edition's list.</summary>
    private void Swap(int replaced, int user)
    {
        helper.ReplaceTeam(replaced, user);
        ReplaceTeam(replaced, user);
        var listed = archive.ReplacedTeam.Where(swap => swap.Value == replaced).Select(static swap => swap.Key).FirstOrDefault(replaced);
        archive.ReplacedTeam[listed] = user;
    }
}
