using System.Numerics;

namespace MatchBatch;

/// <summary>Somebody who looks at nobody: he knows only where his own man is and whether he has the ball. He always presses without it.</summary>
internal sealed class BlindUser(Match match)
{
    /// <summary>Until he notices that he has won or lost the ball.</summary>
    private const int NoticeSteps = 16;

    private readonly List<InputEvent> events = [];
    private readonly HashSet<InputFunction> held = [];
    private Vector2 stick;
    private InputFunction? tapped;
    private int releaseAt, restUntil, changedAt;
    private bool had;

    public int Now => match.Now;

    public bool HasBall => match.Owner == Man || match.Holder == Man;

    /// <summary>A pass is on its way to his man.</summary>
    public bool IsReceiving => match.Flight.Open && match.Flight.Receiver == Man;

    /// <summary>His man's place in his own view: x to the goal, y to the left.</summary>
    public Vector2 Place => Man.Position * match.Sides[0].Direction;

    public float ToGoal => Vector2.Distance(Place, new(55, 0));

    /// <summary>Seconds since the ball came to him or left him.</summary>
    public float Since => (Now - changedAt) * Ball.Step;

    public bool Leads => match.Sides[0].Score > match.Sides[1].Score;

    private Man Man => match.User.Selected!;

    /// <summary>Eight directions, as arrow keys have.</summary>
    public void Steer(float x, float y) => stick = x == 0 && y == 0 ? default : Trainee.Arrows(new Vector2(x, y) * match.Sides[0].Direction);

    public void SteerTo(float x, float y) => Steer(x - Place.X, y - Place.Y);

    public void Hold(InputFunction key, bool down = true)
    {
        if (down && held.Add(key)) Add(InputEventType.KeyDown, key);
        else if (!down && held.Remove(key)) Add(InputEventType.KeyUp, key);
    }

    /// <summary>Presses a key for so many steps, and then none for a while.</summary>
    public void Tap(InputFunction key, int steps, int rest = 25)
    {
        if (Now < restUntil || tapped is not null) return;
        Add(InputEventType.KeyDown, key);
        (tapped, releaseAt, restUntil) = (key, Now + steps, Now + steps + rest);
    }

    public InputData Input(Action<BlindUser> trick)
    {
        events.Clear();
        if (tapped is { } key && Now >= releaseAt)
        {
            Add(InputEventType.KeyUp, key);
            tapped = null;
        }
        if (match.User.Selected is not null) Think(trick);
        events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = stick.X * 0.5f });
        events.Add(new InputEvent { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical, Jaxisvalue = -stick.Y * 0.5f });
        return new InputData { Events = { events } };
    }

    private void Think(Action<BlindUser> trick)
    {
        if (HasBall != had) (had, changedAt) = (HasBall, Now);
        if (HasBall && Now - changedAt < NoticeSteps) return;
        var presses = !HasBall && match.Live && !IsReceiving;
        Hold(InputFunction.Pressure, presses);
        if (presses) stick = default;
        if (match.Live) trick(this);
        else TakeRestart();
    }

    private void TakeRestart()
    {
        stick = default;
        if (match.Restarts.Taker != Man || match.Restarts.Stage != Stage.Ready) return;
        const int rest = 200;
        switch (match.Restarts.Kind)
        {
            case GameMode.Penalty:
                Steer(0, 1);
                Tap(InputFunction.Shot, 25, rest);
                break;
            case GameMode.Corner:
                SteerTo(46, 0);
                Tap(InputFunction.Highpass, 25, rest);
                break;
            default:
                SteerTo(55, 0);
                Tap(ToGoal < 27 ? InputFunction.Shot : InputFunction.Shortpass, 15, rest);
                break;
        }
    }

    private void Add(InputEventType type, InputFunction key) => events.Add(new InputEvent { Type = type, Func = key });
}
