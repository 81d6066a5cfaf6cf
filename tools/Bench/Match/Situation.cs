using System.Numerics;
using System.Text;
using Football;
using HV;

namespace Bench.Match;

/// <summary>A match in words, as the user sees it from his man: who is where, in metres right and up on the screen.</summary>
internal sealed class Situation(TestSample game, Football.Match match)
{
    private const float Sight = 45, Near = 20;

    public override string ToString()
    {
        var text = new StringBuilder();
        var score = $"{game.matchElapsedTime / 60:00}:{game.matchElapsedTime % 60:00} {game.Socres[0]}-{game.Socres[1]}";
        var keys = $"keys {(game.EnableInput ? "work" : "rest")}, {(game.Offensive ? "attacking" : "defending")}";
        text.AppendLine($"{score}, {match.Restarts.Stage} {match.Restarts.Kind}, {keys}");
        if (match.User.Selected is not { } me) return text.ToString();
        var goal = new Vector2(Pitch.HalfLength * me.Side.Direction, 0) - me.Position;
        var ball = match.Ball.Ground - me.Position;
        var whose = match.Owner == me ? "mine" : $"not mine, moving {Place(match.Ball.GroundVelocity)}";
        text.AppendLine($"I am {me.Slot} at {Place(me.Position)} running {Place(me.Velocity)}; goal {Place(goal)}; ball {Place(ball)} {whose}");
        text.Append("mates:");
        foreach (var man in match.Men.Where(m => Seen(m, me, Sight) && m.Side == me.Side).OrderBy(m => Vector2.Distance(m.Position, me.Position)))
            text.Append($"  {man.Slot} {Place(man.Position - me.Position)}{(match.Runs.Room(man) > 3 ? " free" : "")}{(man.Job == Job.Run ? " runs" : "")}");
        text.AppendLine().Append("them:");
        foreach (var man in match.Men.Where(m => Seen(m, me, Near) && m.Side != me.Side).OrderBy(m => Vector2.Distance(m.Position, me.Position)))
            text.Append($"  {(man.IsKeeper ? "keeper " : "")}{Place(man.Position - me.Position)}");
        return text.ToString();
    }

    private static bool Seen(Man man, Man me, float sight) => !man.Off && man != me && Vector2.Distance(man.Position, me.Position) < sight;

    private static string Place(Vector2 p) => $"{p.X:F0},{p.Y:F0}";
}
