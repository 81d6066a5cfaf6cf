using System.Numerics;

namespace Football;

/// <summary>Turns what the simulation knows of each man into 16 bone rotations and a root position.</summary>
public sealed class BodyPoser
{
    public const int BoneCount = 16;

    private const float FastestBall = 60;

    private readonly Figure[] men;
    private Vector3? lastBall;

    public BodyPoser(int count) => men = [.. Enumerable.Range(0, count).Select(i => new Figure(i))];

    /// <summary>
    /// One step of 0.01 s. Rotations are those of the frame table: each bone's turn against its parent in engine axes.
    /// </summary>
    public void Step(ReadOnlySpan<BodyState> bodies, Vector3 ball, Span<Vector3> positions, Span<Quaternion> rotations)
    {
        var way = (ball - (lastBall ?? ball)) / Settling.Step;
        if (Turns.Length(way) > FastestBall) way = Vector3.Zero;
        lastBall = ball;
        for (var i = 0; i < men.Length; i++)
            positions[i] = men[i].Step(bodies[i], ball, way, rotations.Slice(i * BoneCount, BoneCount));
    }

    /// <summary>Where to show a ball that this man holds in his hands.</summary>
    public Vector3 Hands(int man) => men[man].Hands;
}
