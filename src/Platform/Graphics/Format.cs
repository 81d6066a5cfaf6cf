namespace Platform;

public enum Format { Rgba8, R8, Rgba16F, Rgba32F }
