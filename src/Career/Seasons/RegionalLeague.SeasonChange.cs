using static HV.CupRules;

namespace HV;

public sealed partial class RegionalLeague
{
    /// <summary>Changes the season and has its result shown.</summary>
    /// <param name="fixture">The calendar of the season that ends.</param>
    public void UpdateToNextSeason(FixtureListData fixture) => ChangeSeason(fixture, result =>
    {
        KeepEnd(result);
        RegionalLeagueManager.Instance.SeasonEnded(result);
    });

    /// <summary>Ends the season, moves clubs between the levels and draws the next. The listeners aren't told of the new season.</summary>
    /// <param name="up">The clubs that change levels together with the user's; none when he stays.</param>
    /// <returns>The user's level next season.</returns>
    public FixtureListData UpdateToNextSeason(out List<int> up, out List<int> down)
    {
        var next = FinishCurrentSeason();
        var current = CurrentLevel;
        CheckLeagueSuperCup(current, next);
        CheckIntercontinentalSuperCup(current, next);
        CheckClubWorldCup(current, next);
        (up, down) = ExchangeClubs();
        if (up.Contains(UserTeamId) && !archive.UnlockedLeague.Contains(next.Name)) archive.UnlockedLeague.Add(next.Name);
        if (down.Contains(UserTeamId)) archive.UnlockedLeague.Remove(current.Name);
        archive.CurrentYear++;
        archive.SeasonCounter++;
        OnChooseTeam(UserTeamId, next.Name, needRest: true, giveUp: false);
        return next;
    }

    /// <summary>Records titles and awards, and what the user's club has qualified for.</summary>
    /// <returns>The user's level next season.</returns>
    public FixtureListData FinishCurrentSeason()
    {
        Levels.ForEach(static level => level.league.BackUpTeams());
        var current = CurrentLevel;
        RecordHonors(current);
        listener.ForEach(static l => l.OnFinishSeason());
        current.league.OnFinishCurrentSeason();

        var level = GetCurrentLeagueLevel();
        current.league.GetRelegationInfo(out var up, out var down);
        if (up.Contains(UserTeamId) && Levels.ElementAtOrDefault(level - 1) is { } upper)
        {
            Club.AddLeagueQualification(upper.Name);
            return upper;
        }
        if (!down.Contains(UserTeamId) || Levels.ElementAtOrDefault(level + 1) is not { } lower) return current;
        Club.RemoveQualification(current.Name);
        return lower;
    }

    /// <summary>The champion meets the cup's winner, or the runner-up when he has won both.</summary>
    public void CheckLeagueSuperCup(FixtureListData current, FixtureListData next)
    {
        if (next.FirstCup(DetailType.LeagueSuperCup) is not { } superCup) return;
        var leagueCup = current.FirstCup(DetailType.LeagueCup);
        if (leagueCup is { IsWonByUser: true }) Club.AddCupQualification(superCup.CupProto.type);
        if (!Club.CheckCupQualification(superCup.CupProto.type)) return;

        var top = Levels[0].league;
        var wonLeague = current.league == top && top.IsChampion();
        var opponent = wonLeague ? leagueCup?.GetChampionTeam().id ?? UserTeamId : top.GetChampion();
        superCup.ReplaceAllTeam([UserTeamId, opponent == UserTeamId ? current.league.Rank[1].teamId : opponent]);
    }

    public void CheckIntercontinentalSuperCup(FixtureListData current, FixtureListData next)
    {
        if (InviteChampion(DetailType.IntercontinentalSuperCup, current, next) is not { } superCup) return;
        var exclude = current.FirstCup(DetailType.Champion)!.IntercontinentalSuperCupExclude();
        var candidates = superCup.CupProto.rules.teams.Shuffle().FindAll(team => team != UserTeamId);
        superCup.ReplaceAllTeam([UserTeamId, candidates.Except(exclude).FirstOrDefault(candidates[0])]);
    }

    public void CheckClubWorldCup(FixtureListData current, FixtureListData next) => InviteChampion(DetailType.ClubWorldCup, current, next);

    /// <param name="show">Gets the result before the listeners hear of the new season.</param>
    internal SeasonResult ChangeSeason(FixtureListData fixture, Action<SeasonResult>? show)
    {
        List<IMatchManager> won = [.. fixture.fACups.Where(static cup => cup.IsWonByUser)];
        if (fixture.league.IsChampion()) won.Add(fixture.league);
        var rank = fixture.league.UserRank();
        var next = UpdateToNextSeason(out var up, out var down);
        var result = new SeasonResult(fixture, next, [.. won], rank) { Up = up, Down = down };
        show?.Invoke(result);
        MatchSnapshot.Delete();
        listener.ForEach(static l => l.OnUpdateSeason());
        return result;
    }

    private FixtureListData CurrentLevel => GetCurrentFixtureList() ?? throw new InvalidOperationException($"The career {ID} has not begun.");
    private TeamsData Club => TeamManager.Team(UserTeamId);

    private void RecordHonors(FixtureListData level)
    {
        if (level.league.IsChampion()) HonorArchive.Record(level.Name, UserTeamId, SeasonName, this);
        level.league.CheckPlayerHonor(SeasonName, SeasonIsFinish: true);
        level.league.RecordPlayerHonor();
        foreach (var cup in level.fACups.Where(static cup => cup.UserTeamData != null))
        {
            cup.RecordPlayerHonor();
            if (cup.IsWonByUser) HonorArchive.Record(cup.CupProto.type, UserTeamId, SeasonName, this);
        }
    }

    /// <summary>Only the winner of the continent's cup plays this kind of cup next season.</summary>
    /// <returns>That cup, if the user plays it.</returns>
    private FACup? InviteChampion(DetailType kind, FixtureListData current, FixtureListData next)
    {
        var cup = next.FirstCup(kind);
        if (cup != null && current.FirstCup(DetailType.Champion) is { IsWonByUser: true })
        {
            Club.AddCupQualification(cup.CupProto.type);
            return cup;
        }
        if ((cup ?? current.FirstCup(kind)) is { } lost) Club.RemoveCupQualification(lost.CupProto.type);
        return null;
    }

    /// <summary>All lists are taken first, or a club could move by two levels.</summary>
    /// <returns>The lists that hold the user's club.</returns>
    private (List<int> Up, List<int> Down) ExchangeClubs()
    {
        var levels = Levels.ConvertAll(static level =>
        {
            level.league.GetRelegationInfo(out var up, out var down);
            return (League: level.league, Up: up, Down: down);
        });
        (List<int>, List<int>) withUser = ([], []);
        foreach (var (upper, lower) in levels.Zip(levels.Skip(1)).Reverse())
        {
            lower.League.ReplaceTeam(lower.Up, upper.Down);
            upper.League.ReplaceTeam(upper.Down, lower.Up);
            if (lower.Up.Contains(UserTeamId) || upper.Down.Contains(UserTeamId)) withUser = (lower.Up, upper.Down);
        }
        return withUser;
    }
}
