using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>What a part of a picture was like at one moment, with its depths.</summary>
internal sealed class GlCopy(GL gl, GlState state, GlTextures textures)
{
    private RenderTexture? copy;

    /// <summary>The copy is as large as the picture; the picture is the target afterwards, as before.</summary>
    public RenderTexture Take(RenderTexture picture, RectInt area)
    {
        if (copy == null || (copy.Width, copy.Height) != (picture.Width, picture.Height))
        {
            copy?.Release();
            copy = new RenderTexture(picture.Width, picture.Height);
        }
        state.SetClip(null);
        textures.Target(copy).Use();
        textures.Target(picture).Read();
        var (right, top) = (area.X + area.Width, area.Y + area.Height);
        const ClearBufferMask both = ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit;
        gl.BlitFramebuffer(area.X, area.Y, right, top, area.X, area.Y, right, top, (uint)both, BlitFramebufferFilter.Nearest);
        textures.Target(picture).Use();
        return copy;
    }
}
