/*
 * Unpacks colours from integers and compares them by straight-line distance in RGB, leaving alpha
 * out.
 */
namespace Common;

public static partial class Util
{
    /// <summary>
    /// The highest byte comes first: 0xFF800000 gives 1, 0.502, 0, 0.
    /// </summary>
    public static Color HexToColor(uint hex) =>
        new((hex >> 24) / 255f, (hex >> 16 & 255) / 255f, (hex >> 8 & 255) / 255f, (hex & 255) / 255f);

    public static float DistanceOfRGB(Color color1, Color color2) =>
        Vector3.Distance(new Vector3(color1.R, color1.G, color1.B), new Vector3(color2.R, color2.G, color2.B));

    /// <summary>True for colours that clash on shirts and numbers.</summary>
    public static bool ColorApproximate(Color color1, Color color2) => DistanceOfRGB(color1, color2) < .52f;
}
