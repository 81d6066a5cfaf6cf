namespace Platform;

/// <summary>How wide the letters of a typeface run.</summary>
public enum FontWidth { Normal, SemiCondensed, Condensed }
