namespace HV;

public sealed partial class RegionalLeague
{
    /// <summary>Stamina that a match costs a player who is quite exhausted.</summary>
    private const float MatchCost = 30;

    /// <summary>The day was finished at the whistle; its windows wait until the user leaves the match.</summary>
    private MatchExit? finishedDay;

    /// <summary>Settles the players at the final whistle.</summary>
    public void OnMatchFinish(CupMatchBase.MatchSettlementData data)
    {
        MatchManagerHelper.SettlePlayerInfo(data, MatchCost);
        AddExperience(data);
    }

    /// <param name="isFake">The match was simulated.</param>
    /// <param name="inGame">The user comes from the stadium.</param>
    public void OnMatchExit(CupMatchBase.MatchSettlementData data, bool isFake, bool inGame)
    {
        var exit = finishedDay?.Match == data.match ? finishedDay : FinishMatchDay(data.match);
        finishedDay = null;
        RegionalLeagueManager.Instance.MatchLeft(exit with { IsFake = isFake, InGame = inGame });
    }

    internal void FinishDay(CupMatchBase match) => finishedDay = FinishMatchDay(match);

    /// <summary>All that a match changes besides its own result, without showing it.</summary>
    internal MatchExit FinishMatchDay(CupMatchBase match)
    {
        var competition = match.MatchManager;
        var cup = competition as FACup;
        var league = competition as League;
        competition.FinishCurrentRound();
        cup?.UpdateToNextRound();
        if (cup?.IsFinish() ?? league?.IsFinish() ?? false) competitionFinshListener.ForEach(l => l.OnCompetitionFinish(competition));

        var isLastDay = GetCurrentFixtureList()?.GetLastDay()?.Date == CurrentDate;
        match.UserTeam?.OnMatchFinish();
        var award = cup?.CheckPlayerHonor(SeasonName, SeasonIsFinish: false) ?? league?.CheckPlayerHonor(SeasonName, SeasonIsFinish: false);
        listener.ForEach(l => l.OnMatchFinish(match));
        listener.ForEach(static l => l.OnUpdateRound());
        return new MatchExit(this, match, isLastDay, award);
    }

    /// <summary>Saves of older games may hold a match that was closed between its whistle and the way out. It gets the rest of its day.</summary>
    private void FinishDayLeftOpen()
    {
        if (GetCurrentFixtureList()?.GetCurrentDayMatch() is not { isFinished: true } match) return;
        var round = match.MatchManager.GetMatchByRound(match.round);
        var cupWaits = match.MatchManager is FACup cup && cup.IsRoundLeftOpen && cup.Round < cup.MaxRound;
        if (cupWaits || round.Exists(static other => !other.isFinished)) FinishMatchDay(match);
    }
}
