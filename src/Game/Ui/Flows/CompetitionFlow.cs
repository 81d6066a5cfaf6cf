namespace HV;

/// <summary>Opens the windows that follow a match of a cup or career, and the end of a season.</summary>
internal static class CompetitionFlow
{
    private static ViewManager Views => ViewManager.Instance;

    public static void Listen()
    {
        FACupManager.Instance.OnMatchLeft += ShowRound;
        LeagueManager.Instance.OnMatchLeft += ShowTable;
        RegionalLeagueManager.Instance.OnMatchLeft += LeaveCareerMatch;
        RegionalLeagueManager.Instance.OnSeasonEnded += ShowSeasonResult;
    }

    /// <summary>Goes on telling how a career's last season has ended, when the game was closed meanwhile. False when there is nothing to tell.</summary>
    public static bool TellLastSeason(RegionalLeague career)
    {
        if (career.UntoldEnd is not { } result) return false;
        ShowSeasonResult(result);
        return true;
    }

    /// <summary>Tells what a career's last match has earned, when the game was closed before: the user may still double it.</summary>
    public static void TellLastBonus(RegionalLeague career, Action next)
    {
        if (career.financialManager is { Reminder.Total: > 0 } account) WindowChain.Show(WindowID.Win_MatchBonus, account, next);
        else next();
    }

    /// <summary>Tells how the cup played last has ended, when the game was closed before. False when there is nothing to tell.</summary>
    public static bool TellLastCup()
    {
        if (FACupManager.Instance.TakeUntoldCup() is not { } cup) return false;
        Views.OpenWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)?.Fill(cup, cup.GetLastUserMatch()!);
        return true;
    }

    private static void ShowRound(FACupMatch match, CupExit exit)
    {
        if (exit == CupExit.Simulated) WindowChain.Show(WindowID.Win_FakeMatchResult, match, () => Round());
        else if (exit == CupExit.Played) Round()?.MarkCehckRating();
        else Round();

        Win_MatchResults? Round() => Views.OpenWindow<Win_MatchResults>(WindowID.Win_MatchResults)?.Fill(match.Cup, match);
    }

    private static void ShowTable(LeagueMatch match) =>
        Views.OpenWindow<Win_LeagueInfo>(WindowID.Win_LeagueInfo)?.Fill(match.MatchManager, match, showBackBtn: false);

    private static void LeaveCareerMatch(MatchExit exit)
    {
        QueueCeremony(exit.Award);
        exit.Career.Controller.OnMatchExit(exit.Match, exit.IsFake, exit.InGame, exit.IsLastDay, exit.Award);
    }

    /// <summary>Only the match that decides an award asks for it: left waiting, it would follow a match that has nothing to do with it.</summary>
    private static void QueueCeremony(ClubPlayer? winner)
    {
        if (winner == null) return;
        PrizeTimeline.player = winner;
        SceneHelper.TimelineBeforeMainMenu.Add(ScenePath.prizeTimeline);
    }

    private static void ShowSeasonResult(SeasonResult result)
    {
        var text = StringLoader.Instance.GetString(result.TextId);
        Views.OpenWindow<Win_CompetitionResult>(WindowID.Win_CompetitionResult)?.Fill(result.Won, result.Career, result.Ended, () => GoOn(result), text);
    }

    private static void GoOn(SeasonResult result)
    {
        if (result.IsPromoted || result.IsRelegated)
        {
            ShowExchange(result).Then(AskChampion);
            return;
        }
        result.Career.Controller.ShowNewSeasonView(result.Next, isOnCreate: false);
        AskChampion();

        void AskChampion()
        {
            if (result.Rank == 0) Win_Rating.CheckPopupRatingViewWhenChampion();
        }
    }

    /// <summary>Its button leads to the new season.</summary>
    private static Win_Relegation? ShowExchange(SeasonResult result)
    {
        var (higher, lower) = result.IsPromoted ? (result.Next, result.Ended) : (result.Ended, result.Next);
        var teams = result.Career.TeamManager;
        return Views.OpenWindow<Win_Relegation>(WindowID.Win_Relegation)?
            .Fill(higher.league, lower.league, result.Up.ConvertAll(teams.Team), result.Down.ConvertAll(teams.Team), result.Next, result.Career.LeagueProtos);
    }
}
