namespace ContentBuilder.World.Kits;

/// <summary>
/// What the shirt pattern "jersey_up_white" with this number shows. The game treats the numbers differently:
/// 2, 3, 4, 11 and 13 are compared by both colours when two teams choose their kits, and all
/// but 1, 6, 10, 14 and 17 get outlined digits.
/// </summary>
public enum ShirtDesign
{
    /// <summary>First colour; collar and cuffs in the second.</summary>
    Plain = 1,
    /// <summary>Broad upright stripes.</summary>
    Stripes = 2,
    /// <summary>Broad level stripes.</summary>
    Hoops = 3,
    /// <summary>Wearer's right half in the first colour, left half in the second.</summary>
    Halves = 4,
    /// <summary>Shoulders in the second colour.</summary>
    Yoke = 6,
    /// <summary>A band from one shoulder to the other hip.</summary>
    Sash = 8,
    /// <summary>One level band across the chest.</summary>
    Band = 9,
    /// <summary>A V in the second colour below the collar.</summary>
    Vneck = 10,
    Quarters = 11,
    /// <summary>One upright band down the middle.</summary>
    Centre = 12,
    Checks = 13,
    /// <summary>Sleeves in the second colour.</summary>
    Sleeves = 14,
    /// <summary>Thin upright lines.</summary>
    Pinstripes = 17,
}
