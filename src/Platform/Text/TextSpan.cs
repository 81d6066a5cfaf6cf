namespace Platform;

/// <summary>A stretch of a text between tags. Size 0 and no colour mean those of the text.</summary>
internal readonly record struct TextSpan(int Start, int End, FontStyle Style = FontStyle.Normal, float Size = 0, Color? Color = null, string? Link = null);
