namespace Platform;

public sealed class ComputeShader;
