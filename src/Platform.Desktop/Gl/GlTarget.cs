using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>A picture that is drawn into: a colour texture, depths, and for several samples a pixel a second, finer surface.</summary>
internal sealed class GlTarget : IDisposable
{
    private readonly GL gl;
    private readonly RenderTexture texture;
    private readonly uint frame, fineFrame, fineColor, depth;
    private bool resolved = true;
    private (bool, bool) look = (false, true);

    public unsafe GlTarget(GL gl, RenderTexture texture)
    {
        this.gl = gl;
        this.texture = texture;
        var (w, h) = ((uint)texture.Width, (uint)texture.Height);
        var (inner, type) = texture.Format switch
        {
            Format.R8 => (InternalFormat.R8, PixelType.UnsignedByte),
            Format.Rgba16F => (InternalFormat.Rgba16f, PixelType.Float),
            _ => (InternalFormat.Rgba8, PixelType.UnsignedByte),
        };
        Name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Name);
        gl.TexImage2D(TextureTarget.Texture2D, 0, inner, w, h, 0, PixelFormat.Rgba, type, null);
        if (texture.Mips) gl.GenerateMipmap(TextureTarget.Texture2D);
        GlTexture.Look(gl, texture.Smooth, texture.Repeat, texture.Mips, 0);

        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Name, 0);
        if (texture.Samples > 1)
        {
            fineFrame = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, fineFrame);
            fineColor = Surface(inner, w, h, FramebufferAttachment.ColorAttachment0);
        }
        if (texture.DepthBits > 0) depth = Surface(InternalFormat.Depth24Stencil8, w, h, FramebufferAttachment.DepthStencilAttachment);
        var state = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (state != GLEnum.FramebufferComplete) throw new GraphicsException($"The graphics card can't draw a picture of {w} x {h} pixels ({state}).");
    }

    /// <summary>The colour texture.</summary>
    public uint Name { get; }

    public void Use()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, fineFrame != 0 ? fineFrame : frame);
        gl.Viewport(0, 0, (uint)texture.Width, (uint)texture.Height);
        resolved = fineFrame == 0;
    }

    /// <summary>Binds the picture to the active unit.</summary>
    public void Bind()
    {
        Resolve();
        gl.BindTexture(TextureTarget.Texture2D, Name);
        var now = (texture.Smooth, texture.Repeat);
        if (now == look) return;
        look = now;
        GlTexture.Look(gl, texture.Smooth, texture.Repeat, texture.Mips, 0);
    }

    /// <summary>Makes it the source of copies.</summary>
    public void Read()
    {
        Resolve();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
    }

    public void Mips()
    {
        if (!texture.Mips) return;
        Bind();
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(frame);
        gl.DeleteTexture(Name);
        if (depth != 0) gl.DeleteRenderbuffer(depth);
        if (fineFrame == 0) return;
        gl.DeleteFramebuffer(fineFrame);
        gl.DeleteRenderbuffer(fineColor);
    }

    private void Resolve()
    {
        if (resolved) return;
        resolved = true;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var before);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, fineFrame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
        gl.Disable(EnableCap.ScissorTest);
        gl.BlitFramebuffer(0, 0, texture.Width, texture.Height, 0, 0, texture.Width, texture.Height, (uint)ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)before);
    }

    private uint Surface(InternalFormat format, uint w, uint h, FramebufferAttachment place)
    {
        var name = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, name);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)texture.Samples, format, w, h);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, name);
        return name;
    }
}
