using System.Globalization;

namespace Platform;

/// <summary>The typefaces of the game, and those of the system that stand in for missing characters.</summary>
public static class Fonts
{
    private static readonly Dictionary<FontKind, Font> Packaged = [];
    private static readonly Dictionary<(string File, int Index), Font> Others = [];
    private static readonly Dictionary<(int Codepoint, bool Bold), Font?> StandIns = [];

    /// <summary>
    /// The interface language ("ja", "zh-tw").
    /// It chooses the regional forms of Chinese characters, the rules of capitals and the direction of texts.
    /// </summary>
    public static string Language
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Culture = CultureOf(value);
            Forget();
        }
    } = "en";

    public static Font Default { get; } = Get(new FontKind(FontWidth.Normal, "Regular", false));
    public static Font Bold { get; } = Get(new FontKind(FontWidth.Normal, "Bold", false));
    public static Font Italic { get; } = Get(new FontKind(FontWidth.Normal, "Regular", true));

    internal static CultureInfo Culture { get; private set; } = CultureInfo.InvariantCulture;

    /// <summary>Grows when texts must be set anew.</summary>
    internal static int Version { get; private set; }

    internal static Font Get(FontKind kind)
    {
        if (Packaged.TryGetValue(kind, out var font)) return font;
        var file = System.IO.Path.Combine(AppContext.BaseDirectory, "Fonts", kind.FileName);
        return Packaged[kind] = new Font(file) { Kind = kind };
    }

    /// <summary>The typeface itself when it has the character, else one that stands in, else the typeface with its box for missing ones.</summary>
    internal static Font For(int codepoint, Font wanted)
    {
        if (wanted.Has(codepoint)) return wanted;
        var key = (codepoint, wanted.Kind.IsBold);
        if (!StandIns.TryGetValue(key, out var found)) StandIns[key] = found = Search(codepoint, wanted.Kind.IsBold);
        return found ?? wanted;
    }

    private static Font? Search(int codepoint, bool bold) =>
        SystemFonts.Candidates(bold, Language).Select(c => Get(c.File, c.Index)).FirstOrDefault(f => f.CanDraw(codepoint));

    private static Font Get(string file, int index)
    {
        if (!Others.TryGetValue((file, index), out var font)) Others[(file, index)] = font = new Font(file, index);
        return font;
    }

    private static CultureInfo CultureOf(string language)
    {
        try
        {
            return CultureInfo.GetCultureInfo(language);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }

    private static void Forget()
    {
        StandIns.Clear();
        Version++;
    }
}
