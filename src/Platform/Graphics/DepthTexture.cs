namespace Platform;

/// <summary>The depths of a drawn picture as a texture.</summary>
public sealed class DepthTexture : Texture
{
    internal DepthTexture(RenderTexture of)
    {
        Of = of;
        (Width, Height) = (of.Width, of.Height);
    }

    public RenderTexture Of { get; }
}
