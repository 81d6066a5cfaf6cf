namespace Schema.Rules;

/// <summary>Beards and brows are there in the colours of hair that they go with.</summary>
public static class BeardNames
{
    private const int FirstShaven = 12, LastShaven = 14;

    private const string Brown = "_brown";

    /// <summary>By the row of the hair colour tables: black, dark brown, brown, chestnut, dark blond, blond, red, grey, platinum.</summary>
    private static readonly string[] Colours = ["", "", Brown, Brown, "_fair", "_fair", "_red", "_grey", "_fair"];

    /// <param name="style">1 to 4 are stubble, 12 to 14 clean-shaven, 15 is a full beard.</param>
    public static string Of(int style, int hairColour) =>
        $"Beard{style}{(style is >= FirstShaven and <= LastShaven ? "" : Colours.ElementAtOrDefault(hairColour))}";

    /// <summary>All dark hair goes with the same brows.</summary>
    /// <param name="style">1 to 6 suit men; 3, 5 and 7 to 10 suit women.</param>
    public static string Brow(int style, int hairColour)
    {
        var colour = Colours.ElementAtOrDefault(hairColour);
        return $"eyebrow_{style}{(colour == Brown ? "" : colour)}";
    }
}
