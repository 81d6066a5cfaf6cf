/*
 * Splits each of two numbers into tens and units, one LEDSegment per digit, and gives all segments
 * of a digit one shared material.
 */
namespace HV;

/// <summary>The fourth official's board: who goes off in red, who comes on in green.</summary>
public sealed class SubstitutionLedNum : Component
{
    public LEDSegment num1 = null!, num2 = null!, num3 = null!, num4 = null!;
    public Material dark = null!, green = null!, red = null!;

    public void ShowNumber(int leaving, int entering)
    {
        // For 7 the tens digit is a 0 in the dark material; for 23 it is a red 2.
        Show(num1, leaving / 10, leaving < 10 ? dark : red);
        Show(num2, leaving % 10, red);
        Show(num3, entering / 10, entering < 10 ? dark : green);
        Show(num4, entering % 10, green);
    }

    private static void Show(LEDSegment digit, int number, Material light)
    {
        digit.ShowNumber(number);
        digit.HandleSegments(segment => segment.Get<Renderer>()!.shared = [light]);
    }
}
