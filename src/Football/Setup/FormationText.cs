using System.Globalization;

namespace Football;

/// <summary>Reads the tagged text of a formation; what can't be read falls back to an ordinary 4-4-2.</summary>
internal static class FormationText
{
    private static readonly Place[] Usual =
    [
        new(-1, 0), new(-0.8f, 0.7f), new(-0.8f, 0.25f), new(-0.8f, -0.25f), new(-0.8f, -0.7f),
        new(0, 0.7f), new(-0.2f, 0.2f), new(-0.2f, -0.2f), new(0, -0.7f), new(0.6f, 0.2f), new(0.6f, -0.2f),
    ];

    public static Place[] Read(string text)
    {
        var places = (Place[])Usual.Clone();
        for (var slot = 0; slot < places.Length; slot++)
            if (ReadSlot(text, slot + 1) is { } place) places[slot] = place;
        return places;
    }

    private static Place? ReadSlot(string text, int number)
    {
        var block = Between(text, $"<p{number}>", $"</p{number}>");
        var numbers = Between(block, "<position>", "</position>").Split(',');
        return numbers.Length == 2 && Number(numbers[0]) is { } x && Number(numbers[1]) is { } y ? new Place(x, y) : null;
    }

    private static string Between(string text, string open, string close)
    {
        var start = text.IndexOf(open, StringComparison.Ordinal);
        if (start < 0) return "";
        start += open.Length;
        var end = text.IndexOf(close, start, StringComparison.Ordinal);
        return end < 0 ? "" : text[start..end];
    }

    private static float? Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? Calc.Clamp(value, -1, 1) : null;
}
