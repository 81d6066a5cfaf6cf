/*
 * Gives each UTF-16 unit of a text a direction level. Levels classifies the text once, then
 * rewrites one array of classes in a fixed order: numbers, brackets, neutrals. Each step needs the
 * one before, and at the end only Left, Right and the two kinds of digits remain to be turned into
 * levels. The edge passed along is the direction of the whole text, and stands in for a neighbour
 * beyond either end.
 */
namespace Platform;

/// <summary>
/// Finds which parts of a text run from left to right and which from right to left, by the rules
/// W1 to W7, N0 to N2 and L1 of the Unicode bidirectional algorithm.
/// </summary>
internal static class Bidi
{
    /// <summary>
    /// Each opening bracket has an even index and its partner follows it directly; Pairs finds
    /// partners by that.
    /// </summary>
    private const string Brackets = "()[]{}«»‹›（）「」『』【】";

    /// <summary>Whether the text holds anything that runs from right to left.</summary>
    public static bool IsNeeded(ReadOnlySpan<char> text) =>
        text.ContainsAnyInRange('\u0590', '\u08FF') || text.ContainsAnyInRange('\uFB1D', '\uFB4F') || text.Contains('\u200F');

    /// <summary>True when the first letter runs from right to left.</summary>
    public static bool StartsRight(string text)
    {
        for (var i = 0; i < text.Length; i++)
        {
            // The high half before it has already answered for the whole character.
            if (char.IsLowSurrogate(text[i])) continue;
            switch (BidiClasses.Of(text, i))
            {
                case BidiClass.Left: return false;
                case BidiClass.Right or BidiClass.ArabicLetter: return true;
            }
        }
        // Digits and signs decide nothing, so "123" counts as running from the left.
        return false;
    }

    /// <summary>The level of each character: odd ones run from right to left.</summary>
    public static byte[] Levels(string text, bool rightToLeft)
    {
        var original = Classify(text);
        // The steps overwrite their array, but the spaces at the end must be known by their first
        // class.
        var classes = original.ToArray();
        var edge = rightToLeft ? BidiClass.Right : BidiClass.Left;
        ResolveNumbers(classes, edge);
        ResolveBrackets(text, classes, edge);
        ResolveNeutrals(classes, edge);

        var levels = new byte[text.Length];
        for (var i = 0; i < levels.Length; i++)
        {
            // Left letters inside a right-to-left text need 2, the next even level above 1. Digits
            // still left here follow right-to-left text and also get 2.
            levels[i] = classes[i] switch
            {
                BidiClass.Left => (byte)(rightToLeft ? 2 : 0),
                BidiClass.Right => 1,
                _ => 2,
            };
        }
        // Spaces at the end take the level of the text itself, whatever the steps made of them, so
        // that they stay at its end.
        for (var i = levels.Length - 1; i >= 0 && original[i] == BidiClass.Space; i--) levels[i] = (byte)(rightToLeft ? 1 : 0);
        return levels;
    }

    private static BidiClass[] Classify(string text)
    {
        var classes = new BidiClass[text.Length];
        for (var i = 0; i < text.Length; i++)
            classes[i] = i > 0 && char.IsLowSurrogate(text[i]) ? classes[i - 1] : BidiClasses.Of(text, i);
        return classes;
    }

    private static void ResolveNumbers(Span<BidiClass> c, BidiClass edge)
    {
        // Going forwards lets several marks in a row all take the class of the character that
        // carries them.
        for (var i = 0; i < c.Length; i++)
            if (c[i] == BidiClass.Mark) c[i] = i == 0 ? edge : c[i - 1];

        // Digits after an Arabic letter change their kind. This must come before ArabicLetter is
        // merged into Right, which wipes out the difference.
        var strong = edge;
        for (var i = 0; i < c.Length; i++)
        {
            if (c[i] is BidiClass.Left or BidiClass.Right or BidiClass.ArabicLetter) strong = c[i];
            else if (c[i] == BidiClass.Digit && strong == BidiClass.ArabicLetter) c[i] = BidiClass.ArabicDigit;
        }
        c.Replace(BidiClass.ArabicLetter, BidiClass.Right);

        for (var i = 1; i < c.Length - 1; i++)
        {
            // Only a single separator between digits of the same kind joins them: "1,000" becomes
            // all Digit, while in "1,,2" both commas stay apart. A sign joins Digit only, a point
            // both kinds.
            var joins = c[i] == BidiClass.NumberSign && c[i - 1] == BidiClass.Digit
                        || c[i] == BidiClass.NumberPoint && c[i - 1] is BidiClass.Digit or BidiClass.ArabicDigit;
            if (joins && c[i - 1] == c[i + 1]) c[i] = c[i - 1];
        }

        // A run of units beside a number belongs to it, as in "10%" or "$5"; elsewhere it is
        // neutral.
        ForEachRun(c, static k => k == BidiClass.NumberUnit, edge, static (_, before, after) =>
            before == BidiClass.Digit || after == BidiClass.Digit ? BidiClass.Digit : BidiClass.Neutral);
        c.Replace(BidiClass.NumberSign, BidiClass.Neutral);
        c.Replace(BidiClass.NumberPoint, BidiClass.Neutral);

        // Comes last, since the steps above look for Digit. In a left-to-right text "a 12" gets
        // level 0 throughout.
        strong = edge;
        for (var i = 0; i < c.Length; i++)
        {
            if (c[i] is BidiClass.Left or BidiClass.Right) strong = c[i];
            else if (c[i] == BidiClass.Digit && strong == BidiClass.Left) c[i] = BidiClass.Left;
        }
    }

