using System.Text;
using HV;

namespace Bench.Match;

/// <summary>A match in words: who has the ball and where everybody is, in metres from the middle, the user's side first.</summary>
internal sealed class Situation
{
    private readonly TestSample match;
    private int chosen = -1;

    public Situation(TestSample match)
    {
        this.match = match;
        match.frameUpdator += frame => chosen = frame.SelectedPlayerIdsLength > 0 ? frame.SelectedPlayerIds(0) : -1;
    }

    public bool Of(TestSample? other) => other == match;

    public override string ToString()
    {
        var text = new StringBuilder();
        var mode = CameraSetting.Instance?.CurrentGameMode;
        text.AppendLine($"{match.matchElapsedTime / 60:00}:{match.matchElapsedTime % 60:00} {match.Socres[0]}-{match.Socres[1]}, the user plays {(match.UserTeamId == 0 ? "home" : "away")}, {match.CurrentState}, {mode}, keys {(match.EnableInput ? "work" : "rest")}, {(match.Offensive ? "attacking" : "defending")}");
        text.AppendLine($"goal to score in at x {(match.UserTeamId == 0 ? match.HomeGoalNet : -match.HomeGoalNet)}; ball {Place(match.Ball.Position)} height {match.Ball.Position.Y:F1}");
        foreach (var side in new[] { match.UserTeamId, match.OpponentId })
        {
            text.Append(side == match.UserTeamId ? "own:  " : "them: ");
            text.AppendJoin("  ", match.inGamePlayers[side].Where(static p => p.playerBoneHolder != null)
                .Select(p => $"{(p.aiMatchPlayerId == chosen ? "*" : "")}{p.clubPlayer.CoatNum} {Place(p.playerBoneHolder!.Transform.Position)}"));
            text.AppendLine();
        }
        return text.ToString().TrimEnd();
    }

    private static string Place(System.Numerics.Vector3 p) => $"({p.X:F0},{p.Z:F0})";
}
