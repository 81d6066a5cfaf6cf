using System.Numerics;

namespace Football;

/// <summary>What is left of an earlier movement after a new one took over: it runs on and dies away without a swing.</summary>
internal struct Settling
{
    public const float Step = 0.01f;

    private const float Damping = 2 * 0.6931472f / 0.07f;
    private static readonly float Decay = Maths.Exp(-Damping * Step);

    public Vector3 Offset, Speed;

    public readonly bool Over => Turns.Dot(Offset, Offset) + 0.01f * Turns.Dot(Speed, Speed) < 1e-8f;

    public void Advance()
    {
        var pull = Speed + Offset * Damping;
        Offset = (Offset + pull * Step) * Decay;
        Speed = (Speed - pull * (Damping * Step)) * Decay;
    }
}
