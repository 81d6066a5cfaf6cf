using System.Runtime.InteropServices;

namespace Football;

/// <summary>
/// A posture as an animator thinks of it. Angles are degrees from standing with hanging arms; lengths are metres
/// for a man of the rig's height. Bow is forwards, tilt to his right, turn to his left; out is away from the body.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Posture
{
    public float Rise, Ahead, Aside;
    public float HipTurn, HipBow, HipTilt;
    public float BackTurn, BackBow, BackTilt;
    public float HeadTurn, HeadBow, HeadTilt;

    /// <summary>How much the eyes follow the ball, 0 to 1.</summary>
    public float Look;

    public float LeftArm, LeftArmOut, LeftArmRoll, LeftElbow, LeftWrist;
    public float RightArm, RightArmOut, RightArmRoll, RightElbow, RightWrist;
    public float LeftLeg, LeftLegOut, LeftLegRoll, LeftKnee, LeftFoot;
    public float RightLeg, RightLegOut, RightLegRoll, RightKnee, RightFoot;

    /// <summary>How far the planted feet stand apart beyond the usual, and the left one ahead of the right.</summary>
    public float Width, Stagger;

    public static readonly int Count = Marshal.SizeOf<Posture>() / sizeof(float);

    public Span<float> All => MemoryMarshal.CreateSpan(ref Rise, Count);
}
