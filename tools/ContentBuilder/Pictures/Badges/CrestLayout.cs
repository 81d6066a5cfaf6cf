namespace ContentBuilder.Pictures.Badges;

internal enum CrestLayout
{
    /// <summary>The figure alone.</summary>
    Figure,
    /// <summary>The figure on a disc.</summary>
    Disc,
    /// <summary>A bar with letters over the figure.</summary>
    Chief,
    /// <summary>The club's name runs round the figure.</summary>
    Ring,
    /// <summary>A ribbon with the year of foundation under the figure.</summary>
    Ribbon,
    /// <summary>Waves under the figure.</summary>
    Water,
}
