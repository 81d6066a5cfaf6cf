namespace Platform;

/// <summary>The graphics card. Textures and meshes are plain data; it keeps a twin of each and uploads when the version grew.</summary>
public interface IGpu
{
    GpuInfo Info { get; }

    /// <summary>Draws from now on into this target; null is the window's picture.</summary>
    void Begin(RenderTexture? target, in Matrix4x4 view, in Matrix4x4 projection);

    void Clear(Color? color, bool depth, RectInt? clip = null);
    void Draw(in DrawCall call);
    void DrawUi(UiDrawList list, int firstBatch, int count);

    /// <summary>Softens steps along outlines in these parts of the picture that was just drawn.</summary>
    void Soften(ReadOnlySpan<SoftArea> areas) { }

    void Dispatch(ComputeShader shader, int kernel, int x, int y, int z);
    void Mips(RenderTexture texture);

    /// <summary>RGBA, bottom row first.</summary>
    byte[] Read(Texture texture);

    void Free(uint twin);

    /// <summary>Copies this picture to the window.</summary>
    void Present(RenderTexture screen);
}
