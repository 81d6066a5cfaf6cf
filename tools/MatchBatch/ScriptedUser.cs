using System.Numerics;
using Google.Protobuf;

namespace MatchBatch;

/// <summary>
/// A simple player at the keys: runs at the goal, passes when somebody blocks his way, shoots when he is close, presses without the ball.
/// He sees the match but acts only through messages.
/// </summary>
internal sealed class ScriptedUser(Engine engine, UserStyle style = UserStyle.Usual)
{
    private readonly List<InputEvent> events = [];
    private InputFunction? held;
    private int releaseAt, restUntil;
    private bool pressing, sprinting;
    private Vector2 stick;

    /// <summary>Decides, and asks for the next frames.</summary>
    public void Play(int frames)
    {
        var match = engine.Match!;
        events.Clear();
        if (held is { } key && match.Now >= releaseAt)
        {
            Add(InputEventType.KeyUp, key);
            held = null;
            restUntil = match.Now + 30;
        }
        if (match.User.Selected is { } man) Decide(match, man);
        events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = stick.X * 0.5f });
        events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical, Jaxisvalue = -stick.Y * 0.5f });
        engine.Receive((ushort)OpCode.RequestData, new InputData { NeedFramecount = frames, Events = { events } }.ToByteArray());
    }

    private void Decide(Match match, Man man)
    {
        var attacks = match.Owner == man || match.Holder == man || (!match.Live && match.Restarts.Taker == man);
        if (style != UserStyle.Stays && pressing == attacks)
        {
            pressing = !attacks;
            Add(pressing ? InputEventType.KeyDown : InputEventType.KeyUp, InputFunction.Pressure);
        }
        var goal = new Vector2(55 * man.Side.Direction, 0);
        if (held is not null) return;
        stick = attacks ? Vector2.Normalize(Aim(man, goal) - man.Position) : default;
        if (match.Now < restUntil) return;
        if (!attacks)
        {
            if (style == UserStyle.Slides && Vector2.Distance(man.Position, match.Ball.Ground) < 2.2f) Press(InputFunction.Sliding, 10, match.Now);
            return;
        }
        if (style == UserStyle.Runs && match.Live && !sprinting) Add(InputEventType.KeyDown, InputFunction.Sprint);
        sprinting |= style == UserStyle.Runs;
        var own = man.Position.X * man.Side.Direction;
        if (Vector2.Distance(goal, man.Position) < 19 || style == UserStyle.ShootsFromAfar && own > 5 && match.Live) Press(InputFunction.Shot, style == UserStyle.ShootsFromAfar ? 50 : 25, match.Now);
        else if (style == UserStyle.Crosses && own > 40) Press(InputFunction.Highpass, 20, match.Now);
        else if (style is UserStyle.Runs or UserStyle.Crosses && match.Live) return;
        else if (!match.Live || Blocked(man))
        {
            var mate = man.Side.Men.Where(m => !m.Off && m != man && !m.IsKeeper).OrderBy(m => Cost(man, m, goal)).First();
            stick = Vector2.Normalize(mate.Position - man.Position);
            Press(InputFunction.Shortpass, 12, match.Now);
        }
    }

    private Vector2 Aim(Man man, Vector2 goal)
    {
        if (style != UserStyle.Crosses) return goal;
        var wing = new Vector2(goal.X * 0.8f, man.Position.Y > 0 ? 30 : -30);
        return man.Position.X * man.Side.Direction > 40 ? goal with { X = goal.X * 0.85f } : wing;
    }

    private static bool Blocked(Man man)
    {
        var ahead = man.Position + Vector2.Normalize(new Vector2(55 * man.Side.Direction, 0) - man.Position) * 2;
        return man.Side.Other.Men.Any(o => !o.Off && Vector2.Distance(o.Position, ahead) < 2);
    }

    private static float Cost(Man man, Man mate, Vector2 goal) =>
        Vector2.Distance(mate.Position, goal) + Vector2.Distance(mate.Position, man.Position)
        - 3 * Math.Min(6, man.Side.Other.Men.Where(o => !o.Off).Min(o => Vector2.Distance(o.Position, mate.Position)));

    private void Press(InputFunction key, int steps, int now)
    {
        held = key;
        releaseAt = now + steps;
        Add(InputEventType.KeyDown, key);
    }

    private void Add(InputEventType type, InputFunction key) => events.Add(new InputEvent { Type = type, Func = key });
}
