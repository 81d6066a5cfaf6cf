using System.Numerics;
using Football;

namespace Bench.Figures;

using Match = Football.Match;

/// <summary>What the films show.</summary>
internal static class Situations
{
    private const int Referee = 22, Linesman = 23;

    public static readonly Situation[] All =
    [
        Kick("pass", m => m.Flight.Kind is KickKind.Short), Kick("through", m => m.Flight.Kind is KickKind.Through),
        Kick("longball", m => m.Flight.Kind is KickKind.Lofted), Kick("cross", m => m.Flight.Kind is KickKind.Cross),
        Kick("clear", m => m.Flight.Kind is KickKind.Clear),
        Kick("shot", m => m.Flight.Kind == KickKind.Shot), Kick("volley", m => m.Ball.Position.Z > 0.5f),
        Kick("header", _ => true, true), Kick("jump", m => m.Ball.Position.Z > 2, true),
        Action(BodyAction.Trap, 30), Action(BodyAction.Chest, 30), Action(BodyAction.Touch, 20), Action(BodyAction.Block, 30),
        Action(BodyAction.StandTackle, 20), Action(BodyAction.Slide, 20, 110), Action(BodyAction.Stumble, 10),
        Action(BodyAction.FallForward, 15, 150), Action(BodyAction.FallSide, 15, 150),
        Action(BodyAction.KeeperScoop, 20, 60), Action(BodyAction.KeeperPunch, 30, 40),
        Action(BodyAction.KeeperCatch, 20, 60), Action(BodyAction.KeeperCatchHigh, 20, 80),
        Action(BodyAction.KeeperLow, 20, 120), Action(BodyAction.KeeperMid, 20, 130), Action(BodyAction.KeeperHigh, 20, 130),
        Action(BodyAction.KeeperThrow, 20, 60), Action(BodyAction.KeeperDropKick, 30, 60), Action(BodyAction.ThrowIn, 40, 60),
        Action(BodyAction.Joy, 60, 140), Action(BodyAction.KneeSlide, 30, 230), Action(BodyAction.JoyWings), Action(BodyAction.JoyFist),
        Action(BodyAction.HeadDown, 20, 150), Action(BodyAction.Despair, 20, 180), Action(BodyAction.Protest, 20, 150),
        Action(BodyAction.HandsOnHips, 20, 150), Action(BodyAction.Wall, 30, 260),
        Restart("goalkick", EngineMessages.GameMode.GoalKick), Restart("freekick", EngineMessages.GameMode.FreeKick),
        Restart("corner", EngineMessages.GameMode.Corner),
        Restart("penalty", EngineMessages.GameMode.Penalty), Restart("kickoff", EngineMessages.GameMode.KickOff),
        Each("goal", 30, 330, (m, _, man) =>
            m.Restarts is { Stage: Stage.Stopped, Kind: EngineMessages.GameMode.KickOff } && m.Flight.Kicker == man && m.Flight.Kind == KickKind.Shot),
        Each("foul", 60, 130, (m, _, man) =>
            m.Restarts is { Stage: Stage.Stopped, Indirect: false, Kind: EngineMessages.GameMode.FreeKick or EngineMessages.GameMode.Penalty } restart
            && man.Side == restart.Side && man.Action is BodyAction.FallForward or BodyAction.FallSide && man.ActionStep <= 1),
        Each("claim", 50, 60, (m, _, man) => m.Live && m.Holder == man && man.IsKeeper && man.Action == BodyAction.KeeperHold && man.ActionStep <= 1),
        Each("turn", 60, 60, (m, past, man) => m.Owner == man && Bends(past, man, 50)),
        Each("run", 0, 66, (m, past, man) => m.Live && man.Velocity.Length() is > 5 and < 6 && Steady(past, man)),
        Each("sprint", 0, 50, (m, past, man) => m.Live && man.Velocity.Length() > 7.5f && Steady(past, man)),
        Each("jog", 0, 75, (m, past, man) => man.Velocity.Length() is > 2.8f and < 3.2f && Steady(past, man)),
        Each("walk", 0, 100, (_, past, man) => man.Velocity.Length() is > 1.2f and < 1.6f && Steady(past, man)),
        Each("start", 80, 60, (m, past, man) => m.Live && man.Velocity.Length() > 4.5f && past.Speed(man, 80) < 0.4f),
        Each("stop", 90, 40, (m, past, man) => m.Live && man.Velocity.Length() < 0.4f && past.Speed(man, 80) > 5),
        Each("backpedal", 30, 80, (m, past, man) => m.Live && Along(man) < -0.9f && man.Velocity.Length() > 2 && past.Speed(man, 40) > 1.5f),
        Each("sidestep", 30, 80, (m, past, man) => m.Live && MathF.Abs(Along(man)) < 0.3f && man.Velocity.Length() > 1.5f && past.Speed(man, 40) > 1.3f),
        Each("jockey", 40, 90, (m, _, man) =>
            m.Owner is { } owner && owner.Side != man.Side && man.Job == Job.Press && man.Looks && Vector2.Distance(man.Position, owner.Position) < 3),
        Each("keeper", 60, 100, (m, _, man) => m.Live && man.IsKeeper && Vector2.Distance(man.Position, m.Ball.Ground) is > 12 and < 18),
        Each("carry", 0, 120, (m, past, man) => m.Owner == man && man.Velocity.Length() > 4 && past.Speed(man, 60) > 3.5f && man.Action == BodyAction.None),
        Each("holdoff", 30, 60, (m, _, man) =>
            m.Owner == man && man.Action == BodyAction.None && man.Velocity.Length() > 3
            && m.Men.Any(other => other.Side != man.Side && IsBeside(other, man))),
        Each("stepround", 35, 45, (m, _, man) =>
            man.Action == BodyAction.None && man.Velocity.Length() > 1.5f
            && m.Men.Any(other => Lies(other) && Vector2.Distance(other.Position, man.Position) < 0.8f)),
        Each("wait", 400, 0, (m, past, man) => man.Velocity.Length() < 0.1f && past.Speed(man, 99) < 0.1f && past.Speed(man, 399) < 0.1f && !man.IsKeeper),
        Each("stand", 10, 190, (_, past, man) => man.Velocity.Length() < 0.1f && past.Speed(man, 150) < 0.1f && !man.IsKeeper),
        new("referee", 10, 260, (m, _) => m.Restarts is { Stage: Stage.Stopped, Kind: EngineMessages.GameMode.FreeKick } ? Referee : -1),
        new("linesman", 10, 160, (m, _) =>
            m.Restarts is { Stage: Stage.Stopped, Kind: EngineMessages.GameMode.ThrowIn } && m.Restarts.Spot.Y < 0 ? Linesman : -1),
    ];

