namespace HV;

/// <summary>The gesture that a hint shows.</summary>
public enum HintType { None = -1, Normal, Item, Zoom, SlideCamera }
