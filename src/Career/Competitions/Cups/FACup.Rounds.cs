using Srv;
using static HV.CupRules;

namespace HV;

public sealed partial class FACup
{
    /// <summary>A cup that is drawn round by round keeps its bracket once fewer are left.</summary>
    private const int FewestRedrawn = 8;

    public void FinishCurrentRound() => FinishCurrentRound(Round);

    public void FinishCurrentRound(int round)
    {
        CompetitionRules.SimulateOpenMatches(this, round);
        storer.MarkDirty();
        UpdateRanks();
    }

    /// <summary>Finishes the round and draws the next. A cup without the user isn't played.</summary>
    public void UpdateToNextRound()
    {
        if (!HasUser) return;
        FinishCurrentRound();
        if (Round >= MaxRound)
        {
            if (RegionalLeague == null && IsWonByUser) HonorArchive.Record(CupProto.type, archive.Data.UserTeamId, "");
            return;
        }
        CreateKnockoutMatchForRound(Round + 1, TeamsOfNextStep(Rng.Shared));
        archive.Data.Round++;
        if (RegionalLeague != null) return;
        foreach (var team in ListedTeams) team.CheckPlayerInjury(this);
    }

    /// <summary>The cup is over for the user.</summary>
    public bool IsFinish()
    {
        if (!CupStage(-1)) return false;
        if (GetNextMatch() is not { UserTeam: { } user } match) return true;
        CupProto.GetKnockoutStepByRound(Round, out var decides, out _);
        return match.isFinished && (Round == MaxRound || (decides && match.GetWinner() != user));
    }

    public void CreateGroupMatchs() => GroupFixtures.Of(CupProto, CupProto.groups).ForEach(AddMatch);

    /// <summary>Each two teams in turn meet; return legs follow all first legs.</summary>
    public void CreateKnockoutMatchForRound(int round, List<TeamsData> teams)
    {
        CupProto.GetKnockoutStepByRound(round, out _, out var format);
        var twoLegs = format == KnockoutFormat.BO2 && round < MaxRound;
        var records = GroupFixtures.Pairs(teams.Select(static team => team.id), round).ToList();
        foreach (var record in records)
        {
            record.DetailType = Id;
            record.HasExtraTime = record.HasPenalties = !twoLegs;
            AddMatch(record);
        }
        if (twoLegs) records.ForEach(first => AddMatch(ReturnLeg(first)));
        storer.MarkDirty();
    }

    /// <summary>The teams that go on, and after a semi-final those that play for third place.</summary>
    public List<TeamsData> GetKnockoutWinner(int round)
    {
        CupProto.GetKnockoutStepByRound(round, out var decides, out var format);
        if (format == KnockoutFormat.BO2 && !decides)
        {
            Log.Error("invalid parameter: round");
            return [];
        }
        var matches = GetMatchByRound(round);
        List<TeamsData> winners = [.. matches.Select(match => GoesThrough(match, format)).OfType<TeamsData>()];
        if (!Rules.HasThirdPlace || round + 1 != CupProto.FirstFinalRound) return winners;
        return [.. winners, .. matches.SelectMany(static match => new[] { match.homeTeam, match.awayTeam }).Except(winners)];
    }

    /// <summary>The game was closed between the user's final whistle and the end of that round.</summary>
    internal bool IsRoundLeftOpen => GetNextMatch() is { isFinished: true };

    private TeamsData? GoesThrough(CupMatchBase match, KnockoutFormat format)
    {
        var lead = match.HomeScoreOfTwoMatchs - match.AwayScoreOfTwoMatchs;
        if (lead == 0 && format == KnockoutFormat.BO2 && Rules.checkAwayGoals) return match.awayTeam;
        return lead > 0 ? match.homeTeam : lead < 0 ? match.awayTeam : null;
    }

    private MatchData ReturnLeg(MatchData first) => new()
    {
        HomeId = first.AwayId,
        AwayId = first.HomeId,
        Round = first.Round + 1,
        FirstLeg = first,
        HasExtraTime = true,
        HasPenalties = true,
        CheckAwayGoal = Rules.checkAwayGoals,
        DetailType = Id,
    };

    private void CreateFirstKnockoutRound()
    {
        var teams = CupProto[0].Select(TeamDataManager.Team);
        CreateKnockoutMatchForRound(Round, Rules.drawRules == KnockoutDrawRules.Fixed ? [.. teams] : Rng.Shared.Shuffled(teams));
        // The preliminary round of a club world cup has a table, which must list its teams as it will after a load.
        GroupFixtures.TakeTeams(CupProto, archive.Data.Matchs);
    }

    /// <summary>Nobody while the groups or a tie go on.</summary>
    private List<TeamsData> TeamsOfNextStep(Rng rng)
    {
        if (Round < CupProto.GroupStageRound) return [];
        if (Round == CupProto.GroupStageRound) return CupProto.IsClubWorldCup ? DrawAfterPreliminaries(rng) : DrawAfterGroups(rng);
        CupProto.GetKnockoutStepByRound(Round, out var decides, out _);
        if (!decides) return [];
        var teams = GetKnockoutWinner(Round);
        return Rules.drawRules == KnockoutDrawRules.UntilTheSemifinal && teams.Count >= FewestRedrawn ? rng.Shuffled(teams) : teams;
    }

    private List<TeamsData> DrawAfterPreliminaries(Rng rng)
    {
        return KnockoutDraw.Drawn(Rules, Pot(0), Pot(1), rng);

        List<TeamsData> Pot(int pot) => [TeamDataManager.Team(CupProto.promotionTeams[pot]), Matchs[pot].GetWinner()!];
    }

    private List<TeamsData> DrawAfterGroups(Rng rng)
    {
        List<PointRaceStatistics> thirds = Rules.BestThirds > 0 ? GroupStatistics.ConvertAll(static table => table[2]) : [];
        Order(thirds);
        return KnockoutDraw.AfterGroups(Rules, GroupStatistics.ConvertAll(TeamsOf), TeamsOf(thirds[..Rules.BestThirds]), rng);

        List<TeamsData> TeamsOf(List<PointRaceStatistics> rows) => rows.ConvertAll(row => TeamDataManager.Team(row.teamId));
    }
}
