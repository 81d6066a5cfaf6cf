namespace HV;

public sealed partial class FixtureListData
{
    private const int StaminaPerDay = 5, CheatedMatches = 10;

    /// <summary>Goes on to the user's next fixture, once today's is settled. Without one a club career changes the season.</summary>
    /// <returns>The new day; null when a master league has only its pay day left.</returns>
    public Schedule? UpdateToNextMatchSchedule()
    {
        if (AdvanceWithinSeason() is { } day) return day;
        if (seasonInfo.IsMasterLeague) return null;
        seasonInfo.UpdateToNextSeason(this);
        return GetCurrentDay();
    }

    /// <summary>For developers: simulates ten fixtures, and leaves the last like a played one.</summary>
    public void CheatFinishTenMatch()
    {
        for (var played = 1; GetCurrentDayMatch() is { } match; played++)
        {
            match.FakeFinishMatch(CompetitionRules.UserBuff, currentScore: null);
            // A cup that has moved on already must not do so again.
            var isOpen = match.round == match.MatchManager.Round;
            if (isOpen && (played >= CheatedMatches || GetCurrentDay() == GetLastDay()))
            {
                var settlement = new CupMatchBase.MatchSettlementData(null, [match.homeScore, match.awayScore], match, match.Goals, match.Assists);
                seasonInfo.OnMatchExit(settlement, isFake: false, inGame: false);
                return;
            }
            if (isOpen && match.MatchManager is FACup cup) cup.UpdateToNextRound();
            if (AdvanceWithinSeason() == null) return;
        }
    }

    /// <summary>League rounds end here, cup rounds with the user's match. Cups that the user is out of go on as their days pass.</summary>
    internal Schedule? AdvanceWithinSeason()
    {
        if (GetCurrentDayMatch() is LeagueMatch today && today.round == league.Round) league.UpdateToNextRound();
        var now = seasonInfo.CurrentDate;
        foreach (var day in Schedules.Where(day => day.Date > now))
        {
            if (HasUserMatch(day)) return MoveTo(day);
            if (CupOf(day) is { } cup && cup.Round <= day.MatchRound) cup.UpdateToNextRound();
        }
        return null;
    }

    private Schedule MoveTo(Schedule day)
    {
        var club = teamManager.Team(UserTeamId);
        var rest = (day.Date - seasonInfo.CurrentDate).Days;
        foreach (var player in club.Players) player.UpdateStamina(-StaminaPerDay * rest);
        seasonInfo.ResetCurrentDate(day.Date);
        club.CheckPlayerInjury(league);
        return day;
    }
}
