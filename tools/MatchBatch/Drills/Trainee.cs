/*
 * Drives an engine through the same kind of messages as a client: the constructor starts a match
 * with a user in it, and after that keys and arrows go in as input events. Time moves only through
 * Send, which hands over events together with the number of steps to play, so an exercise is a
 * plain sequence of calls. Results are read straight from Match and Man.
 */
using System.Numerics;
using Google.Protobuf;

namespace MatchBatch;

/// <summary>Somebody at the keys of an engine, for exercises: he gets the ball at a place of the trainer's choice.</summary>
internal sealed class Trainee
{
    /// <summary>
    /// Both callbacks drop what the engine sends.
    /// </summary>
    private readonly Engine engine = new(static _ => { }, static (_, _) => { });

    public Trainee(float difficulty, ulong seed)
    {
        engine.Receive((ushort)OpCode.StartMatch, SampleMatch.WithUser(5, 75, 75, difficulty, seed).ToByteArray());
        Wait(400);
    }

    /// <summary>
    /// Filled by the start message in the constructor, which therefore has to come first.
    /// </summary>
    public Match Match => engine.Match!;

    public Man? Man => Match.User.Selected;

    /// <summary>Arrow keys know eight directions.</summary>
    public static Vector2 Arrows(Vector2 way) => Calc.Direction(MathF.Round(Calc.Angle(way) / (MathF.PI / 4)) * (MathF.PI / 4));

    public void GetBall(Vector2 at)
    {
        // The place is given in the view of the attacking side, and its direction turns it into
        // pitch coordinates.
        Match.Restarts.GoOn(GameMode.Normal, Match.Sides[0], at * Match.Sides[0].Direction);
        Wait(1);
    }

    public void SendOpponentsAway()
    {
        foreach (var other in Match.Sides[1].Men)
        {
            // The slot spreads them along the line: slot 0 stands at y -35, slot 10 at -25.
            other.Put(new(54, other.Slot - 35), 0);
            other.BusyUntil = int.MaxValue;
        }
    }

    public void Wait(int steps) => Send(steps);

    /// <summary>
    /// The vertical axis runs against the pitch's y, hence the minus. A zero vector centres the
    /// stick.
    /// </summary>
    public void Steer(Vector2 way, int steps) => Send(steps,
        new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = way.X },
        new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical, Jaxisvalue = -way.Y });

    public void Press(InputFunction key, int steps) => Send(steps, new InputEvent { Type = InputEventType.KeyDown, Func = key });

    public void Release(InputFunction key, int steps = 1) => Send(steps, new InputEvent { Type = InputEventType.KeyUp, Func = key });

    /// <summary>Waits until something happens; false if it doesn't.</summary>
    public bool Until(Func<bool> done, int most)
    {
        // The condition is tested before each step, so one that already holds costs no time. It is
        // asked again at the end and must not change anything.
        for (var i = 0; i < most && !done(); i++) Wait(1);
        return done();
    }

    private void Send(int steps, params InputEvent[] events) =>
        engine.Receive((ushort)OpCode.RequestData, new InputData { NeedFramecount = steps, Events = { events } }.ToByteArray());
}
