using System.Numerics;

namespace Football;

/// <summary>
/// Lets the bones pass from one source of movement to the next without a jump: they keep the speed they had
/// while the difference dies away.
/// </summary>
internal sealed class Inertia
{
    private readonly Settling[] remains = new Settling[BodyPoser.BoneCount];
    private readonly Quaternion[] shown = new Quaternion[BodyPoser.BoneCount];
    private readonly Quaternion[] before = new Quaternion[BodyPoser.BoneCount];
    private readonly Quaternion[] source = new Quaternion[BodyPoser.BoneCount];
    private readonly int[] stepsSinceSwitch = new int[BodyPoser.BoneCount];

    /// <summary>From the next step on these bones are moved by another source.</summary>
    public void Switch(int first, int count) => stepsSinceSwitch.AsSpan(first, count).Clear();

    /// <summary>The bones take their source's turns at once, as after a teleport.</summary>
    public void Reset()
    {
        remains.AsSpan().Clear();
        stepsSinceSwitch.AsSpan().Fill(2);
    }

    /// <summary>The turn to show for what the source wants.</summary>
    public Quaternion Follow(int bone, in Quaternion wanted)
    {
        ref var rest = ref remains[bone];
        if (stepsSinceSwitch[bone] == 0)
        {
            rest.Speed = Turns.ToVector(Turns.Join(shown[bone], Turns.Back(before[bone]))) / Settling.Step;
            var runOn = Turns.Join(Turns.FromVector(rest.Speed * Settling.Step), shown[bone]);
            rest.Offset = Turns.ToVector(Turns.Join(runOn, Turns.Back(wanted)));
        }
        else
        {
            // Only now is the new source's own speed known.
            if (stepsSinceSwitch[bone] == 1) rest.Speed -= Turns.ToVector(Turns.Join(wanted, Turns.Back(source[bone]))) / Settling.Step;
            if (!rest.Over) rest.Advance();
        }
        stepsSinceSwitch[bone] = Math.Min(stepsSinceSwitch[bone] + 1, 2);
        source[bone] = wanted;
        return rest.Over ? wanted : Turns.Unit(Turns.Join(Turns.FromVector(rest.Offset), wanted));
    }

    /// <summary>No joint turns faster than a footballer's knee in a shot, whatever limbs or ground ask of it.</summary>
    public Quaternion Hold(int bone, in Quaternion wanted)
    {
        const float most = 0.4f, cosHalf = 0.98007f;
        var last = shown[bone];
        var cos = Math.Abs(last.X * wanted.X + last.Y * wanted.Y + last.Z * wanted.Z + last.W * wanted.W);
        if (cos >= cosHalf) return wanted;
        var angle = Calc.Length(Turns.ToVector(Turns.Join(wanted, Turns.Back(last))));
        return Turns.Mix(last, wanted, most / angle);
    }

    /// <summary>What was shown in the end, whoever decided it.</summary>
    public void Note(int bone, in Quaternion turn)
    {
        before[bone] = shown[bone];
        shown[bone] = turn;
    }
}
