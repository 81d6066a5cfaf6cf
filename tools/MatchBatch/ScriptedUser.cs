using System.Numerics;
using Google.Protobuf;

namespace MatchBatch;

/// <summary>
/// A simple player at the keys: runs at the goal, passes when somebody blocks his way, shoots when he is close, presses without the ball.
/// He sees the match but acts only through messages.
/// </summary>
internal sealed class ScriptedUser(Engine engine, UserStyle style = UserStyle.Usual)
{
    private const int TurnSteps = 20, ThroughSteps = 40;

    private readonly List<InputEvent> events = [];
    private InputFunction? held;
    private int releaseAt, restUntil, looksAt, thereAt, tapAt;
    private bool pressing, sprinting;
    private Vector2 stick;

    /// <summary>Decides, and asks for the next frames.</summary>
    public void Play(int frames) => engine.Receive((ushort)OpCode.RequestData, Input(frames).ToByteArray());

    public InputData Input(int frames)
    {
        var match = engine.Match!;
        events.Clear();
        if (held is { } key && match.Now >= releaseAt)
        {
            Add(InputEventType.KeyUp, key);
            held = null;
            restUntil = match.Now + 30;
        }
        if (style != UserStyle.Idle && match.User.Selected is { } man && match.Now >= looksAt) Decide(match, man);
        if (style == UserStyle.Beginner && match.Now >= looksAt)
        {
            looksAt = match.Now + 50;
            if (stick != default) stick = Trainee.Arrows(stick);
        }
        events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = stick.X * 0.5f });
        events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical, Jaxisvalue = -stick.Y * 0.5f });
        return new InputData { NeedFramecount = frames, Events = { events } };
    }

    private void Decide(Match match, Man man)
    {
        var attacks = match.Owner == man || match.Holder == man || (!match.Live && match.Restarts.Taker == man);
        var presses = !attacks && style is not (UserStyle.Stays or UserStyle.Tackles) && (style != UserStyle.Beginner || match.Now % 600 < 300);
        if (pressing != presses)
        {
            pressing = presses;
            Add(pressing ? InputEventType.KeyDown : InputEventType.KeyUp, InputFunction.Pressure);
        }
        var goal = man.Side.Goal;
        if (style == UserStyle.Presses && !sprinting)
        {
            sprinting = true;
            Add(InputEventType.KeyDown, InputFunction.Sprint);
        }
        if (held is not null) return;
        stick = attacks ? Vector2.Normalize(Aim(man, goal) - man.Position) : default;
        if (!attacks && (style == UserStyle.Presses || (style == UserStyle.Beginner && !presses))) stick = Calc.Unit(match.Ball.Ground - man.Position);
        if (style == UserStyle.Tackles && !attacks) stick = Approach(match, man);
        if (style == UserStyle.Circles && match.Owner == man) stick = Calc.Rotate(Vector2.UnitX, match.Now / TurnSteps * MathF.PI / 4);
        if (style == UserStyle.Dodges && attacks) stick = Dodge(man, stick);
        if (match.Now < restUntil) return;
        if (!attacks)
        {
            if (style == UserStyle.Tackles) TapInTime(match, man);
            if (style == UserStyle.Slides && Vector2.Distance(man.Position, match.Ball.Ground) < 2.2f) Press(InputFunction.Sliding, 10, match.Now);
            return;
        }
        if (style == UserStyle.Circles && match.Owner == man) return;
        if (style == UserStyle.Blind && match.Live)
        {
            PlayBlindly(Vector2.Distance(goal, man.Position), match.Now);
            return;
        }
        if (style == UserStyle.CutsBack && match.Owner == man)
        {
            CutBack(man, match.Now);
            return;
        }
        var runs = style is UserStyle.Runs or UserStyle.Dodges or UserStyle.Crosses && match.Live && match.Holder != man;
        if (runs && !sprinting) Add(InputEventType.KeyDown, InputFunction.Sprint);
        sprinting |= runs;
        var own = man.Position.X * man.Side.Direction;
        var fromAfar = style == UserStyle.ShootsFromAfar;
        if (Vector2.Distance(goal, man.Position) < 19 || (fromAfar && own > 5 && match.Live)) Press(InputFunction.Shot, fromAfar ? 50 : 25, match.Now);
        else if (style == UserStyle.Crosses && own > 40) Press(InputFunction.Highpass, 20, match.Now);
        else if (runs) return;
        else if (!match.Live || Blocked(man))
        {
            var mate = man.Side.Men.Where(m => !m.Off && m != man && !m.IsKeeper).OrderBy(m => Cost(man, m, goal)).First();
            stick = Vector2.Normalize(mate.Position - man.Position);
            Press(InputFunction.Shortpass, 12, match.Now);
        }
    }

    /// <summary>To the ball from the side of his own goal, and no further than a leg's length.</summary>
    private static Vector2 Approach(Match match, Man man)
    {
        const float leg = 1.1f, there = 0.5f;
        var ball = match.Ball.Ground + match.Ball.GroundVelocity * 0.2f;
        var gap = ball + (match.Owner is null ? default : Pressing.ToGoal(man.Side, ball) * leg) - man.Position;
        return gap.Length() < there ? default : Trainee.Arrows(gap);
    }

    /// <summary>His finger follows his eyes a quarter of a second later.</summary>
    private void TapInTime(Match match, Man man)
    {
        const float reach = 1.5f;
        const int reaction = 25;
        if (tapAt > 0 && match.Now >= tapAt)
        {
            tapAt = 0;
            Press(InputFunction.Pressure, 10, match.Now);
        }
        else if (tapAt == 0 && match.Owner is { } owner && owner.Side != man.Side && Vector2.Distance(man.Position, match.Ball.Ground) < reach)
            tapAt = match.Now + reaction;
    }

    private void PlayBlindly(float toGoal, int now)
    {
        if (toGoal < 17) Press(InputFunction.Shot, 25, now);
        else if (toGoal > 25) Press(InputFunction.Longpass, ThroughSteps, now);
    }

    private void CutBack(Man man, int now)
    {
        const float byline = 47;
        const int looksAround = 120;
        var own = man.Position * man.Side.Direction;
        if (own.X < byline)
        {
            stick = Calc.Unit(new Vector2(byline + 3, own.Y > 0 ? 20 : -20) - own) * man.Side.Direction;
            thereAt = now;
            return;
        }
        stick = default;
        if (now - thereAt < looksAround) return;
        stick = Calc.Unit(new Vector2(44, 0) - own) * man.Side.Direction;
        Press(InputFunction.Shortpass, 20, now);
    }

    private Vector2 Aim(Man man, Vector2 goal)
    {
        if (style != UserStyle.Crosses) return goal;
        var wing = new Vector2(goal.X * 0.8f, man.Position.Y > 0 ? 30 : -30);
        return man.Position.X * man.Side.Direction > 40 ? goal with { X = goal.X * 0.85f } : wing;
    }

    private static Vector2 Dodge(Man man, Vector2 way)
    {
        foreach (var other in man.Side.Other.Men)
        {
            var gap = other.Position - man.Position;
            var aside = Calc.Cross(way, gap);
            if (!other.Off && Vector2.Dot(gap, way) is > 0.5f and < 6 && MathF.Abs(aside) < 2) return Calc.Rotate(way, aside > 0 ? -0.7f : 0.7f);
        }
        return way;
    }

    private static bool Blocked(Man man)
    {
        var ahead = man.Position + Vector2.Normalize(man.Side.Goal - man.Position) * 2;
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
