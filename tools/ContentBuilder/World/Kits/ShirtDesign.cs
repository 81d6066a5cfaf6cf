namespace ContentBuilder.World.Kits;

/// <summary>
/// What the shirt pattern "jersey_up_white" with this number shows. The game treats the numbers differently:
/// it compares 2, 3, 4, 5, 11, 13, 16 and 19 by both colours when two teams choose their kits, and outlines the digits on
/// 2, 3, 4, 5, 8, 9, 11, 12, 13, 15, 18, 19, 20 and 21.
/// </summary>
public enum ShirtDesign
{
    /// <summary>First colour; collar and cuffs in the second.</summary>
    Plain = 1,
    /// <summary>Broad upright stripes.</summary>
    Stripes = 2,
    /// <summary>Broad level stripes.</summary>
    Hoops = 3,
    /// <summary>Wearer's left half in the second colour, seen from front and back; sides and sleeves keep the first.</summary>
    Halves = 4,
    /// <summary>Shoulders in the second colour.</summary>
    Yoke = 6,
    SidePanels = 7,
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
    /// <summary>A broad V across the belly.</summary>
    Chevron = 18,
    /// <summary>Dots that grow together towards the hem.</summary>
    Fade = 20,
    /// <summary>Two lines along each sleeve.</summary>
    SleeveLines = 22,
    /// <summary>Hem in the second colour.</summary>
    Hem = 23,
    /// <summary>One thin line across the chest.</summary>
    ChestLine = 25,
    /// <summary>A ring round each sleeve.</summary>
    SleeveRing = 27,
}
