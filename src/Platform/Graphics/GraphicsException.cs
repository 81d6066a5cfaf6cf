namespace Platform;

/// <summary>The window or the graphics card can't show pictures; the message is for the player.</summary>
public sealed class GraphicsException(string message) : Exception(message);
