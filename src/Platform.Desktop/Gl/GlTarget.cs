using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>A picture that is drawn into: textures of colours and depths, and for several samples a pixel a finer surface before them.</summary>
internal sealed class GlTarget : IDisposable
{
    private readonly GL gl;
    private readonly RenderTexture texture;
    private readonly uint frame, color, depth;
    private readonly uint fineFrame, fineColor, fineDepth;
    private bool resolved = true;
    private (bool, bool) look;

    public GlTarget(GL gl, RenderTexture texture)
    {
        this.gl = gl;
        this.texture = texture;
        var (inner, type) = texture.Format switch
        {
            Format.R8 => (InternalFormat.R8, PixelType.UnsignedByte),
            Format.Rgba16F => (InternalFormat.Rgba16f, PixelType.Float),
            Format.Rgba32F => (InternalFormat.Rgba32f, PixelType.Float),
            _ => (InternalFormat.Rgba8, PixelType.UnsignedByte),
        };
        frame = NewFrame();
        color = Plane(inner, PixelFormat.Rgba, type, FramebufferAttachment.ColorAttachment0);
        if (texture.Mips) gl.GenerateMipmap(TextureTarget.Texture2D);
        SetLook();
        if (texture.DepthBits > 0)
        {
            depth = Plane(InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil, PixelType.UnsignedInt248, FramebufferAttachment.DepthStencilAttachment);
            GlTexture.Look(gl, false, false, false, 0);
        }
        if (texture.Samples > 1)
        {
            fineFrame = NewFrame();
            fineColor = Surface(inner, FramebufferAttachment.ColorAttachment0);
            if (depth != 0) fineDepth = Surface(InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        }
        var state = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (state != GLEnum.FramebufferComplete) throw new GraphicsException($"The graphics card can't draw a picture of {texture.Width} x {texture.Height} pixels ({state}).");
    }

    /// <summary>Lets a program on the card write single pixels.</summary>
    public void BindImage(uint unit) => gl.BindImageTexture(unit, color, 0, false, 0, BufferAccessARB.ReadWrite, InternalFormat.Rgba32f);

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
        gl.BindTexture(TextureTarget.Texture2D, color);
        if (look != (texture.Smooth, texture.Repeat)) SetLook();
    }

    public void BindDepth()
    {
        Resolve();
        gl.BindTexture(TextureTarget.Texture2D, depth);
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
        gl.DeleteTexture(color);
        if (depth != 0) gl.DeleteTexture(depth);
        if (fineFrame == 0) return;
        gl.DeleteFramebuffer(fineFrame);
        gl.DeleteRenderbuffer(fineColor);
        if (fineDepth != 0) gl.DeleteRenderbuffer(fineDepth);
    }

    private void SetLook()
    {
        look = (texture.Smooth, texture.Repeat);
        GlTexture.Look(gl, texture.Smooth, texture.Repeat, texture.Mips, 0);
    }

    private void Resolve()
    {
        if (resolved) return;
        resolved = true;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var before);
        var clipped = gl.IsEnabled(EnableCap.ScissorTest);
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, fineFrame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
        var what = ClearBufferMask.ColorBufferBit | (depth != 0 ? ClearBufferMask.DepthBufferBit : 0);
        gl.BlitFramebuffer(0, 0, texture.Width, texture.Height, 0, 0, texture.Width, texture.Height, (uint)what, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)before);
        if (clipped) gl.Enable(EnableCap.ScissorTest);
    }

    private uint NewFrame()
    {
        var name = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, name);
        return name;
    }

    private unsafe uint Plane(InternalFormat inner, PixelFormat format, PixelType type, FramebufferAttachment place)
    {
        var name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, name);
        gl.TexImage2D(TextureTarget.Texture2D, 0, inner, (uint)texture.Width, (uint)texture.Height, 0, format, type, null);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, name, 0);
        return name;
    }

    private uint Surface(InternalFormat format, FramebufferAttachment place)
    {
        var name = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, name);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)texture.Samples, format, (uint)texture.Width, (uint)texture.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, name);
        return name;
    }
}
