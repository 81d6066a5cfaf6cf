using System.Globalization;
using System.Numerics;
using Football;

namespace Bench.Match;

/// <summary>Notes what happens between two commands: kicks, who wins the ball, whom the user controls, restarts and goals.</summary>
internal sealed class Diary
{
    private readonly List<string> lines = [];
    private Man? owner, selected;
    private int kickedAt, goals;
    private Stage stage = Stage.Break;
    private readonly BodyAction[] actions = new BodyAction[22];

    public void Look()
    {
        if (Library.Match is not { } match) return;
        if (match.Restarts.Stage != stage)
        {
            stage = match.Restarts.Stage;
            Note(match, stage == Stage.Live ? "play" : $"{stage} {match.Restarts.Kind} for {Who(match, match.Restarts.Taker)}");
        }
        if (match.Sides[0].Score + match.Sides[1].Score is var now && now != goals)
        {
            goals = now;
            Note(match, $"GOAL {match.Sides[0].Score}-{match.Sides[1].Score}");
        }
        if (match.Flight.Kicker is { } kicker && match.Flight.Since != kickedAt)
        {
            kickedAt = match.Flight.Since;
            var kick = $"{match.Flight.Kind}{(match.Flight.Headed ? " with his head" : "")}";
            var receiver = match.Flight.Receiver is { } to ? $" for {Who(match, to)}" : "";
            Note(match, $"{Who(match, kicker)} {kick} to {Place(match.Flight.Target)}{receiver} at {match.Ball.Speed:F0} m/s");
        }
        if ((match.Owner ?? match.Holder) is { } has && has != owner)
            Note(match, $"{Who(match, has)} has the ball{(match.Holder == has ? " in his hands" : "")} at {Place(match.Ball.Ground)}");
        owner = match.Owner ?? match.Holder;
        foreach (var man in match.Men)
        {
            if (man.Action != actions[man.Index] && man.Action is BodyAction.StandTackle or BodyAction.Slide or BodyAction.Stumble
                or BodyAction.FallForward or BodyAction.KeeperLow or BodyAction.KeeperMid or BodyAction.KeeperHigh)
                Note(match, $"{Who(match, man)} {man.Action} at {Place(man.Position)}");
            actions[man.Index] = man.Action;
        }
        if (match.User.Selected is { } chosen && chosen != selected)
        {
            selected = chosen;
            Note(match, $"the user controls {Who(match, chosen)}, {Vector2.Distance(chosen.Position, match.Ball.Ground):F0} m from the ball");
        }
    }

    public void Print()
    {
        foreach (var line in lines) Console.WriteLine(line);
        lines.Clear();
    }

    public void Note(string text)
    {
        if (Library.Match is { } match) Note(match, text);
    }

    /// <summary>Where the user's man and the ball are and go.</summary>
    public void NoteMan()
    {
        if (Library.Match is not { User.Selected: { } man } match) return;
        var (ball, speed) = (match.Ball.Ground - man.Position, match.Ball.GroundVelocity);
        var own = FormattableString.Invariant($"at {man.Position.X:F1},{man.Position.Y:F1} running {man.Velocity.X:F1},{man.Velocity.Y:F1}");
        Note(match, string.Create(CultureInfo.InvariantCulture, $"{own}, the ball {ball.X:F1},{ball.Y:F1} from him rolling {speed.X:F1},{speed.Y:F1}"));
    }

    private void Note(Football.Match match, string text) => lines.Add(string.Create(CultureInfo.InvariantCulture, $"  {match.Now / 100f:F2} {text}"));

    private static string Who(Football.Match match, Man man) => $"{(man.Side.Index == match.Setup.GameTeam ? "mine" : "them")} {man.Slot}";

    private static string Place(Vector2 at) => $"({at.X:F0},{at.Y:F0})";
}