    /// <summary>By its name, or a movement that somebody standing is ordered to do: "do:Clap".</summary>
    public static Situation? Find(string name)
    {
        var found = Array.Find(All, s => s.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (found is not null || !name.StartsWith("do:")) return found;
        return Find("stand")! with { Name = name, Ordered = Enum.Parse<BodyAction>(name[3..], true) };
    }

    private static Situation Action(BodyAction action, int before = 20, int after = 60) =>
        Each(action.ToString(), before, after, (_, _, man) => man.Action == action && man.ActionStep <= 1);

    private static Situation Kick(string name, Func<Match, bool> when, bool headed = false) => Each(name, 40, 50, (m, _, man) =>
        m.Flight.Kicker == man && m.Flight.Since == m.Now
        && m.Flight is { Restart: EngineMessages.GameMode.Normal } flight && flight.Headed == headed && when(m));

    private static Situation Restart(string name, EngineMessages.GameMode kind) =>
        Each(name, 100, 40, (m, _, man) => m.Flight.Kicker == man && m.Flight.Since == m.Now && m.Flight.Restart == kind);

    private static Situation Each(string name, int before, int after, Func<Match, Past, Man, bool> does) =>
        new(name, before, after, (match, past) => Array.Find(match.Men, man => !man.Off && does(match, past, man))?.Index ?? -1);

    private static float Along(Man man) => Vector2.Dot(man.Front, man.Velocity) / MathF.Max(man.Velocity.Length(), 0.01f);

    private static bool IsBeside(Man other, Man man) =>
        other is { Off: false, Action: BodyAction.None } && Vector2.Distance(other.Position, man.Position) < 0.95f
        && Vector2.Distance(other.Velocity, man.Velocity) < 2
        && MathF.Abs(Vector2.Dot(other.Position - man.Position, man.Front)) < 0.4f;

    private static bool Lies(Man man) =>
        man is { Action: BodyAction.FallForward or BodyAction.FallSide or BodyAction.Slide, ActionStep: > 35 and < 80 };

    private static bool Steady(Past past, Man man) => Vector2.Distance(past.Velocity(man, 60), man.Velocity) < 0.5f && man.Action == BodyAction.None;

    private static bool Bends(Past past, Man man, int steps)
    {
        Vector2 now = man.Velocity, then = past.Velocity(man, steps);
        return now.Length() > 2 && then.Length() > 2 && Vector2.Dot(now, then) / now.Length() / then.Length() < 0.3f;
    }
}