    /// <summary>A pair of brackets runs as what it holds.</summary>
    private static void ResolveBrackets(string text, Span<BidiClass> c, BidiClass edge)
    {
        foreach (var (open, close) in Pairs(text, c))
        {
            bool holdsEdge = false, holdsOther = false;
            for (var i = open + 1; i < close; i++)
            {
                var side = Side(c[i]);
                holdsEdge |= side == edge;
                holdsOther |= side != edge && side != BidiClass.Neutral;
            }
            // Content in the direction of the text wins. With only the other direction inside, the
            // text before decides: in a left-to-right text, brackets around Hebrew run left after
            // a Latin word and right after a Hebrew one. A pair without either stays neutral for
            // ResolveNeutrals.
            if (holdsEdge) c[open] = c[close] = edge;
            else if (holdsOther) c[open] = c[close] = SideBefore(c, open, edge);
        }
    }

    private static List<(int Open, int Close)> Pairs(string text, ReadOnlySpan<BidiClass> c)
    {
        var pairs = new List<(int, int)>();
        var open = new List<(int At, int Kind)>();
        for (var i = 0; i < text.Length; i++)
        {
            var kind = c[i] == BidiClass.Neutral ? Brackets.IndexOf(text[i]) : -1;
            if (kind < 0) continue;
            if (kind % 2 == 0)
            {
                open.Add((i, kind));
                continue;
            }
            var partner = open.FindLastIndex(o => o.Kind == kind - 1);
            if (partner < 0) continue;
            pairs.Add((open[partner].At, i));
            // Openers passed over lose their chance of a partner: in "([)]" the round pair is kept
            // and the "]" finds nothing.
            open.RemoveRange(partner, open.Count - partner);
        }
        // Pairs are found in the order they close, but outer ones must be resolved first, as their
        // result counts for those inside. "(a[b])" yields (2, 4), then (0, 5), and sorting swaps
        // them.
        pairs.Sort();
        return pairs;
    }

    /// <summary>
    /// A space between a Hebrew word and a number becomes Right, as Side counts digits as Right.
    /// </summary>
    private static void ResolveNeutrals(Span<BidiClass> c, BidiClass edge) =>
        ForEachRun(c, static k => k is BidiClass.Space or BidiClass.Neutral, edge, static (e, before, after) =>
            Side(before) == Side(after) ? Side(before) : e);

    private static void ForEachRun(Span<BidiClass> c, Predicate<BidiClass> belongs, BidiClass edge, Func<BidiClass, BidiClass, BidiClass, BidiClass> result)
    {
        for (var start = 0; start < c.Length; start++)
        {
            if (!belongs(c[start])) continue;
            var end = start;
            while (end < c.Length && belongs(c[end])) end++;
            c[start..end].Fill(result(edge, start == 0 ? edge : c[start - 1], end == c.Length ? edge : c[end]));
            // The character at end is known not to belong, so the loop may step over it.
            start = end;
        }
    }

    private static BidiClass SideBefore(ReadOnlySpan<BidiClass> c, int at, BidiClass edge)
    {
        for (var i = at - 1; i >= 0; i--)
            if (Side(c[i]) is var side and not BidiClass.Neutral) return side;
        return edge;
    }

    private static BidiClass Side(BidiClass c) => c switch
    {
        BidiClass.Left => BidiClass.Left,
        BidiClass.Right or BidiClass.Digit or BidiClass.ArabicDigit => BidiClass.Right,
        _ => BidiClass.Neutral,
    };
}
