namespace Platform;

/// <summary>Places children from left to right.</summary>
public sealed class HorizontalGroup : LineGroup;
