namespace Platform;

/// <summary>A program that calculates on the graphics card, from a .comp file of its name. Its kernels are numbered as in the file's first line.</summary>
public sealed class ComputeShader
{
    private const string Head = "//! kernels ";

    private ComputeShader(string name, string source)
    {
        Name = name;
        Source = source;
        if (!source.StartsWith(Head, StringComparison.Ordinal)) throw new FormatException($"{name}.comp doesn't begin with \"{Head}\".");
        Kernels = source[Head.Length..source.IndexOf('\n')].Split(' ', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
    }

    public static bool Supported => Loop.Gpu.Info.Compute;

    public string Name { get; }
    public string Source { get; }
    public IReadOnlyList<string> Kernels { get; }

    /// <summary>Buffers, textures, floats and lists of whole numbers by name, for all kernels.</summary>
    public IReadOnlyDictionary<string, object> Values => values;

    private readonly Dictionary<string, object> values = [];

    /// <summary>The compute shader of this name, null when there is none.</summary>
    public static ComputeShader? Find(string name) => ShaderFiles.Text($"{name}.comp") is { } source ? new ComputeShader(name, source) : null;

    public void Set(string name, ComputeBuffer buffer) => values[name] = buffer;
    public void Set(string name, RenderTexture texture) => values[name] = texture;
    public void Set(string name, float value) => values[name] = value;
    public void Set(string name, int[] numbers) => values[name] = numbers;

    /// <summary>Runs so many groups of a kernel; later drawing and kernels see what it wrote.</summary>
    public void Dispatch(int kernel, int x, int y = 1, int z = 1) => Loop.Gpu.Dispatch(this, kernel, x, y, z);
}
