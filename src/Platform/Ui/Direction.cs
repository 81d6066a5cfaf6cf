namespace Platform;

/// <summary>Where values grow to.</summary>
public enum Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom }
