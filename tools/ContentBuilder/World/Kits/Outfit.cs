namespace ContentBuilder.World.Kits;

/// <summary>Shirt, shorts and socks, each with its design and two colours.</summary>
public readonly record struct Outfit(
    ShirtDesign Shirt, Rgb Shirt1, Rgb Shirt2,
    ShortsDesign Shorts, Rgb Shorts1, Rgb Shorts2,
    SocksDesign Socks, Rgb Socks1, Rgb Socks2);
