namespace Platform;

public sealed record GpuInfo(string Name, string Version, bool Compute, int MaxTexture);
