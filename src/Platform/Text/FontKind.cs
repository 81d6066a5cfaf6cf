namespace Platform;

/// <summary>A member of the packaged type family; the weight is named as in its file, such as "SemiBold".</summary>
internal readonly record struct FontKind(FontWidth Width, string Weight, bool Italic)
{
    public bool IsBold => Weight is "SemiBold" or "Bold" or "ExtraBold";

    public string FileName
    {
        get
        {
            var width = Width == FontWidth.Normal ? "" : $"_{Width}";
            var weight = Italic && Weight == "Regular" ? "" : Weight;
            return $"OpenSans{width}-{weight}{(Italic ? "Italic" : "")}.ttf";
        }
    }

    public FontKind With(FontStyle style) => this with
    {
        Weight = style is FontStyle.Bold or FontStyle.BoldItalic && !IsBold ? "Bold" : Weight,
        Italic = Italic || style is FontStyle.Italic or FontStyle.BoldItalic,
    };
}
