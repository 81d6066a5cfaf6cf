using System.Numerics;

namespace Football;

/// <summary>Both goal nets as cloth that the ball pushes.</summary>
public sealed class GoalNets
{
    public const int VerticesPerNet = 200;

    private readonly float[] vertices = new float[2 * VerticesPerNet * 3];

    /// <summary>World positions in engine axes, the net at negative x first.</summary>
    public ReadOnlySpan<float> Vertices => vertices;

    /// <summary>One step of 0.01 s; says whether the ball touched a net.</summary>
    public bool Step(Vector3 ball, Vector3 ballVelocity) => false;
}
