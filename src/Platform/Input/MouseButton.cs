namespace Platform;

/// <summary>The buttons of the mouse that stand for no finger.</summary>
public enum MouseButton { Right, Wheel }
