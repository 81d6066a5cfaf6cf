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
            Rate = 1.15f, Stance = .62f, Ahead = .5f, Drop = .004f, Bounce = 0, Lean = 0, Twist = 0, Arm = 2, Elbow = 16, ElbowSwing = 0,
            Width = .125f, Strike = 0, PushOff = 18,
            Thigh = [0, 9, 15, 13, 6, 0], Knee = [6, 26, 34, 26, 12, 4], Foot = [18, 20, 12, 4, 0, 0],
        },
        new(.7f)
        {
            Rate = .72f, Stance = .64f, Ahead = .40f, Drop = .014f, Bounce = -.006f, Lean = 1, Twist = 3, Arm = 9, Elbow = 17, ElbowSwing = 4,
            Width = .10f, Strike = -8, PushOff = 32,
            Thigh = [-4, 8, 17, 19, 17, 14], Knee = [28, 45, 42, 24, 9, 6], Foot = [32, 32, 14, 0, -8, -8],
        },
        new(1.4f)
        {
            Rate = 1f, Stance = .62f, Ahead = .36f, Drop = .024f, Bounce = -.016f, Lean = 2, Twist = 5, Arm = 20, Elbow = 20, ElbowSwing = 9,
            Width = .085f, Strike = -17, PushOff = 48,
            Thigh = [-8, 8, 22, 29, 29, 25], Knee = [42, 64, 56, 30, 9, 5], Foot = [48, 50, 24, 0, -15, -17],
        },
        new(3)
        {
            Rate = 1.37f, Stance = .37f, Ahead = .33f, Drop = .045f, Bounce = .025f, Lean = 5, Twist = 8, Arm = 30, Elbow = 76, ElbowSwing = 10,
            Width = .065f, Strike = -6, PushOff = 52,
            Thigh = [-15, -4, 16, 37, 41, 30], Knee = [26, 70, 92, 76, 38, 14], Foot = [52, 76, 68, 28, -2, -6],
        },
        new(5.5f)
        {
            Rate = 1.55f, Stance = .27f, Ahead = .31f, Drop = .05f, Bounce = .032f, Lean = 8, Twist = 10, Arm = 43, Elbow = 86, ElbowSwing = 14,
            Width = .05f, Strike = 0, PushOff = 60,
            Thigh = [-24, -12, 20, 50, 57, 36], Knee = [28, 84, 112, 98, 52, 18], Foot = [60, 100, 96, 50, 4, 0],
        },
        new(9)
        {
            Rate = 2.15f, Stance = .20f, Ahead = .30f, Drop = .045f, Bounce = .025f, Lean = 10, Twist = 12, Arm = 56, Elbow = 92, ElbowSwing = 22,
            Width = .04f, Strike = 6, PushOff = 64,
            Thigh = [-25, -8, 32, 67, 68, 36], Knee = [34, 102, 126, 108, 58, 18], Foot = [64, 112, 100, 46, 2, 4],
        },
    ];
}
