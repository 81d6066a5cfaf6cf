namespace Platform.Tests.Effects;

/// <summary>A graphics card that remembers what each renderer showed in the last frame.</summary>
internal sealed class Drawn : IGpu
{
    private readonly Dictionary<PropertyBlock, Mesh> meshes = [];
    private bool shown;

    public GpuInfo Info { get; } = new("Test", "", false, 4096);

    /// <summary>Corners of the pieces that have an area, four each; those of effects lie in the space of their object.</summary>
    public Vector3[][] Pieces(Renderer of) => meshes.TryGetValue(of.Block, out var mesh)
        ? [.. mesh.Vertices.Chunk(4).Where(static c => Vector3.Cross(c[1] - c[0], c[2] - c[0]) != Vector3.Zero)]
        : [];

    public void Begin(RenderTexture? target, in Matrix4x4 view, in Matrix4x4 projection)
    {
        if (shown) meshes.Clear();
        shown = false;
    }

    public void Draw(in DrawCall call) => meshes[call.Block!] = call.Mesh;
    public void DrawUi(UiDrawList list, int firstBatch, int count) { }
    public void Clear(Color? color, bool depth, RectInt? clip = null) { }
    public void Dispatch(ComputeShader shader, int kernel, int x, int y, int z) { }
    public void Mips(RenderTexture texture) { }
    public byte[] Read(Texture texture) => [];
    public void Free(uint twin) { }
    public void Present(RenderTexture screen) => shown = true;
}
