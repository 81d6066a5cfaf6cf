namespace Platform;

/// <param name="Software">The processor draws, as there is no graphics card or no driver for it.</param>
public sealed record GpuInfo(string Name, string Version, bool Compute, int MaxTexture, bool Software = false);
