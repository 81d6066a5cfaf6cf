namespace Platform;

/// <summary>Pixels whose outlines are softened, where they show something nearer to the eye than <paramref name="Reach"/>.</summary>
public readonly record struct SoftArea(RectInt Pixels, float Reach);
