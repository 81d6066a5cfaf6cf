namespace HV;

/// <summary>Gives a model the pose that the engine sent.</summary>
internal static class FramePoses
{
    /// <param name="turns">One for each bone, in engine axes like the position.</param>
    public static void Pose(this PlayerBoneHolder holder, ReadOnlySpan<Quaternion> turns, Vector3 position, float lerp_t)
    {
        for (var bone = 0; bone < turns.Length; bone++) holder.ApplyRotationOffset(bone, turns[bone].ToScene());
        holder.ApplyPositionOffset(position.ToScene(), lerp_t);
    }
}
