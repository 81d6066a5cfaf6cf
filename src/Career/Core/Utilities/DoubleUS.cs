using System.Globalization;

namespace Common;

/// <summary>Numbers with a decimal point as files write them, whatever the user's language.</summary>
public static class DoubleUS
{
    public static double Parse(string s) => double.Parse(s, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
    public static bool TryParse(string? s, out double result) => double.TryParse(s, NumberStyles.Float, CultureInfo.InvariantCulture, out result);
}
