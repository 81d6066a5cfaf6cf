/*
 * Keeps what a team has reached in competitions: its qualifications, its table rows and whether it
 * rose or fell. Qualifications and rank states live in the stored record; the rows live in memory
 * and fill up as matches are passed to Accumulation.
 */
namespace HV;

public partial class TeamsData
{
    /// <summary>
    /// Lies outside the states -1, 0 and 1, so a missing entry can't be taken for a team that
    /// stayed.
    /// </summary>
    private const int NeverRanked = -99;

    private readonly Dictionary<int, PointRaceStatistics> pointRaceStatistics = [];

    /// <summary>
    /// A copy, so changes to it don't reach the record; use the Add and Remove methods.
    /// </summary>
    public List<string> CupQualification => [.. Archives.CupQualification];
    public List<string> LeagueQualification => [.. Archives.LeagueQualification];

    public bool CheckCupQualification(string cup) => Archives.CupQualification.Contains(cup);
    public bool CheckLeagueQualification(string league) => Archives.LeagueQualification.Contains(league);

    public void AddCupQualification(string cup)
    {
        // Holds each cup once, so a single Remove is enough to end the qualification.
        if (!CheckCupQualification(cup)) Archives.CupQualification.Add(cup);
    }

    public void AddLeagueQualification(string league)
    {
        if (!CheckLeagueQualification(league)) Archives.LeagueQualification.Add(league);
    }

    public void RemoveCupQualification(string cup) => Archives.CupQualification.Remove(cup);

    /// <summary>Of a league.</summary>
    public void RemoveQualification(string league) => Archives.LeagueQualification.Remove(league);

    /// <summary>The row in the table of a competition, not stored.</summary>
    public PointRaceStatistics MatchStatistics(int competition)
    {
        // The first request creates the row, so a team without a match has one too.
        if (!pointRaceStatistics.TryGetValue(competition, out var row)) pointRaceStatistics[competition] = row = new PointRaceStatistics(id);
        return row;
    }

    public void Accumulation(CupMatchBase match) => MatchStatistics(match.MatchManager.GlobalId).Accumulation(match);

    /// <summary>Stores whether the team rose (1), fell (-1) or stayed in a table.</summary>
    public void SetRankState(IMatchManager competition, int state)
    {
        Archives.RankState[competition.GlobalId] = state;
        MarkDirty();
    }

    public int GetRankState(IMatchManager competition) => Archives.RankState.TryGetValue(competition.GlobalId, out var state) ? state : NeverRanked;

    public void OnCompetitionStart()
    {
        // Drops the states of all competitions, so they must be read before; afterwards
        // GetRankState gives -99 until a new state is set.
        Archives.RankState.Clear();
        MarkDirty();
    }
}
