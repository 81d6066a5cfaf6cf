namespace HV;

/// <summary>What leagues and cups have in common.</summary>
public static class CompetitionRules
{
    /// <summary>How much stronger the user's side is taken in a simulated match.</summary>
    public const float UserBuff = 1.2f;

    public const float EnergyPerMinute = 32f / 90, EnergyPerRound = 5;

    /// <summary>They follow the key of a competition in the list of awards.</summary>
    public const string ScorerAward = "_shooter", AssistAward = "_assistant";

    private const int StaminaAfterMatch = 25;

    public static void SimulateOpenMatches(IMatchManager competition, int round)
    {
        foreach (var match in competition.GetMatchByRound(round)) match.FakeFinishMatch(UserBuff, currentScore: null);
    }

    /// <summary>Outside a career no days pass, so the user's players recover at once.</summary>
    public static void RecoverStamina(CupMatchBase.MatchSettlementData data)
    {
        foreach (var player in (data.inGamePlayers ?? []).SelectMany(static side => side).Select(static player => player.clubPlayer))
        {
            if (player.TeamId == data.match.UserTeamId) player.UpdateStamina(-StaminaAfterMatch);
            else player.Reset();
        }
    }

    /// <summary>Sums the goals or assists of finished fixtures, most first. Of equals he leads who came first.</summary>
    public static List<HVKeyValuePair<ClubPlayer, int>> RankPlayers(IMatchManager competition, Func<CupMatchBase, IDictionary<int, int>> counts)
    {
        var totals = new OrderedDictionary<ClubPlayer, int>();
        foreach (var (id, count) in competition.Matchs.Where(static match => match.isFinished).SelectMany(counts))
            if (competition.PlayerManager.GetClubPlayerById(id) is { } player) totals[player] = totals.GetValueOrDefault(player) + count;
        return [.. totals.OrderByDescending(static total => total.Value).Select(static total => new HVKeyValuePair<ClubPlayer, int>(total.Key, total.Value))];
    }

    /// <summary>Records an award for the first of a list if he plays for the user, and answers him then.</summary>
    public static ClubPlayer? Award(List<HVKeyValuePair<ClubPlayer, int>> rank, int userTeam, string award, string seasonName, RegionalLeague? career)
    {
        if (rank is not [{ key: var best }, ..] || best.TeamId != userTeam) return null;
        HonorArchive.RecordPlayer(award, userTeam, best.id, seasonName, career);
        return best;
    }

    /// <summary>Tells a career its best assister, then its best scorer.</summary>
    public static void RecordBest(RegionalLeague career, params List<HVKeyValuePair<ClubPlayer, int>>[] ranks)
    {
        foreach (var rank in ranks.Where(static rank => rank.Count > 0)) career.RecordPlayerHonor(rank[0].key.id);
    }

    /// <summary>Where nothing is played, the four strongest or weakest share the luck: the first four, in a drawn order.</summary>
    public static List<TeamsData> DrawFirstFour(IEnumerable<TeamsData> teams, Rng rng) => rng.Shuffled(teams.Take(4));

    public static List<T> Shuffled<T>(this Rng rng, IEnumerable<T> items)
    {
        List<T> mixed = [.. items];
        rng.Shuffle(mixed);
        return mixed;
    }

    /// <summary>A team that a table or a save of this game names.</summary>
    public static TeamsData Team(this TeamDataManager teams, int id) =>
        teams.GetTeamDataById(id) ?? throw new InvalidDataException($"The team {id} is unknown.");

    /// <summary>The stamp of a save that is played now.</summary>
    public static long RecordTimeNow() => (long)(Clock.Local() - Utils.epochTime).TotalSeconds;
}
