using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    private const int MinuteMilliseconds = 60000;

    /// <summary>Goals and assists of this match by club player id, without own goals and those of a shoot-out.</summary>
    private readonly Dictionary<int, int> Goals = [], Assists = [];

    public int[] Socres { get; } = [0, 0];

    /// <summary>Those of the score that fell in a shoot-out.</summary>
    internal int[] ShootOutGoals { get; } = [0, 0];

    /// <summary>Database ids.</summary>
    public int LastScorePlayerId { get; private set; }
    public int LastAssistPlayerId { get; private set; }

    /// <summary>0 home, 1 away.</summary>
    public int LastScoreTeamid { get; private set; }

    /// <summary>The last goal was an own goal.</summary>
    public bool OwnGoal { get; private set; }

    public List<Win_Statistics.GoalInfo> HomeGoalInfo { get; } = [];
    public List<Win_Statistics.GoalInfo> AwayGoalInfo { get; } = [];

    /// <summary>False when only the score was corrected, which is no news for the listeners.</summary>
    private bool OnScore(MatchScoreChanged message)
    {
        if (message.Scores.Count < 2) throw new InvalidDataException("A score has two numbers.");
        (Socres[0], Socres[1]) = (message.Scores[0], message.Scores[1]);
        if (message.GoalInfo is { } goal) CountGoal(goal);
        Snapshots.PrepareResumeMatch = false;
        UpdateScoreboard();
        return message.GoalInfo is { Teamid: >= 0 };
    }

    private void CountGoal(GoalInfo goal)
    {
        (LastScorePlayerId, LastAssistPlayerId, LastScoreTeamid, OwnGoal) = (goal.Playerid, goal.Assistid, goal.Teamid, goal.OwnGoal);
        if (goal.Teamid < 0) return;
        var scorer = getPlayerByClubPlayerId(goal.Playerid);
        var inPlay = CurrentMatchPhase != MatchPhase.Penalties;
        if (inPlay) Credit(goal);
        else ShootOutGoals[goal.Teamid == 0 ? 0 : 1]++;
        var scorers = goal.Teamid == 0 ? HomeGoalInfo : AwayGoalInfo;
        if (scorer != null) scorers.Add(new Win_Statistics.GoalInfo(scorer.clubPlayer, goal.Time / MinuteMilliseconds, inShootOut: !inPlay, own: OwnGoal));
        if (!inPlay) return;
        var counter = "goalCount" + MatchManager.GetLogTag();
        EasySave.SetInt(counter, EasySave.GetInt(counter) + 1);
        ShowInterstitialAfterReplay = Match_goalInterstitial = true;
    }

    private void Credit(GoalInfo goal)
    {
        if (goal.OwnGoal) return;
        Count(Goals, getPlayerByClubPlayerId(goal.Playerid));
        Count(Assists, getPlayerByClubPlayerId(goal.Assistid));
    }

    private static void Count(Dictionary<int, int> counts, InGamePlayer? player)
    {
        if (player != null) counts[player.clubPlayer.id] = counts.GetValueOrDefault(player.clubPlayer.id) + 1;
    }

    /// <summary>A second yellow card is a red one too.</summary>
    private void OnFoul(FoulEvent foul)
    {
        if (getPlayerByClubPlayerId(foul.FoulPlayerId) is not { clubPlayer: var player } booked) return;
        switch ((FoulType)foul.FoulType)
        {
            case FoulType.Yellow:
                if (player.YellowCard > 0) player.RedCard = 1;
                player.YellowCard = 1;
                break;
            case FoulType.Red: player.RedCard = 1; break;
            default: return;
        }
        Snapshots.NoteCards(booked);
    }

    private void UpdateCards()
    {
        foreach (var player in inGamePlayers.SelectMany(static team => team)) player.UpdateCardIndo();
    }
}
