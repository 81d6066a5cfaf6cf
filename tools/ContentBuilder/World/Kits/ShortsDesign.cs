namespace ContentBuilder.World.Kits;

/// <summary>What the shorts pattern "jersey_down_white" with this number shows.</summary>
public enum ShortsDesign
{
    /// <summary>First colour; waistband in the second.</summary>
    Plain = 1,
    /// <summary>A stripe down each side.</summary>
    SideStripe = 2,
    /// <summary>Hem in the second colour.</summary>
    Hem = 3,
}
