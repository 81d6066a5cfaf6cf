namespace HV;

/// <summary>The fixtures of a competition and the user's team in it.</summary>
/// <param name="RoundGeter">The competition's current round.</param>
public sealed partial class MatchManagerHelper(Func<int> RoundGeter, MatchManagerType type)
{
    public MatchManagerType Type { get; } = type;
    public List<CupMatchBase> Matchs { get; } = [];
    public Event OnMatchDataUpdate { get; } = new();
    public TeamsData? UserTeamData { get; set; }

    public List<CupMatchBase> GetMatchByRound(int round) => Matchs.FindAll(match => match.round == round);

    /// <summary>The user's fixture of the current round.</summary>
    public CupMatchBase? GetNextMatch()
    {
        if (UserTeamData is not { id: var user }) return null;
        var round = RoundGeter();
        return Matchs.Find(match => match.round == round && (match.awayId == user || match.homeId == user));
    }

    public CupMatchBase? GetUserMatchByRound(int round) =>
        Matchs.Find(match => match.round == round && match.UserTeamId > 0 && match.UserTeam != null);

    /// <summary>Gives all fixtures of a team to another.</summary>
    public void ReplaceTeam(int src, int target)
    {
        foreach (var match in Matchs)
        {
            if (match.homeId == src) match.HomeId = target;
            if (match.awayId == src) match.AwayId = target;
        }
    }

    public void RecordUserMatch(int homeScore, int awayScore)
    {
        if (GetNextMatch() is not { } match) return;
        match.HomeScore = homeScore;
        match.AwayScore = awayScore;
        match.IsFinished = true;
    }
}
