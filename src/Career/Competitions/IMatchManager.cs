namespace HV;

/// <summary>A competition: a league, a cup or the friendly matches.</summary>
public interface IMatchManager
{
    /// <summary>All fixtures, each at the place of its id.</summary>
    List<CupMatchBase> Matchs { get; }

    /// <summary>Tells windows that fixtures changed.</summary>
    Event OnMatchDataUpdate { get; }

    TeamsData? UserTeamData { get; }

    /// <summary>From 1.</summary>
    int Round { get; }

    int MaxRound { get; }
    MatchManagerType Type { get; }

    /// <summary>The name in the user's language.</summary>
    string Name { get; }

    /// <summary>Keeps competitions apart in the tables of a team.</summary>
    int GlobalId { get; }

    PlayerManager PlayerManager { get; }
    TeamDataManager TeamDataManager { get; }

    /// <summary>The career that the competition belongs to.</summary>
    RegionalLeague? RegionalLeague { get; }

    /// <summary>The file from which an interrupted match goes on.</summary>
    MatchSnapshot MatchSnapshot { get; }

    /// <summary>The user's setting from 0 to 4.</summary>
    int DifficultySetting { get; }

    /// <summary>Stamina that a match costs by the minute.</summary>
    float EnergyConsumptionPerMinutes { get; }

    float EnergyRecoveryPerRound { get; }

    /// <summary>How strong the match engine lets the opponents play.</summary>
    float Difficulty();

    /// <summary>The name of a round, -1 for the current one.</summary>
    string RoundName(int round);

    /// <summary>Builds all fixtures anew.</summary>
    void CreateNewCup();

    /// <summary>Builds all fixtures anew and forgets the user's team.</summary>
    void ResetCup();

    /// <summary>The user's fixture of the current round.</summary>
    CupMatchBase? GetNextMatch();

    List<CupMatchBase> GetMatchByRound(int round);

    /// <summary>Puts the user's team into the competition.</summary>
    void ArrangeUserTeam(int id);

    void UpdateToNextRound();

    /// <summary>Takes back the user's result of the current round.</summary>
    void ResetCurrentRound();

    /// <summary>Simulates the open fixtures of the current round.</summary>
    void FinishCurrentRound();

    void ChangeUserForamtion(string foramtion);
    void RecordUserMatch(int homeScore, int awayScore);

    /// <summary>Settles the players after a match outside a career.</summary>
    void RecordStatistics(CupMatchBase.MatchSettlementData data);
}
