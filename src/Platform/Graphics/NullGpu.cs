namespace Platform;

/// <summary>Draws nothing.</summary>
public sealed class NullGpu : IGpu
{
    public GpuInfo Info { get; } = new("none", "", false, 16384);

    public void Begin(RenderTexture? target, in Matrix4x4 view, in Matrix4x4 projection) { }
    public void Clear(Color? color, bool depth, RectInt? clip = null) { }
    public void Draw(in DrawCall call) { }
    public void DrawUi(UiDrawList list, int firstBatch, int count) { }
    public void Dispatch(ComputeShader shader, int kernel, int x, int y, int z) { }
    public void Mips(RenderTexture texture) { }
    public byte[] Read(Texture texture) => new byte[texture.Width * texture.Height * 4];
    public void Free(uint twin) { }
    public void Present(RenderTexture screen) { }
}
