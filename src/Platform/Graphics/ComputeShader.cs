namespace Platform;

/// <summary>A program that calculates on the graphics card; kernels are numbered as in its file.</summary>
public sealed class ComputeShader
{
    public static bool Supported => Loop.Gpu.Info.Compute;

    /// <summary>The compute shader of this name, null when there is none.</summary>
    public static ComputeShader? Find(string name) => null;
}
