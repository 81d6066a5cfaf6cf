/*
 * Holds three hair palettes as packed numbers, which the two init methods fill from rows of text
 * and the getters turn into colours. The getters wrap their index by the palette's length, so the
 * init calls have to come first: on an empty palette the remainder divides by zero. The colour and
 * its dark tone come from the same rows and share an index, while the shine has rows of its own.
 */
using System.Globalization;

namespace HV;

public static partial class TeamAvatarHelper
{
    private static uint[] _hairColors = [], _hairDarkColors = [], _hairSpecColors = [];

    public static int HairColorCount => _hairColors.Length;
    public static int HairSpecColorCount => _hairSpecColors.Length;
    public static int NormalHairColorCount => Math.Min(_hairColors.Length, Player.NaturalHairColours);

    public static void InitHairColor(List<List<string>> allColor)
    {
        _hairColors = Colours(allColor, 1);
        _hairDarkColors = Colours(allColor, 2);
    }

    public static void InitHairSpecColor(List<List<string>> specColors) => _hairSpecColors = Colours(specColors, 1);

    /// <summary>The colour and its dark tone.</summary>
    public static List<Color> GetHairColorByIndex(int idx) =>
        [int2Color(_hairColors[idx % _hairColors.Length]), int2Color(_hairDarkColors[idx % _hairDarkColors.Length])];

    public static Color GetHairSpecColorByIndex(int idx) => int2Color(_hairSpecColors[idx % _hairSpecColors.Length]);

    /// <summary>From the bytes alpha, red, green and blue.</summary>
    public static Color int2Color(uint c, bool withAlpha = false) =>
        new((c >> 16 & 255) / 255f, (c >> 8 & 255) / 255f, (c & 255) / 255f, withAlpha ? (c >> 24) / 255f : 1);

    /// <summary>
    /// The text is hexadecimal without a 0x prefix: FF804020 gives alpha 255, red 128, green 64 and
    /// blue 32. A short row or other text throws before the palette is replaced.
    /// </summary>
    private static uint[] Colours(List<List<string>> rows, int cell) =>
        [.. rows.Select(row => uint.Parse(row[cell], NumberStyles.HexNumber, CultureInfo.InvariantCulture))];
}
