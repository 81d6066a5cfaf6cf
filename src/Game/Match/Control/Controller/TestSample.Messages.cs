using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    public MatchPhase CurrentMatchPhase { get; private set; } = MatchPhase._1StHalf;
    public int[] Socres { get; } = [0, 0];
    public bool Offensive { get; private set; } = true;

    /// <summary>Database ids.</summary>
    public int LastScorePlayerId { get; private set; }
    public int LastAssistPlayerId { get; private set; }

    /// <summary>0 home, 1 away.</summary>
    public int LastScoreTeamid { get; private set; }

    /// <summary>The last goal was an own goal.</summary>
    public bool OwnGoal { get; private set; }

    /// <summary>The scorers and the minutes of their goals.</summary>
    public List<(ClubPlayer Player, int Minute)> HomeGoalInfo { get; } = [];
    public List<(ClubPlayer Player, int Minute)> AwayGoalInfo { get; } = [];

    /// <summary>The x of the goal that the home team attacks.</summary>
    public float HomeGoalNet => CurrentMatchPhase is MatchPhase._1StHalf or MatchPhase._1StExtraTime ? 55 : -55;
}
