/*
 * Owns the framebuffer and textures behind a RenderTexture and, for more than one sample, a second
 * framebuffer of multisampled renderbuffers. Use directs drawing to the finer one if there is one
 * and marks the plain textures as out of date. Bind, BindDepth, Read and Mips first go through
 * Resolve, which copies the samples down once and then does nothing until the next Use. Drawing
 * more after such a read therefore needs another Use, or later reads miss it.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>A picture that is drawn into: textures of colours and depths, and for several samples a pixel a finer surface before them.</summary>
internal sealed class GlTarget : IGlTwin
{
    // the smallest copies would take as long as the large ones and are never seen
    private const int MipLevels = 5;

    private readonly GL gl;
    // the texture itself is not kept here, or nobody would ever let go of it
    private readonly int width, height;
    private readonly bool mips, software;
    /// <summary>
    /// The textures that shaders and copies read; depth stays 0 when the texture asks for no depth
    /// bits.
    /// </summary>
    private readonly uint frame, color, depth;
    /// <summary>
    /// All 0 for a single sample, and fineDepth also without depth; the other methods test for 0 to
    /// learn what exists.
    /// </summary>
    private readonly uint fineFrame, fineColor, fineDepth;
    private bool resolved = true;
    /// <summary>
    /// Smoothing and repeating as last sent to the driver, so that Bind sends them only after a
    /// change.
    /// </summary>
    private (bool, bool) look;

    public long Bytes { get; }

    /// <summary>
    /// Leaves its own framebuffer bound, so the caller has to restore the earlier one, as
    /// GlTextures.Target does.
    /// </summary>
    public GlTarget(GL gl, RenderTexture texture, bool software)
    {
        (this.gl, this.software) = (gl, software);
        (width, height, mips) = (texture.Width, texture.Height, texture.Mips);
        var (inner, type) = texture.Format switch
        {
            Format.R8 => (InternalFormat.R8, PixelType.UnsignedByte),
            Format.Rgba16F => (InternalFormat.Rgba16f, PixelType.Float),
            Format.Rgba32F => (InternalFormat.Rgba32f, PixelType.Float),
            _ => (InternalFormat.Rgba8, PixelType.UnsignedByte),
        };
        frame = NewFrame();
        color = Plane(inner, PixelFormat.Rgba, type, FramebufferAttachment.ColorAttachment0);
        // This and SetLook work on whatever texture is bound, so both must come before the depth
        // plane is made and bound in its place.
        if (mips) ReserveMips(inner, type);
        SetLook(texture);
        if (texture.DepthBits > 0)
        {
            depth = Plane(InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil, PixelType.UnsignedInt248, FramebufferAttachment.DepthStencilAttachment);
            // Depths are read unmixed and without wrapping; anisotropy 0 makes Look leave that
            // setting alone.
            GlTexture.Look(gl, false, false, false, 0, software);
        }
        if (texture.Samples > 1)
        {
            fineFrame = NewFrame();
            fineColor = Surface(texture.Samples, inner, FramebufferAttachment.ColorAttachment0);
            if (depth != 0) fineDepth = Surface(texture.Samples, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        }
        // The cast comes first so that the product is a long: 16384 x 16384 pixels of 16 bytes are
        // already 2^32. Smaller copies add about a third, rounded down: 4 bytes a pixel become 5.
        Bytes = (long)width * height * (PixelBytes(texture.Format) * (mips ? 4 : 3) / 3 + (depth != 0 ? 4 : 0)) * (1 + texture.Samples);
        // Asks about the framebuffer bound last, which is the multisampled one if it was made.
        var state = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (state != GLEnum.FramebufferComplete)
            throw new GraphicsException($"The graphics card can't draw a picture of {texture.Width} x {texture.Height} pixels ({state}).");
    }

    /// <summary>Lets a program on the card write single pixels.</summary>
    public void BindImage(uint unit) => gl.BindImageTexture(unit, color, 0, false, 0, BufferAccessARB.ReadWrite, InternalFormat.Rgba32f);

    public void Use()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, fineFrame != 0 ? fineFrame : frame);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        resolved = fineFrame == 0;
    }

    /// <summary>Binds the picture to the active unit.</summary>
    public void Bind(Texture texture)
    {
        Resolve();
        gl.BindTexture(TextureTarget.Texture2D, color);
        if (look != (texture.Smooth, texture.Repeat)) SetLook(texture);
    }

    public void BindDepth()
    {
        Resolve();
        gl.BindTexture(TextureTarget.Texture2D, depth);
    }

    /// <summary>Makes it the source of copies.</summary>
    public void Read()
    {
        // Must come before the binding below, because Resolve ends by binding the earlier draw
        // framebuffer for reading too.
        Resolve();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
    }

    /// <summary>
    /// Nothing here calls this after drawing; until the caller does, the smaller copies keep their
    /// old content. Leaves the colour texture bound to the active unit.
    /// </summary>
    public void Mips()
    {
        if (!mips) return;
        Resolve();
        gl.BindTexture(TextureTarget.Texture2D, color);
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

    private void SetLook(Texture texture)
    {
        look = (texture.Smooth, texture.Repeat);
        GlTexture.Look(gl, texture.Smooth, texture.Repeat, mips, 0, software);
    }

    /// <summary>
    /// Averages the samples into the plain textures and leaves framebuffer bindings for drawing and
    /// the scissor test as they were, so callers can read a target in the middle of drawing
    /// another.
    /// </summary>
    private void Resolve()
    {
        if (resolved) return;
        resolved = true;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var before);
        var clipped = gl.IsEnabled(EnableCap.ScissorTest);
        // The scissor box would cut the copy as well. The test is switched back on below, so what
        // GlState remembers stays true.
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, fineFrame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
        var what = ClearBufferMask.ColorBufferBit | (depth != 0 ? ClearBufferMask.DepthBufferBit : 0);
        // Depths can only be copied with Nearest, and both sides have the same size, so nothing is
        // scaled.
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, (uint)what, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)before);
        if (clipped) gl.Enable(EnableCap.ScissorTest);
    }

    /// <summary>Room for the smaller copies; making them of nothing would take as long as of a picture.</summary>
    private unsafe void ReserveMips(InternalFormat inner, PixelType type)
    {
        // Without this limit the card would expect copies down to 1 x 1 and treat a larger texture
        // as incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, MipLevels);
        // 1024 x 512 gets 512 x 256 down to 32 x 16, five in all; 4 x 4 stops after 2 x 2 and 1 x
        // 1.
        for (int level = 1, w = width, h = height; level <= MipLevels && (w > 1 || h > 1); level++)
        {
            (w, h) = (Math.Max(1, w / 2), Math.Max(1, h / 2));
            gl.TexImage2D(TextureTarget.Texture2D, level, inner, (uint)w, (uint)h, 0, PixelFormat.Rgba, type, null);
        }
    }

    private static int PixelBytes(Format format) => format switch { Format.R8 => 1, Format.Rgba16F => 8, Format.Rgba32F => 16, _ => 4 };

    /// <summary>
    /// The new framebuffer stays bound, and Plane and Surface attach to it; their calls must follow
    /// before the next NewFrame.
    /// </summary>
    private uint NewFrame()
    {
        var name = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, name);
        return name;
    }

    /// <summary>
    /// Null pixels reserve storage without filling it. The texture stays bound, which the
    /// constructor relies on to set its look.
    /// </summary>
    private unsafe uint Plane(InternalFormat inner, PixelFormat format, PixelType type, FramebufferAttachment place)
    {
        var name = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, name);
        gl.TexImage2D(TextureTarget.Texture2D, 0, inner, (uint)width, (uint)height, 0, format, type, null);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, name, 0);
        return name;
    }

    /// <summary>
    /// A renderbuffer can't be bound as a texture, so its content reaches shaders only through
    /// Resolve.
    /// </summary>
    private uint Surface(int samples, InternalFormat format, FramebufferAttachment place)
    {
        var name = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, name);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, name);
        return name;
    }
}
