namespace Platform;

/// <summary>The look of a panel: one cut or four round corners, two colours from top to bottom (or left to right) and a border inside.</summary>
internal readonly record struct Surface(
    Color Top, Color Bottom, float Cut = 0, float Round = 0, bool Sideways = false, Color Border = default, float BorderWidth = 0);
