using static HV.CupRules;

namespace HV;

public sealed partial class FACup
{
    /// <summary>The table of each group, the best first. Empty while the user has no team in the cup.</summary>
    public List<List<PointRaceStatistics>> GroupStatistics { get; } = [];

    /// <summary>Most first.</summary>
    public List<HVKeyValuePair<ClubPlayer, int>> GoalRank { get; private set; } = [];
    public List<HVKeyValuePair<ClubPlayer, int>> AssistRank { get; private set; } = [];

    public bool IsWonByUser => UserTeamData != null && UserHonor() == CupHonor.CHAMPION;

    /// <summary>Groups that list a team without fixtures can't be played on, and lose the user.</summary>
    public void CalculateRank()
    {
        if ((!Rules.HasGroup && !CupProto.IsClubWorldCup) || !HasUser) return;
        GroupStatistics.Clear();
        GroupStatistics.AddRange(CupProto.groups.Select(group => group.Select(team => TeamDataManager.Team(team).MatchStatistics(Id)).ToList()));
        var playing = GroupMatchs.SelectMany(static match => new[] { match.homeTeam, match.awayTeam }).ToHashSet();
        foreach (var team in playing) team.MatchStatistics(Id).Reset();
        foreach (var match in GroupMatchs)
        {
            match.homeTeam.Accumulation(match);
            match.awayTeam.Accumulation(match);
        }
        if (!ListedTeams.All(playing.Contains)) DropUser();
        GroupStatistics.ForEach(Order);
    }

    public void UpdatePlayerRank()
    {
        GoalRank = CompetitionRules.RankPlayers(this, static match => match.Goals);
        AssistRank = CompetitionRules.RankPlayers(this, static match => match.Assists);
    }

    /// <summary>The round has mostly moved on after a defeat: who has no fixture in a step has lost the one before.</summary>
    public CupHonor UserHonor()
    {
        var step = CupProto.GetKnockoutStepByRound(Round, out var decides, out _);
        if (step < 1) return CupHonor.OTHER;
        var match = GetNextMatch();
        return (CupProto.KnockoutStep - step) switch
        {
            0 => match != null && decides ? HonorInLastRound(match) : CupHonor.QUARTERFINAL,
            1 => match != null && !decides ? CupHonor.QUARTERFINAL : CupHonor.EIGHTHFINALS,
            2 when match != null && decides => CupHonor.EIGHTHFINALS,
            _ => CupHonor.OTHER,
        };
    }

    /// <summary>An open final is simulated for it. A cup that was never drawn has one of its strongest.</summary>
    public TeamsData GetChampionTeam()
    {
        if (Matchs.Count == 0)
        {
            var best = CompetitionRules.DrawFirstFour(ListedTeams.OrderByDescending(static team => team.Ability), Rng.Shared);
            return best[0] == UserTeamData ? best[0] : best[1];
        }
        var final = Matchs[Rules.HasThirdPlace && Matchs.Count > 1 ? ^2 : ^1];
        final.FakeFinishMatch(CompetitionRules.UserBuff, currentScore: null);
        return final.GetWinner()!;
    }

    /// <summary>Records the awards of the user's players once the last match is over.</summary>
    /// <returns>The best scorer, if he is the user's and the cup is one that honours him with a ceremony.</returns>
    public ClubPlayer? CheckPlayerHonor(string seasonName, bool SeasonIsFinish)
    {
        if ((!SeasonIsFinish && Round < MaxRound) || !IsLastMatchOver) return null;
        var user = archive.Data.UserTeamId;
        var scorer = CompetitionRules.Award(GoalRank, user, CupProto.type + CompetitionRules.ScorerAward, seasonName, RegionalLeague);
        CompetitionRules.Award(AssistRank, user, CupProto.type + CompetitionRules.AssistAward, seasonName, RegionalLeague);
        return Rules.detailType is DetailType.LeagueCup or DetailType.Champion ? scorer : null;
    }

    public void RecordPlayerHonor()
    {
        if (RegionalLeague is { } career && Round >= MaxRound && IsLastMatchOver) CompetitionRules.RecordBest(career, AssistRank, GoalRank);
    }

    /// <summary>The thirds of the groups of four.</summary>
    public List<int> IntercontinentalSuperCupExclude() =>
        [.. GroupStatistics.Where(static table => table.Count == 4).Select(static table => table[2].teamId)];

    private bool IsLastMatchOver => Matchs is [.., { isFinished: true }];
    private bool PlaysForThirdPlace => Rules.HasThirdPlace && Matchs is [.., { UserTeam: not null } last] && last.round == MaxRound;

    private CupHonor HonorInLastRound(CupMatchBase match)
    {
        var won = match.GetWinner() == UserTeamData;
        if (PlaysForThirdPlace) return won ? CupHonor.THIRD_PLACE : CupHonor.QUARTERFINAL;
        return won ? CupHonor.CHAMPION : CupHonor.SECOND_PLACE;
    }

    private void UpdateRanks()
    {
        CalculateRank();
        UpdatePlayerRank();
    }

    private void Order(List<PointRaceStatistics> table) => PointRaceStatisticsHelper.CalculateRank(
        Rules.rankSortConditions, table, teams => GroupMatchs.FindAll(match => teams.Contains(match.homeId) && teams.Contains(match.awayId)));
}
