namespace HV;

/// <summary>Blends a man from the pose on the screen into a clip, then lets his animator go on from the same second of it.</summary>
/// <param name="ogrDuration">Seconds of the blend.</param>
internal sealed class MotionTransitionHelper(float ogrDuration, TimelinePlayerControler playerControler)
{
    private const int HumanoidBones = 55;

    private readonly Animator animator = playerControler.anim;
    private readonly Transform player = playerControler.Transform;
    private readonly Transform?[] bones = [.. Enumerable.Range(0, HumanoidBones).Select(id => playerControler.anim.Bone(id)?.Transform)];
    private readonly Quaternion[] rotation = new Quaternion[HumanoidBones];
    private readonly Vector3[] pos = new Vector3[HumanoidBones];

    private string clipName = "";
    private AnimationClip? current;
    private bool finised = true;

    /// <summary>Seconds of the clip.</summary>
    private float startTime, currentTime;

    /// <summary>Where the clip had the root in the sample before, and at which second of its round.</summary>
    private (Vector3 Place, Quaternion Turn, float Second)? last;

    public void Start(string clipName, float normalizedTimeOffset)
    {
        this.clipName = clipName;
        current = playerControler.Clip(clipName);
        startTime = currentTime = normalizedTimeOffset * (current?.Length ?? 0);
        animator.Enabled = false;
        last = null;
        finised = false;
        for (var id = 0; id < HumanoidBones; id++)
        {
            rotation[id] = bones[id]?.LocalRotation ?? Quaternion.Identity;
            pos[id] = bones[id]?.LocalPosition ?? Vector3.Zero;
        }
    }

    /// <summary>One frame; true once the animator has taken over.</summary>
    public bool Update()
    {
        if (finised) return true;
        currentTime += Clock.Delta;
        var part = ogrDuration > 0 ? (currentTime - startTime) / ogrDuration : 1;
        if (current == null) Log.Error("miss animation clip : " + clipName);
        else Pose(current, MathF.Min(part, 1));
        if (part < 1) return false;
        playerControler.Play(clipName, blend: 0, current == null ? 0 : currentTime / current.Length);
        return finised = true;
    }

    private void Pose(AnimationClip clip, float part)
    {
        var second = clip.Loop ? currentTime % clip.Length : MathF.Min(currentTime, clip.Length);
        var (place, turn) = (player.LocalPosition, player.LocalRotation);
        clip.Sample(player.Owner, second);
        var sampled = (Place: player.LocalPosition, Turn: player.LocalRotation, Second: second);
        (player.LocalPosition, player.LocalRotation) = (place, turn);
        // where a loop begins anew, its root jumps back
        if (last is { } before && before.Second <= second && animator.rootMotion)
        {
            var back = Quaternion.Conjugate(before.Turn);
            playerControler.MoveRoot(Vector3.Transform(sampled.Place - before.Place, turn * back), back * sampled.Turn);
        }
        last = sampled;
        for (var id = 0; id < HumanoidBones; id++)
        {
            if (bones[id] is not { } bone) continue;
            bone.LocalRotation = Quaternion.Lerp(rotation[id], bone.LocalRotation, part);
            bone.LocalPosition = Vector3.Lerp(pos[id], bone.LocalPosition, part);
        }
    }
}
