using System.Numerics;

namespace Football;

/// <summary>What a man does with his hands while he stands about far from the ball.</summary>
internal sealed class Leisure(int number)
{
    private const float FarBall = 15, Standing = 0.3f;
    private const int Patience = 150, Spell = 700;

    private int still;

    public BodyState Fill(in BodyState state, Vector3 ball, int age)
    {
        var idle = state.Action == BodyAction.None && Turns.Length(state.Velocity) < Standing
            && Turns.Length(new Vector2(ball.X, ball.Y) - state.Position) > FarBall;
        still = idle ? still + 1 : 0;

        // Each man has his own times for it, more of them when he is tired.
        var turn = (age / Spell + number * 7) % 5;
        return still > Patience && turn < 1 + 3 * state.Fatigue
            ? state with { Action = BodyAction.HandsOnHips, ActionStep = still - Patience }
            : state;
    }
}
