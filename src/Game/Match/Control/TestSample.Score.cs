using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    public SceneObject uiCanvas = null!;
    public Label textTime = null!, leftTeam = null!, rightTeam = null!, score = null!;

    /// <summary>Its label tells the minutes that are added to a period.</summary>
    public CanvasGroup stoppageTime = null!;

    private readonly Scoreboard board;

    internal MatchScore Score { get; }

    public int[] Socres => Score.Total;

    /// <summary>Database ids.</summary>
    public int LastScorePlayerId => Score.Last.Playerid;
    public int LastAssistPlayerId => Score.Last.Assistid;

    /// <summary>0 home, 1 away.</summary>
    public int LastScoreTeamid => Score.Last.Teamid;

    /// <summary>The last goal was an own goal.</summary>
    public bool OwnGoal => Score.Last.OwnGoal;

    public List<Win_Statistics.GoalInfo> HomeGoalInfo => Score.Scorers[0];
    public List<Win_Statistics.GoalInfo> AwayGoalInfo => Score.Scorers[1];

    /// <summary>Whole seconds of match time.</summary>
    public int matchElapsedTime => board.Seconds;

    /// <summary>The team that is ahead, the home team when nobody is.</summary>
    public int GetLeaderId() => Socres[1] > Socres[0] ? Fixture.awayId : Fixture.homeId;

    public string GetTimeString(int minute, int second) => board.GetTimeString(minute, second);
    public void UpdateScoreboard() => board.Show(Fixture, Socres);
    public void HideSocreBoard() => board.Hide();
    public void ShowStoppageTime(int minutes) => board.ShowStoppageTime(minutes);

    /// <summary>False when only the score was corrected, which is no news for the listeners.</summary>
    private bool OnScore(MatchScoreChanged message)
    {
        if (Score.Take(message, inShootOut: CurrentMatchPhase == MatchPhase.Penalties))
        {
            MatchReports.CountGoal();
            ShowInterstitialAfterReplay = Match_goalInterstitial = true;
        }
        Snapshots.PrepareResumeMatch = false;
        UpdateScoreboard();
        return message.GoalInfo is { Teamid: >= 0 };
    }
}
