namespace HV;

/// <summary>Gives a model the pose that the engine sent.</summary>
internal static class FramePoses
{
    /// <param name="turns">One for each bone, in engine axes like the position.</param>
    public static void Pose(this PlayerBoneHolder holder, ReadOnlySpan<Quaternion> turns, Vector3 position, float lerp_t) =>
        holder.Move(position.ToScene(), lerp_t);

    public static void Move(this PlayerBoneHolder holder, Vector3 position, float lerp_t) =>
        holder.Transform.LocalPosition = Vector3.Lerp(holder.Transform.LocalPosition, position, Math.Clamp(lerp_t, 0, 1));
}
