/*
 * Finds the two table entries around a speed once, in the constructor, then blends whatever value
 * or swing curve is asked for by the one share it keeps.
 */
namespace Football;

/// <summary>The way of moving at any speed, mixed from the two neighbours in the table.</summary>
internal readonly struct Pace
{
    private readonly Stride slow, fast;
    private readonly float share;

    public Pace(float speed)
    {
        // Stops at the last entry at the latest, so both neighbours exist beyond the table's end
        // too. Speeds must rise strictly from entry to entry, or the division below could be by
        // zero.
        var i = 1;
        while (i < Stride.All.Length - 1 && speed > Stride.All[i].Speed) i++;
        (slow, fast) = (Stride.All[i - 1], Stride.All[i]);
        // At 2.5 the neighbours are 2.1 and 3, the share 0.4 / 0.9 = 0.44, and Rate about 1.36.
        // Above 9 the clamp keeps the last entry's values.
        share = Math.Clamp((speed - slow.Speed) / (fast.Speed - slow.Speed), 0, 1);
    }

    public float Rate => Mix(slow.Rate, fast.Rate);
    public float Stance => Mix(slow.Stance, fast.Stance);
    public float Ahead => Mix(slow.Ahead, fast.Ahead);
    public float Drop => Mix(slow.Drop, fast.Drop);
    public float Bounce => Mix(slow.Bounce, fast.Bounce);
    public float Lean => Mix(slow.Lean, fast.Lean);
    public float Twist => Mix(slow.Twist, fast.Twist);
    public float Arm => Mix(slow.Arm, fast.Arm);
    public float Elbow => Mix(slow.Elbow, fast.Elbow);
    public float ElbowSwing => Mix(slow.ElbowSwing, fast.ElbowSwing);
    public float Width => Mix(slow.Width, fast.Width);
    public float Strike => Mix(slow.Strike, fast.Strike);
    public float PushOff => Mix(slow.PushOff, fast.PushOff);

    public float Thigh(float progress) => Mix(Curve.At(slow.Thigh, progress), Curve.At(fast.Thigh, progress));
    public float Knee(float progress) => Mix(Curve.At(slow.Knee, progress), Curve.At(fast.Knee, progress));
    public float Foot(float progress) => Mix(Curve.At(slow.Foot, progress), Curve.At(fast.Foot, progress));

    private float Mix(float a, float b) => a + (b - a) * share;
}
