using System.Globalization;

namespace Common;

/// <summary>Whole numbers as files write them, whatever the user's language.</summary>
public static class IntUS
{
    public static int Parse(string s) => int.Parse(s, NumberStyles.Integer, CultureInfo.InvariantCulture);
    public static bool TryParse(string? s, out int result) => int.TryParse(s, NumberStyles.Integer, CultureInfo.InvariantCulture, out result);
}
