namespace Platform;

/// <summary>A picture that is drawn by the graphics card.</summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height, Format format = Format.Rgba8, int depthBits = 24)
    {
        Width = width;
        Height = height;
        Format = format;
        DepthBits = depthBits;
    }

    public Format Format { get; }
    public int DepthBits { get; }
}
