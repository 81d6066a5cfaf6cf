using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>The graphics card's copies of all textures and targets, by their twin numbers.</summary>
internal sealed class GlTextures
{
    private const GLEnum MostAnisotropy = (GLEnum)0x84FF;

    private readonly GL gl;
    private readonly GlTwins twins;
    private readonly bool software;
    private readonly float anisotropy;
    private readonly Texture2D white = new(1, 1, [255, 255, 255, 255]) { Mips = false };

    /// <param name="sharpens">Textures stay sharp at a slant; a processor in place of a card would spend three quarters of a frame on it.</param>
    public GlTextures(GL gl, GlTwins twins, bool software, bool sharpens)
    {
        this.gl = gl;
        this.twins = twins;
        this.software = software;
        var filters = gl.IsExtensionPresent("GL_EXT_texture_filter_anisotropic") || gl.IsExtensionPresent("GL_ARB_texture_filter_anisotropic");
        if (sharpens && filters) anisotropy = gl.GetFloat(MostAnisotropy);
    }

    /// <summary>Puts the texture, or plain white for none, where the shader looks for it.</summary>
    public void Bind(int unit, Texture? texture)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (texture is RenderTexture target) Target(target).Bind(target);
        else if (texture is DepthTexture depth) Target(depth.Of).BindDepth();
        else
        {
            var picture = texture as Texture2D ?? white;
            Copy(picture).Bind(picture, anisotropy);
        }
    }

    public GlTarget Target(RenderTexture t)
    {
        if (twins.Find(t.Twin) is GlTarget found) return found;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var before);
        var made = new GlTarget(gl, t, software);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)before);
        t.Twin = twins.Add(made);
        return made;
    }

    public byte[] Read(Texture2D t)
    {
        var pixels = new byte[t.Width * t.Height * 4];
        Copy(t).Read(t, pixels);
        return pixels;
    }

    private GlTexture Copy(Texture2D t)
    {
        if (twins.Find(t.Twin) is GlTexture found) return found;
        var made = new GlTexture(gl, software);
        t.Twin = twins.Add(made);
        return made;
    }
}
