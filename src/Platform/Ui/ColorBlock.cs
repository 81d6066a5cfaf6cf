namespace Platform;

/// <summary>The colours by which a control's graphic is multiplied in its states.</summary>
public record struct ColorBlock(Color Normal, Color Highlighted, Color Pressed, Color Selected, Color Disabled, float Multiplier = 1, float Fade = 0);
