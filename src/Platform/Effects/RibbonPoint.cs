namespace Platform;

internal readonly record struct RibbonPoint(Vector3 Place, float Width, Color Color);
