/*
 * Remembers the last blending, depth, culling, stencil and scissor state, so that each setter
 * returns early when asked for the same again. A null field means unknown, except for clip, where
 * null means no clipping. The memory holds only while code that calls the driver directly puts
 * these states back as they were; after anything else Forget must come before the next setter.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>How pixels are tested and mixed; tells the driver only what changes.</summary>
internal sealed class GlState(GL gl)
{
    private readonly record struct Mix(Blend Blend, int Source, int Target);

    private Mix? mix;
    private (bool Test, bool Write)? depth;
    private Cull? cull;
    private bool? once;
    private RectInt? clip;

    /// <summary>
    /// For clip null already means scissoring is off, so an odd rectangle stands for unknown; with
    /// null, SetClip(null) would return early and leave an enabled test on.
    /// </summary>
    public void Forget() => (mix, depth, cull, once, clip) = (null, null, null, null, new RectInt(-1, -1, 0, 0));

    public void SetBlend(Blend blend, int source = -1, int target = -1)
    {
        var now = new Mix(blend, source, target);
        if (mix == now) return;
        mix = now;
        if (blend == Blend.Replace && source < 0)
        {
            gl.Disable(EnableCap.Blend);
            return;
        }
        gl.Enable(EnableCap.Blend);
        // With numbers or plain mixing the target's alpha gathers coverage: 0.5 over 0.5 gives 0.5
        // + 0.5 x 0.5 = 0.75. Add leaves it as it was.
        if (source >= 0) gl.BlendFuncSeparate(Factor(source), Factor(target), BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        else if (blend == Blend.Add) gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
        else gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    public void SetDepth(bool test, bool write)
    {
        if (depth == (test, write)) return;
        depth = (test, write);
        // without the test nothing would be written either
        if (test || write) gl.Enable(EnableCap.DepthTest);
        else gl.Disable(EnableCap.DepthTest);
        // Writing without testing keeps the test enabled but lets each pixel pass, so that its
        // depth is stored.
        gl.DepthFunc(test ? DepthFunction.Lequal : DepthFunction.Always);
        gl.DepthMask(write);
    }

    public void SetCull(Cull side)
    {
        if (cull == side) return;
        cull = side;
        if (side == Cull.None)
        {
            gl.Disable(EnableCap.CullFace);
            return;
        }
        gl.Enable(EnableCap.CullFace);
        gl.CullFace(side == Cull.Back ? TriangleFace.Back : TriangleFace.Front);
    }

    /// <summary>On: pixels that were drawn with this on are left alone.</summary>
    public void SetOnce(bool on)
    {
        if (once == on) return;
        once = on;
        if (!on)
        {
            gl.Disable(EnableCap.StencilTest);
            return;
        }
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(StencilFunction.Equal, 0, 255);
        // A drawn pixel goes from 0 to 1 and fails the next comparison; one that the depth test
        // hides stays at 0 and can still be drawn.
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Incr);
    }

    public void SetClip(RectInt? to)
    {
        if (clip == to) return;
        clip = to;
        if (to is not { } r)
        {
            gl.Disable(EnableCap.ScissorTest);
            return;
        }
        gl.Enable(EnableCap.ScissorTest);
        // Cast to uint, a width of -1 would become 4294967295; 0 lets no pixel through.
        gl.Scissor(r.X, r.Y, (uint)Math.Max(0, r.Width), (uint)Math.Max(0, r.Height));
    }

    /// <summary>
    /// A target left at -1 beside a given source becomes One, like any number not listed.
    /// </summary>
    private static BlendingFactor Factor(int number) => number switch
    {
        0 => BlendingFactor.Zero,
        5 => BlendingFactor.SrcAlpha,
        10 => BlendingFactor.OneMinusSrcAlpha,
        _ => BlendingFactor.One,
    };
}
