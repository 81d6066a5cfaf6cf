using System.Numerics;

namespace Football;

/// <summary>What a man does with his hands while he stands about far from the ball.</summary>
internal sealed class Leisure(int number)
{
    private const float FarBall = 15, Standing = 0.3f, Tired = 0.45f;
    private const int Patience = 150, Spell = 700, Clapping = 220;

    private int still;

    public BodyState Fill(in BodyState state, Vector3 ball, int age)
    {
        var idle = state.Action == BodyAction.None && Turns.Length(state.Velocity) < Standing
            && Turns.Length(new Vector2(ball.X, ball.Y) - state.Position) > FarBall;
        still = idle ? still + 1 : 0;
        if (still <= Patience) return state;

        var since = Math.Min(still - Patience, age % Spell);
        var action = Choose((age / Spell + number * 7) % 9, since, state.Fatigue);
        return action == BodyAction.None ? state : state with { Action = action, ActionStep = since };
    }

    /// <summary>Each man has his own times for it, and the tired ones rest more.</summary>
    private static BodyAction Choose(int turn, int since, float fatigue)
    {
        if (turn < 2 + 4 * fatigue) return fatigue > Tired && turn % 2 == 0 ? BodyAction.HandsOnKnees : BodyAction.HandsOnHips;
        return turn == 8 && since < Clapping ? BodyAction.Clap : BodyAction.None;
    }
}
