namespace Football;

/// <summary>A man's place in the formation: x from the own goal (-1) to the other (+1), y from right (-1) to left (+1).</summary>
internal readonly record struct Place(float X, float Y)
{
    public bool IsBack => X < -0.55f;

    /// <summary>The one at the side of a back four or five.</summary>
    public bool IsFullBack => IsBack && MathF.Abs(Y) > 0.65f;

    /// <summary>What he adds to his side's defence beside a back: half as much in midfield, nothing as a striker.</summary>
    public float Cover => Calc.Clamp01((0.8f - X) / 1.6f);
}
