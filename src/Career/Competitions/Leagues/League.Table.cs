namespace HV;

public sealed partial class League
{
    private List<HVKeyValuePair<ClubPlayer, int>> scorers = [], assisters = [];

    /// <summary>The table, the best first.</summary>
    public List<PointRaceStatistics> Rank { get; } = [];

    /// <summary>Most first. Before the first goal they list a player of each team.</summary>
    public List<HVKeyValuePair<ClubPlayer, int>> GoalRank => scorers.Count > 0 ? scorers : BestOfEachTeam(UIRole.ST);
    public List<HVKeyValuePair<ClubPlayer, int>> AssistRank => scorers.Count > 0 ? assisters : BestOfEachTeam(UIRole.CB);

    public void CalculateRank()
    {
        List<PointRaceStatistics> rows = [.. TeamDatas.Select(team => team.MatchStatistics(GlobalId))];
        foreach (var row in rows) row.Reset();
        foreach (var match in Matchs)
        {
            match.homeTeam.Accumulation(match);
            match.awayTeam.Accumulation(match);
        }
        Rank.Clear();
        Rank.AddRange(rows.OrderByDescending(row => (row.Standing, row.teamId == archive.UserTeamId)));

        scorers = CompetitionRules.RankPlayers(this, static match => match.Goals);
        assisters = CompetitionRules.RankPlayers(this, static match => match.Assists);
    }

    /// <summary>The user's place, counted from 0.</summary>
    public int UserRank() => Rank.FindIndex(row => row.teamId == UserTeamData?.id);

    public bool IsFinish() => Round >= MaxRound && GetNextMatch() is null or { isFinished: true };
    public bool IsChampion() => IsFinish() && UserRank() == 0;

    /// <summary>A level without the user isn't played; its champion is drawn among the strongest.</summary>
    public int GetChampion() => HasUser ? Rank[0].teamId : CompetitionRules.DrawFirstFour(StrongestFirst, Rng.Shared)[0].id;

    /// <summary>The teams that go up and down; drawn among the strongest and weakest in a level without the user.</summary>
    public void GetRelegationInfo(out List<int> up, out List<int> down)
    {
        var table = Rank.ConvertAll(static row => row.teamId);
        var falling = leagueProto.relegationSlots <= table.Count ? leagueProto.relegationSlots : 0;
        down = [.. HasUser ? table.TakeLast(falling) : Drawn(StrongestFirst.Reverse()).Take(falling)];
        up = [.. (HasUser ? table : Drawn(StrongestFirst)).Take(leagueProto.qualifiedSlots)];

        static List<int> Drawn(IEnumerable<TeamsData> teams) => CompetitionRules.DrawFirstFour(teams, Rng.Shared).ConvertAll(static team => team.id);
    }

    /// <summary>The user's place decides which cups he plays next season.</summary>
    public void OnFinishCurrentSeason()
    {
        if (UserTeamData is not { } user) return;
        foreach (var (cup, places) in leagueProto.Cups)
        {
            if (places < 0 || UserRank() < places) user.AddCupQualification(cup);
            else user.RemoveCupQualification(cup);
        }
    }

    /// <summary>Places that lead to the cup of champions, -1 without one.</summary>
    public int ChampionsQualification() =>
        leagueProto.Cups.Find(static cup => FACupManager.Instance.GetCupRules(cup.key)?.detailType == CupRules.DetailType.Champion)?.value ?? -1;

    /// <summary>Records the awards of the user's players once the last round is reached.</summary>
    /// <returns>The best scorer, if he is the user's.</returns>
    public ClubPlayer? CheckPlayerHonor(string seasonName, bool SeasonIsFinish)
    {
        if (!SeasonIsFinish && Round < MaxRound) return null;
        var key = leagueProto.name.OrgValue;
        CompetitionRules.Award(AssistRank, archive.UserTeamId, key + CompetitionRules.AssistAward, seasonName, RegionalLeague);
        return CompetitionRules.Award(GoalRank, archive.UserTeamId, key + CompetitionRules.ScorerAward, seasonName, RegionalLeague);
    }

    public void RecordPlayerHonor()
    {
        if (RegionalLeague is { } career) CompetitionRules.RecordBest(career, AssistRank, GoalRank);
    }

    private IEnumerable<TeamsData> StrongestFirst => TeamDatas.OrderByDescending(static team => team.Ability);

    private List<HVKeyValuePair<ClubPlayer, int>> BestOfEachTeam(UIRole role)
    {
        var best = TeamDatas.Select(team => team.GetBestPlayerForPosition(role, onlySubs: false)).OfType<ClubPlayer>();
        return [.. best.Select(static player => new HVKeyValuePair<ClubPlayer, int>(player, 0))];
    }
}
