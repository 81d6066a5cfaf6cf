namespace HV;

/// <summary>Gives a model the pose that the engine sent.</summary>
internal static class FramePoses
{
    /// <summary>Whoever moves farther than this in a frame was put elsewhere.</summary>
    private const float LongestStep = .6f;

    /// <param name="turns">One for each bone, in engine axes like the position.</param>
    public static void Pose(this PlayerBoneHolder holder, ReadOnlySpan<Quaternion> turns, Vector3 position, float lerp_t)
    {
        for (var bone = 0; bone < turns.Length; bone++) holder.ApplyRotationOffset(bone, turns[bone].ToScene(), lerp_t);
        holder.ApplyPositionOffset(position.ToScene(), lerp_t);
    }

    /// <summary>Goes a part of the way to a position of the next frame, in engine axes.</summary>
    /// <param name="keepHeight">Men stand on the grass, whatever height the frame gives them.</param>
    public static void Approach(this Transform moved, Vector3 position, float part, bool keepHeight)
    {
        var (from, target) = (moved.LocalPosition, position.ToScene());
        if (keepHeight) target.Y = from.Y;
        if (Vector3.DistanceSquared(from, target) < LongestStep * LongestStep) moved.LocalPosition = Vector3.Lerp(from, target, part);
    }
}
