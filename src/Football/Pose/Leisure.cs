using System.Numerics;

namespace Football;

/// <summary>What a man does with his hands while the ball is elsewhere: he rests them, directs others, or calls for it as he starts a run.</summary>
internal sealed class Leisure(int number)
{
    private const float FarBall = 8, Standing = 0.3f, Tired = 0.45f, Running = 4;

    /// <summary>Nobody bends down or stands on one leg with the ball in play nearer than this.</summary>
    private const float SafeBall = 35;
    private const int Spell = 430, Clapping = 220, Calling = 100, BetweenCalls = 600;

    private static readonly BodyAction[] Habits =
    [
        BodyAction.HandsOnHips, BodyAction.PullSock, BodyAction.None, BodyAction.Direct, BodyAction.HandsBehind, BodyAction.AirShirt, BodyAction.HandOnHip,
        BodyAction.StretchThigh, BodyAction.None, BodyAction.WipeBrow, BodyAction.HandsBehind, BodyAction.Clap, BodyAction.None,
    ];

    private readonly int patience = 70 + number * 37 % 110;
    private int still, called = BetweenCalls;
    private bool callsLeft;

    public BodyState Fill(in BodyState state, Vector3 ball, int age)
    {
        var toBall = Calc.Flat(ball) - state.Position;
        var free = state is { Action: BodyAction.None, Guard: 0, Steered: false } && Calc.Length(toBall) > FarBall;
        var speed = Calc.Length(state.Velocity);

        // Who is put in his place has been standing there for a while.
        still = !free || speed > Standing ? 0 : state.Teleported ? patience + Spell : still + 1;
        if (++called > BetweenCalls && free && state.Runs && speed > Running) (called, callsLeft) = (0, Calc.Cross(state.Velocity, toBall) < 0);
        if (called < Calling && free) return state with { Action = BodyAction.Call, ActionStep = called, ContactStep = 0, Left = callsLeft };
        return still > patience ? Rest(state, age, safe: state.Waits || Calc.Length(toBall) > SafeBall) : state;
    }

    /// <summary>Each man has his own times for it, and the tired ones lean on their knees.</summary>
    private BodyState Rest(in BodyState state, int age, bool safe)
    {
        var since = Math.Min(still - patience, age % Spell);
        var whole = since == age % Spell;
        var turn = age / Spell + number * 7;
        var action = Habits[turn % Habits.Length];
        if (action == BodyAction.HandsOnHips && state.Fatigue > Tired && turn % 2 == 0) action = BodyAction.HandsOnKnees;
        // what he bends or balances for is done from its beginning to its end
        if (action is BodyAction.PullSock or BodyAction.StretchThigh && !(safe && whole)) action = BodyAction.HandOnHip;
        if (action == BodyAction.None || (action == BodyAction.Clap && since > Clapping)) return state;
        return state with { Action = action, ActionStep = since, ContactStep = 0, ActionLength = 0, Left = turn % 3 == 0 };
    }
}
