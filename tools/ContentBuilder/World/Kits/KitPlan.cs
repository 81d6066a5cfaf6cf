namespace ContentBuilder.World.Kits;

/// <summary>A country's kit as its table has it.</summary>
/// <param name="Design">Null leaves it to the designer.</param>
public sealed record KitPlan(Rgb Shirt, Rgb Trim, Rgb Shorts, Rgb Socks, ShirtDesign? Design)
{
    /// <summary>From names of the <see cref="Palette"/> for shirt, trim, shorts and socks, and perhaps a design. Null for an empty text.</summary>
    public static KitPlan? Parse(string text)
    {
        if (text.Length == 0) return null;
        var words = text.Split(' ');
        var colours = words.Take(4).Select(Palette.Named).ToArray();
        return new(colours[0], colours[1], colours[2], colours[3], words.Length > 4 ? Enum.Parse<ShirtDesign>(words[4], ignoreCase: true) : null);
    }

    /// <summary>A drawn outfit in these colours.</summary>
    public Outfit On(Outfit drawn) => drawn with
    {
        Shirt = Design ?? drawn.Shirt,
        Shirt1 = Shirt,
        Shirt2 = Trim,
        Shorts1 = Shorts,
        Shorts2 = Other(Shorts),
        // hoops would bring in a colour that the plan has left out
        Socks = drawn.Socks == SocksDesign.Hoops ? SocksDesign.Rings : drawn.Socks,
        Socks1 = Socks,
        Socks2 = Other(Socks),
    };

    private Rgb Other(Rgb used) => used == Shirt ? Trim : Shirt;
}
