/*
 * Sorts characters into the classes that Bidi works on, by fixed code ranges first and by Unicode
 * category for the rest. Bidi also writes these classes back as results while it resolves a text.
 */
using System.Globalization;

namespace Platform;

/// <summary>The part that a character plays in the order of texts that run in both directions.</summary>
internal enum BidiClass : byte
{
    Left, Right, ArabicLetter, Digit, NumberSign, NumberUnit, ArabicDigit, NumberPoint, Mark, Space, Neutral,
}

internal static class BidiClasses
{
    public static BidiClass Of(string text, int at)
    {
        var c = TextShaper.CharacterAt(text, at);
        var category = CharUnicodeInfo.GetUnicodeCategory(c);
        // Must come first: Hebrew and Arabic vowel marks lie within the letter ranges below and
        // would pass for letters.
        if (category is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark) return BidiClass.Mark;
        // The first match wins, so digits and separators stand before the wide ranges around them:
        // 0x663 is an ArabicDigit although it lies between 0x600 and 0x7C0.
        return c switch
        {
            0x200F => BidiClass.Right,
            0x200E => BidiClass.Left,
            >= '0' and <= '9' or >= 0x6F0 and <= 0x6F9 => BidiClass.Digit,
            >= 0x660 and <= 0x669 or 0x66B or 0x66C => BidiClass.ArabicDigit,
            0x60C or ',' or '.' or '/' or ':' or 0xA0 => BidiClass.NumberPoint,
            '+' or '-' => BidiClass.NumberSign,
            '#' or '$' or '%' or 0xB0 or 0xB1 => BidiClass.NumberUnit,
            >= 0x590 and < 0x600 or >= 0x7C0 and < 0x860 or >= 0xFB1D and < 0xFB50 => BidiClass.Right,
            // ready-made forms of Arabic letters (FB50 and up) stay as they stand: they are already in order
            >= 0x600 and < 0x7C0 or >= 0x860 and < 0x900 => BidiClass.ArabicLetter,
            _ => Of(category),
        };
    }

    /// <summary>
    /// The comparison with OtherLetter covers the five letter categories, which come first in
    /// UnicodeCategory. A line feed is a control character and so ends up Neutral, not Space.
    /// </summary>
    private static BidiClass Of(UnicodeCategory category) => category switch
    {
        UnicodeCategory.CurrencySymbol => BidiClass.NumberUnit,
        UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator => BidiClass.Space,
        <= UnicodeCategory.OtherLetter => BidiClass.Left,
        UnicodeCategory.SpacingCombiningMark or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.LetterNumber => BidiClass.Left,
        _ => BidiClass.Neutral,
    };
}
