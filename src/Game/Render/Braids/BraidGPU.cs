/*
 * Carries one braid's matrices, collider spheres and bone ranges in a sequential layout, so the
 * order and size of the fields must match what the kernels read. Each range packs its offset into
 * the high half of a uint and its count into the low half; offset 3 with count 5 gives 0x00030005.
 */
using System.Runtime.InteropServices;

namespace HV;

/// <summary>Where a braid's head and colliders are in this frame, laid out as the kernels read it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct BraidGPU
{
    private const int MostColliders = 6;

    public Matrix4x4 meshWorldToLocalMatrix, boneLocalToWorldMatrix, boneWorldToLocalMatrix;

    /// <summary>Centre and radius in the world.</summary>
    public Vector4 collider0, collider1, collider2, collider3, collider4, collider5;

    public int colliderCount;
    public uint fixedBoneOffsetAndCount, physBoneOffsetAndCount;
    /// <summary>
    /// Fills the last row of four 32-bit values, which brings the record to 304 bytes, a multiple
    /// of 16.
    /// </summary>
    public int pad0;

    public int fixedBoneOffset
    {
        readonly get => Halves.High(fixedBoneOffsetAndCount);
        // Reads the count back and joins it again, so setting one half keeps the other.
        set => fixedBoneOffsetAndCount = Halves.Join(fixedBoneCount, value);
    }

    public int fixedBoneCount
    {
        readonly get => Halves.Low(fixedBoneOffsetAndCount);
        set => fixedBoneOffsetAndCount = Halves.Join(value, fixedBoneOffset);
    }

    public int physBoneOffset
    {
        readonly get => Halves.High(physBoneOffsetAndCount);
        set => physBoneOffsetAndCount = Halves.Join(physBoneCount, value);
    }

    public int physBoneCount
    {
        readonly get => Halves.Low(physBoneOffsetAndCount);
        set => physBoneOffsetAndCount = Halves.Join(value, physBoneOffset);
    }

    public void SetCollider(int idx, Vector4 sphere)
    {
        // Treats the six fields from collider0 on as one array, so they must stay adjacent and in
        // order. Index 6 is logged as count 7 and dropped; colliderCount is left to the caller.
        if (idx < MostColliders) MemoryMarshal.CreateSpan(ref collider0, MostColliders)[idx] = sphere;
        else Log.Error($"Braid collider count [{idx + 1}] exceeds MAX_COLLIDER_COUNT [{MostColliders}]");
    }
}
