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

    /// <summary>How far the planted feet stand apart beyond the usual.</summary>
    public float Width;

    /// <summary>How much the eyes follow the ball, 0 to 1.</summary>
    public float Look;

    /// <summary>How much both hands hold a ball between them, 0 to 1.</summary>
    public float Grip;

    public float LeftArm, LeftArmOut, LeftArmRoll, LeftElbow, LeftWrist;
    public float RightArm, RightArmOut, RightArmRoll, RightElbow, RightWrist;
    public float LeftLeg, LeftLegOut, LeftLegRoll, LeftKnee, LeftFoot;
    public float RightLeg, RightLegOut, RightLegRoll, RightKnee, RightFoot;

    private static readonly string[] Names =
        [.. typeof(Posture).GetFields().Where(f => !f.IsStatic).Select(f => f.Name).OrderBy(n => Marshal.OffsetOf<Posture>(n))];

    /// <summary>The control of the other side, and whether its sign changes when a posture is mirrored.</summary>
    public static readonly int[] Mirror = [.. Names.Select(n => Array.IndexOf(Names, Opposite(n)))];
    public static readonly bool[] Flips = [.. Names.Select(n => n.EndsWith("Turn") || n.EndsWith("Tilt") || n == nameof(Aside))];

    /// <summary>Whether an action adds to what the legs' movement gives, or takes its place.</summary>
    public static readonly bool[] Adds = [.. Names.Select((_, i) => i < Array.IndexOf(Names, nameof(Look)))];

    public Span<float> All => MemoryMarshal.CreateSpan(ref Rise, Names.Length);

    public static int Find(string name)
    {
        var control = Array.IndexOf(Names, name);
        return control >= 0 ? control : throw new FormatException($"No control is called {name}");
    }

    private static string Opposite(string name) =>
        name.StartsWith("Left") ? "Right" + name[4..] : name.StartsWith("Right") ? "Left" + name[5..] : name;
}
