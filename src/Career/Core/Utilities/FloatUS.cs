using System.Globalization;

namespace Common;

/// <summary>Numbers with a decimal point as files write them, whatever the user's language.</summary>
public static class FloatUS
{
    public static float Parse(string s) => float.Parse(s, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
    public static bool TryParse(string? s, out float result) => float.TryParse(s, NumberStyles.Float, CultureInfo.InvariantCulture, out result);
}
