namespace Platform;

/// <summary>
/// The poses of a body at even steps of time, first and last frame included. All in the axes of the model:
/// x right, y up, z forward, metres. A bone's turn is the one away from its rest, against its parent.
/// </summary>
public sealed class BodyMotion
{
    /// <summary>Names of the objects that turn.</summary>
    public string[] Bones { get; set; } = [];

    /// <summary>Frame after frame, in each the turns of all bones.</summary>
    public Quaternion[] Turns { get; set; } = [];

    /// <summary>For each frame how far the first bone is away from its rest.</summary>
    public Vector3[] Hips { get; set; } = [];

    /// <summary>For each frame the way and the turn of the whole body since the start; empty for a body that stays.</summary>
    public Vector3[] Way { get; set; } = [];
    public Quaternion[] Facing { get; set; } = [];

    public int Frames => Hips.Length;
}
