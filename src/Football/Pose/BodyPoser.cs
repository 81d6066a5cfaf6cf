using System.Numerics;

namespace Football;

/// <summary>Turns what the simulation knows of each man into 16 bone rotations and a root position.</summary>
public sealed class BodyPoser(int count)
{
    public const int BoneCount = 16;

    /// <summary>
    /// One step of 0.01 s. Rotations are those of the frame table: each bone's turn against its parent in engine axes.
    /// </summary>
    public void Step(ReadOnlySpan<BodyState> bodies, Vector3 ball, Span<Vector3> positions, Span<Quaternion> rotations)
    {
        for (var i = 0; i < count; i++)
        {
            positions[i] = new Vector3(bodies[i].Position, 0);
            rotations.Slice(i * BoneCount, BoneCount).Fill(Quaternion.Identity);
        }
    }
}
