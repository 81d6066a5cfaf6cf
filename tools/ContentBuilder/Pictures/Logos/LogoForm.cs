namespace ContentBuilder.Pictures.Logos;

internal enum LogoForm
{
    /// <summary>Leagues.</summary>
    Hexagon,
    /// <summary>Cups of a country or a continent.</summary>
    Round,
    /// <summary>Super cups: one match for the honour.</summary>
    Shield,
    /// <summary>The best clubs of a continent.</summary>
    Star,
    /// <summary>World titles.</summary>
    Laurel,
}
