using System.Numerics;

namespace Football;

/// <summary>Both goal nets as cloth that the ball pushes.</summary>
public sealed class GoalNets
{
    public const int VerticesPerNet = 200;

    private readonly Net[] nets = [new(), new()];
    private readonly float[] vertices = new float[2 * VerticesPerNet * 3];
    private Vector3 lastVelocity;

    public GoalNets()
    {
        Show(0);
        Show(1);
    }

    /// <summary>World positions in engine axes, the net at negative x first.</summary>
    public ReadOnlySpan<float> Vertices => vertices;

    /// <summary>One step of 0.01 s; says whether the ball touched a net.</summary>
    public bool Step(Vector3 ball, Vector3 ballVelocity)
    {
        var lost = lastVelocity - ballVelocity;
        lastVelocity = ballVelocity;
        var touched = false;
        for (var i = 0; i < 2; i++)
        {
            var end = i == 0 ? -1 : 1;
            touched |= nets[i].Advance(Turn(ball - new Vector3(end * Pitch.HalfLength, 0, 0), end), Turn(lost, end));
            if (nets[i].Moves) Show(i);
        }
        return touched;
    }

    private void Show(int net)
    {
        var end = net == 0 ? -1 : 1;
        var at = net * VerticesPerNet * 3;
        foreach (var knot in NetMesh.KnotOfVertex)
        {
            var place = nets[net].Places[knot];
            vertices[at++] = end * (Pitch.HalfLength + place.Y);
            vertices[at++] = -end * place.X;
            vertices[at++] = place.Z;
        }
    }

    /// <summary>Between the pitch's axes and those of the net at one end.</summary>
    private static Vector3 Turn(Vector3 way, int end) => new(-end * way.Y, end * way.X, way.Z);
}
