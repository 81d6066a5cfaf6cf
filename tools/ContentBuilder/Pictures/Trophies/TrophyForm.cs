namespace ContentBuilder.Pictures.Trophies;

internal enum TrophyForm
{
    /// <summary>A cup with two handles: leagues.</summary>
    Handled,
    /// <summary>A tall cup with a lid: national cups.</summary>
    Lidded,
    /// <summary>A standing plate: super cups.</summary>
    Plate,
    /// <summary>Ribs that carry a figure: the best clubs of a continent.</summary>
    Ribs,
    /// <summary>A globe on a twisted column: continent against continent.</summary>
    Column,
    /// <summary>A planet with its ring.</summary>
    Planet,
    /// <summary>A football among leaves: world champions.</summary>
    Leaves,
    /// <summary>A slender jar before the map of its continent.</summary>
    Jar,
    /// <summary>A figure on a plinth: the best scorer and the best helper.</summary>
    Award,
}
