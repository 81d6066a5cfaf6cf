using System.Globalization;

namespace HV;

internal static class Coins
{
    /// <summary>An amount that may be negative, with the same minus in every language.</summary>
    public static string Signed(int amount) => amount.ToString(CultureInfo.InvariantCulture);
}
