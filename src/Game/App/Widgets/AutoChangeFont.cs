namespace HV;

/// <summary>Gives its label the font of the language, upright or slanted as the label is. Where a language has none, the old one stays.</summary>
public sealed class AutoChangeFont : Component
{
    /// <summary>Set where somebody else hears of a new language and gives the label its font.</summary>
    public bool Listen;

    /// <summary>The label is a heading: it also takes the language's spacing and weight.</summary>
    public bool heading;

    private Label text = null!;

    public Font? CurrentFont => text.font;

    public void SetFont(Font? font) => text.font = font ?? text.font;

    protected override void Awake()
    {
        text = Get<Label>()!;
        if (!Listen) LanguageSetting.OnSetLanguage += Choose;
        Choose(LanguageSetting.language);
    }

    protected override void OnDestroy() => LanguageSetting.OnSetLanguage -= Choose;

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
