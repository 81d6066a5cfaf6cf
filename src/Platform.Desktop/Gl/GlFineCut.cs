using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>
/// A cut of the picture with several samples a pixel, for 3D things among widgets. It takes over what lies below and gives all back,
/// so that edges mix with whatever is behind them.
/// </summary>
internal sealed class GlFineCut(GL gl)
{
    private const int Samples = 4;

    // sizes that change a little with each breath of a figure need no new surfaces
    private const int Step = 128;

    private readonly uint frame = gl.GenFramebuffer(), color = gl.GenRenderbuffer(), depth = gl.GenRenderbuffer();
    private readonly int[] view = new int[4];
    private int width, height;
    private uint picture;
    private RectInt area;

    /// <summary>Draws this area finely from now on; its lower left corner becomes the origin for clips.</summary>
    public void Begin(RectInt area)
    {
        this.area = area;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var before);
        picture = (uint)before;
        gl.GetInteger(GetPName.Viewport, view.AsSpan());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Fit();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, picture);
        gl.Disable(EnableCap.ScissorTest);
        var (right, top) = (area.X + area.Width, area.Y + area.Height);
        gl.BlitFramebuffer(area.X, area.Y, right, top, 0, 0, area.Width, area.Height, (uint)ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.Viewport(view[0] - area.X, view[1] - area.Y, (uint)view[2], (uint)view[3]);
    }
    /// <summary>Mixes the samples into the picture, which is drawn again from now on.</summary>
    public void End()
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, picture);
        var (right, top) = (area.X + area.Width, area.Y + area.Height);
        gl.BlitFramebuffer(0, 0, area.Width, area.Height, area.X, area.Y, right, top, (uint)ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, picture);
        gl.Viewport(view[0], view[1], (uint)view[2], (uint)view[3]);
    }

    private void Fit()
    {
        if (area.Width <= width && area.Height <= height) return;
        (width, height) = (Math.Max(width, RoundUp(area.Width)), Math.Max(height, RoundUp(area.Height)));
        Reserve(color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Reserve(depth, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
    }

    private void Reserve(uint surface, InternalFormat format, FramebufferAttachment place)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, surface);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples, format, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, surface);
    }

    private static int RoundUp(int size) => (size + Step - 1) / Step * Step;
}
