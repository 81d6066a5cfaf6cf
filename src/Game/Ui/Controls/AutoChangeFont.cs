namespace HV;

/// <summary>Gives its label the font of the language, upright or slanted as the label is. Where a language has none, the old one stays.</summary>
public sealed class AutoChangeFont : Component
{
    private static readonly List<AutoChangeFont> nowActivedChangedFonts = [];

    /// <summary>Set where another label hears of a new language for all of them.</summary>
    public bool Listen;

    /// <summary>The label is a heading: it also takes the language's spacing and weight.</summary>
    public bool heading;

    private Label text = null!;

    static AutoChangeFont() => Loop.OnReset(nowActivedChangedFonts.Clear);

    public Font? CurrentFont => text.font;

    private static bool SomebodyHears => nowActivedChangedFonts.Exists(static label => !label.Listen);

    public void SetFont(Font? font) => text.font = font ?? text.font;

    protected override void Awake()
    {
        text = Get<Label>()!;
        if (!Listen && !SomebodyHears) LanguageSetting.OnSetLanguage += ChooseAll;
        nowActivedChangedFonts.Add(this);
        Choose(LanguageSetting.language);
    }

    protected override void OnDestroy()
    {
        if (nowActivedChangedFonts.Remove(this) && !Listen && !SomebodyHears) LanguageSetting.OnSetLanguage -= ChooseAll;
    }

    private static void ChooseAll(LanguageSetting.eLanguage language)
    {
        foreach (var label in nowActivedChangedFonts) label.Choose(language);
    }

    private void Choose(LanguageSetting.eLanguage language)
    {
        if (heading)
        {
            SetFont(LanguageSetting.GetFontTMPByLanguage(language));
            text.charSpace = LanguageSetting.FontTMPCharSpace(language);
            text.style = LanguageSetting.FontTMPStyle(language);
            return;
        }
        var slanted = text.style is FontStyle.Italic or FontStyle.BoldItalic;
        SetFont(slanted ? LanguageSetting.GetItalicFont(language) : LanguageSetting.GetFontByLanguage(language));
    }
}
