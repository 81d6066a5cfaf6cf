namespace Common;

/// <summary>The bones of a player's or official's model, which take the poses of the match engine.</summary>
public sealed partial class PlayerBoneHolder : Component
{
    private readonly Quaternion[] TposRotations = new Quaternion[(int)BoneName.count];
    private readonly Quaternion[] TposInverselocalRotations = new Quaternion[(int)BoneName.count];

    /// <summary>In the order of <see cref="BoneName"/>.</summary>
    public Transform[] body { get; set; } = new Transform[(int)BoneName.count];

    /// <param name="rotation">The bone's turn away from its rest, in scene axes.</param>
    public void ApplyRotationOffset(int bone, Quaternion rotation) =>
        body[bone].LocalRotation = TposInverselocalRotations[bone] * rotation * TposRotations[bone];

    /// <summary>Turns one bone by the share t towards that turn.</summary>
    public void ApplyRotationOffset(int bone, Quaternion rotation, float t)
    {
        var before = body[bone].LocalRotation;
        ApplyRotationOffset(bone, rotation);
        if (t < 1) body[bone].LocalRotation = Quaternion.Lerp(before, body[bone].LocalRotation, t);
    }

    /// <summary>Turns all bones by the share t towards these turns, which are seen from the world.</summary>
    public void ApplyRotationOffset(IReadOnlyList<Quaternion> rotations, float t)
    {
        t = Math.Clamp(t, 0, 1);
        for (var i = 0; i < body.Length; i++) body[i].Rotation = Quaternion.Lerp(body[i].Rotation, rotations[i] * TposRotations[i], t);
    }

    /// <summary>Moves the man by the share t towards the place.</summary>
    public void ApplyPositionOffset(Vector3 position, float t) =>
        body[0].LocalPosition = Vector3.Lerp(body[0].LocalPosition, position, Math.Clamp(t, 0, 1));

    public void ApplyPositionOffset(IReadOnlyList<Vector3> positions, float t) => ApplyPositionOffset(positions[0], t);

    /// <summary>Lifts him until no bone is below the grass.</summary>
    public void EnsureOnTheGround()
    {
        var lowest = 0f;
        for (var i = 1; i < body.Length; i++) lowest = MathF.Min(lowest, body[i].World.M42);
        if (lowest < 0) body[0].Position -= new Vector3(0, lowest, 0);
    }

    protected override void Awake()
    {
        FindMarks();
        for (var i = 0; i < body.Length; i++)
        {
            TposRotations[i] = body[i].Rotation;
            TposInverselocalRotations[i] = Quaternion.Inverse(TposRotations[i] * Quaternion.Inverse(body[i].LocalRotation));
        }
    }
}
