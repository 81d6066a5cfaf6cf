namespace HV;

public sealed partial class RegionalLeague
{
    /// <summary>Stamina that a match costs a player who is quite exhausted.</summary>
    private const float MatchCost = 30;

    /// <summary>Settles the players at the final whistle.</summary>
    public void OnMatchFinish(CupMatchBase.MatchSettlementData data)
    {
        MatchManagerHelper.SettlePlayerInfo(data, MatchCost);
        AddExperience(data);
    }

    /// <param name="isFake">The match was simulated.</param>
    /// <param name="inGame">The user comes from the stadium.</param>
    public void OnMatchExit(CupMatchBase.MatchSettlementData data, bool isFake, bool inGame) =>
        RegionalLeagueManager.Instance.MatchLeft(FinishMatchDay(data.match) with { IsFake = isFake, InGame = inGame });

    /// <summary>All that leaving a match changes, without showing it.</summary>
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
}
