namespace Football;

/// <summary>How a man moves his legs and body at one speed. Lengths are metres, angles degrees.</summary>
internal sealed record Stride(float Speed)
{
    /// <summary>Full cycles, left and right, in a second.</summary>
    public required float Rate { get; init; }

    /// <summary>The part of a cycle for which a foot stands.</summary>
    public required float Stance { get; init; }

    /// <summary>How much lower than upright the hips are, and how far they sink in the middle of a stance.</summary>
    public required float Drop { get; init; }
    public required float Bounce { get; init; }

    public required float Lean { get; init; }
    public required float Twist { get; init; }
    public required float Arm { get; init; }
    public required float Elbow { get; init; }
    public required float ElbowSwing { get; init; }

    /// <summary>The part of a stance's ground that lies ahead of the body when the foot lands.</summary>
    public required float Ahead { get; init; }

    /// <summary>From the middle line to either foot.</summary>
    public required float Width { get; init; }

    /// <summary>How the sole meets the ground (toes up is negative) and leaves it.</summary>
    public required float Strike { get; init; }
    public required float PushOff { get; init; }

    /// <summary>The swinging leg at equal steps from leaving the ground to meeting it: thigh from the vertical, and knee.</summary>
    public required float[] Thigh { get; init; }
    public required float[] Knee { get; init; }

    /// <summary>The foot's tilt while it swings, toes down.</summary>
    public required float[] Foot { get; init; }

    public static readonly Stride[] All =
    [
        new(0)
        {
            Rate = 1.15f, Stance = .62f, Ahead = .5f, Drop = .004f, Bounce = 0, Lean = 0, Twist = 0, Arm = 2, Elbow = 20, ElbowSwing = 0,
            Width = .125f, Strike = 0, PushOff = 18,
            Thigh = [0, 9, 15, 13, 6, 0], Knee = [6, 26, 34, 26, 12, 4], Foot = [18, 20, 12, 4, 0, 0],
        },
        new(.7f)
        {
            Rate = .72f, Stance = .64f, Ahead = .40f, Drop = .014f, Bounce = -.006f, Lean = 1, Twist = 3, Arm = 9, Elbow = 20, ElbowSwing = 4,
            Width = .10f, Strike = -8, PushOff = 32,
            Thigh = [-4, 8, 17, 19, 17, 14], Knee = [28, 45, 42, 24, 9, 6], Foot = [32, 32, 14, 0, -8, -8],
        },
        new(1.4f)
        {
            Rate = 1.02f, Stance = .61f, Ahead = .36f, Drop = .02f, Bounce = -.016f, Lean = 2, Twist = 5, Arm = 20, Elbow = 22, ElbowSwing = 9,
            Width = .085f, Strike = -17, PushOff = 48,
            Thigh = [-8, 8, 22, 29, 29, 25], Knee = [42, 64, 56, 30, 9, 5], Foot = [48, 50, 24, 0, -15, -17],
        },
        new(1.7f)
        {
            Rate = 1.13f, Stance = .59f, Ahead = .36f, Drop = .024f, Bounce = -.016f, Lean = 3, Twist = 6, Arm = 22, Elbow = 26, ElbowSwing = 11,
            Width = .08f, Strike = -17, PushOff = 50,
            Thigh = [-9, 7, 22, 29, 29, 25], Knee = [42, 64, 56, 30, 9, 5], Foot = [50, 52, 24, 0, -15, -17],
        },
        new(2.1f)
        {
            Rate = 1.32f, Stance = .39f, Ahead = .34f, Drop = .024f, Bounce = .022f, Lean = 4, Twist = 6, Arm = 19, Elbow = 82, ElbowSwing = 8,
            Width = .07f, Strike = -5, PushOff = 44,
            Thigh = [-9, -1, 15, 28, 29, 21], Knee = [24, 58, 72, 56, 28, 12], Foot = [44, 60, 52, 20, -2, -5],
        },
        new(3)
        {
            Rate = 1.4f, Stance = .34f, Ahead = .33f, Drop = .03f, Bounce = .026f, Lean = 5, Twist = 8, Arm = 27, Elbow = 88, ElbowSwing = 11,
            Width = .065f, Strike = -6, PushOff = 52,
            Thigh = [-14, -4, 15, 33, 36, 26], Knee = [26, 68, 86, 72, 38, 14], Foot = [52, 74, 66, 28, -2, -6],
        },
        new(5.5f)
        {
            Rate = 1.6f, Stance = .255f, Ahead = .31f, Drop = .04f, Bounce = .03f, Lean = 8, Twist = 10, Arm = 41, Elbow = 90, ElbowSwing = 16,
            Width = .05f, Strike = 0, PushOff = 60,
            Thigh = [-22, -11, 20, 48, 52, 33], Knee = [28, 84, 112, 98, 56, 18], Foot = [60, 100, 96, 50, 4, 0],
        },
        new(9)
        {
            Rate = 2.15f, Stance = .20f, Ahead = .30f, Drop = .045f, Bounce = .025f, Lean = 10, Twist = 12, Arm = 52, Elbow = 92, ElbowSwing = 22,
            Width = .04f, Strike = 6, PushOff = 64,
            Thigh = [-25, -8, 32, 67, 68, 36], Knee = [34, 102, 126, 108, 58, 18], Foot = [64, 112, 100, 46, 2, 4],
        },
    ];
}
