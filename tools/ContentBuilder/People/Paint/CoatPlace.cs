namespace ContentBuilder.People;

/// <summary>
/// Where a texel of the 1024 x 1024 coat texture lies on the shirt, in metres: the front is below the middle,
/// the back upside down above it, the short sleeves beside the back, the long ones beside the middle.
/// </summary>
public readonly struct CoatPlace
{
    public const float TexelsPerMetre = 630;
    public const float SleeveStart = 169;

    public CoatPlace(float x, float y)
    {
        (x, y) = (x - 512, y - 512);
        var side = MathF.Abs(x);
        IsCollar = x < -492 && y > 473;
        IsLongSleeve = side > 176 && MathF.Abs(y) < 117;
        IsSleeve = IsLongSleeve || (side >= SleeveStart && y < -150);
        IsBack = y < 0;
        Side = MathF.Sign(x);
        Across = side / TexelsPerMetre;
        FromHem = IsSleeve ? 1 : (470 - MathF.Abs(y)) / (TexelsPerMetre * .985f);
        AlongSleeve = IsLongSleeve ? .235f + (side - 180) / TexelsPerMetre : IsSleeve ? (side - SleeveStart) / TexelsPerMetre : 0;
        RoundSleeve = IsLongSleeve ? y / TexelsPerMetre : IsSleeve ? (y + 331) / TexelsPerMetre : 0;
    }

    public bool IsCollar { get; }
    public bool IsSleeve { get; }
    public bool IsLongSleeve { get; }
    public bool IsBack { get; }
    /// <summary>1 on the wearer's left, -1 on his right.</summary>
    public int Side { get; }
    /// <summary>Distance from the middle of front or back.</summary>
    public float Across { get; }
    public float FromHem { get; }
    public float AlongSleeve { get; }
    /// <summary>Distance from the sleeve's outer line, positive in front.</summary>
    public float RoundSleeve { get; }
}
