namespace Platform;

/// <summary>How the bones of a skeleton are turned away from their rest, each against its parent, in the axes of the model.</summary>
internal sealed class Pose(int bones)
{
    public Quaternion[] Turns { get; } = new Quaternion[bones];

    /// <summary>How far the pelvis is away from its rest.</summary>
    public Vector3 Hips { get; set; }

    public void Rest()
    {
        Array.Fill(Turns, Quaternion.Identity);
        Hips = Vector3.Zero;
    }

    public void Take(Pose other)
    {
        other.Turns.CopyTo(Turns, 0);
        Hips = other.Hips;
    }

    /// <summary>Goes a part of the way to another pose.</summary>
    public void Approach(Pose aim, float part)
    {
        for (var i = 0; i < Turns.Length; i++) Turns[i] = Quaternion.Lerp(Turns[i], aim.Turns[i], part);
        Hips = Vector3.Lerp(Hips, aim.Hips, part);
    }
}
