namespace Football;

/// <summary>What tells one man's way of moving from another's, so that no two run in step.</summary>
internal readonly struct Manner(int number)
{
    /// <summary>Factors on the rate of his steps and on the swing of his arms.</summary>
    public float Tempo { get; } = 1 + 0.05f * Spread(number, 2.4f);
    public float Arms { get; } = 1 + 0.16f * Spread(number, 1.7f);

    /// <summary>Degrees more than usual.</summary>
    public float Elbow { get; } = 13 * Spread(number, 4.1f);
    public float Lean { get; } = 2 * Spread(number, 5.3f);

    /// <summary>How far his left foot stands ahead of the middle, and the right one behind it.</summary>
    public float Stagger { get; } = 0.11f * Spread(number, 3.9f);

    private static float Spread(int number, float step) => Maths.Sin(number * step + 1);
}
