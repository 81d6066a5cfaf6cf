using System.Numerics;

namespace Football;

/// <summary>
/// Lets the bones pass from one source of movement to the next without a jump: they keep the speed they had
/// while the difference dies away.
/// </summary>
internal sealed class Inertia
{
    private readonly Settling[] rest = new Settling[BodyPoser.BoneCount];
    private readonly Quaternion[] shown = new Quaternion[BodyPoser.BoneCount];
    private readonly Quaternion[] before = new Quaternion[BodyPoser.BoneCount];
    private readonly Quaternion[] source = new Quaternion[BodyPoser.BoneCount];
    private readonly byte[] stepsSinceSwitch = new byte[BodyPoser.BoneCount];

    /// <summary>From the next step on this bone is moved by another source.</summary>
    public void Switch(int bone) => stepsSinceSwitch[bone] = 0;

    /// <summary>The bone takes its source's turn at once, as after a teleport.</summary>
    public void Reset(int bone)
    {
        rest[bone] = default;
        stepsSinceSwitch[bone] = byte.MaxValue;
    }

    /// <summary>The turn to show for what the source wants.</summary>
    public Quaternion Follow(int bone, in Quaternion wanted)
    {
        ref var left = ref rest[bone];
        if (stepsSinceSwitch[bone] == 0)
        {
            left.Speed = Turns.ToVector(Turns.Join(shown[bone], Turns.Back(before[bone]))) / Settling.Step;
            var runOn = Turns.Join(Turns.FromVector(left.Speed * Settling.Step), shown[bone]);
            left.Offset = Turns.ToVector(Turns.Join(runOn, Turns.Back(wanted)));
        }
        else
        {
            // Only now is the new source's own speed known.
            if (stepsSinceSwitch[bone] == 1) left.Speed -= Turns.ToVector(Turns.Join(wanted, Turns.Back(source[bone]))) / Settling.Step;
            if (!left.Over) left.Advance();
        }
        if (stepsSinceSwitch[bone] < byte.MaxValue) stepsSinceSwitch[bone]++;
        source[bone] = wanted;
        return Show(bone, left.Over ? wanted : Turns.Unit(Turns.Join(Turns.FromVector(left.Offset), wanted)));
    }

    /// <summary>Notes a turn that was fixed by something else, such as a planted foot.</summary>
    public Quaternion Show(int bone, in Quaternion turn)
    {
        before[bone] = shown[bone];
        return shown[bone] = turn;
    }
}
