namespace ContentBuilder.World.Kits;

/// <summary>What the sock pattern "sock_white" with this number shows.</summary>
public enum SocksDesign
{
    /// <summary>First colour; a narrow top edge in the second.</summary>
    Plain = 1,
    /// <summary>Broad top in the second colour.</summary>
    Top = 2,
    Hoops = 3,
    /// <summary>Two rings below the knee.</summary>
    Rings = 4,
}
