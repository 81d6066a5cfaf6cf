/*
 * Smooths jagged outlines in chosen areas of a picture in two passes. Soften first copies the
 * areas, since a picture can't be read reliably while it is drawn into. The mark pass then sets a
 * stencil bit where brightness changes and the depth limit allows it, and the mix pass blends only
 * those pixels from the copy and removes the bit again. Both passes draw the same rectangles
 * through Draw, in batches.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>
/// Softens steps along outlines in parts of a finished picture, for a processor that draws: where brightness changes sharply,
/// pixels are mixed with their neighbours along the outline, not across it.
/// </summary>
internal sealed class GlOutlines(GL gl, GlState state, GlTextures textures)
{
    /// <summary>So many areas are drawn at once.</summary>
    private const int Most = 64;

    /// <summary>The bit of the stencil that marks pixels near an outline; shadows count in the lower ones.</summary>
    private const int Marked = 0x80;

    /// <summary>
    /// The four vertex numbers give the corners (0,0), (1,0), (0,1) and (1,1) of a strip, so no
    /// vertex buffer is needed. Pixels are turned into the range -1 to 1: x = 320 in a picture 640
    /// wide becomes 0. The array lengths must equal Most.
    /// </summary>
    private const string Corners = """
        #version 330 core
        uniform vec4 areas[64];
        uniform float depths[64];
        uniform vec2 size;
        void main() {
            vec4 area = areas[gl_InstanceID];
            vec2 corner = area.xy + area.zw * vec2(gl_VertexID & 1, gl_VertexID >> 1);
            gl_Position = vec4(corner / size * 2.0 - 1.0, depths[gl_InstanceID], 1);
        }
        """;

    /// <summary>
    /// Light takes a place in pixels, and its three weights add up to 1, so white has brightness 1.
    /// </summary>
    private const string Head = """
        #version 330 core
        uniform sampler2D colors;
        uniform vec2 size;
        out vec4 result;

        float Light(vec2 at) { return dot(textureLod(colors, at / size, 0.0).rgb, vec3(0.42, 0.5, 0.08)); }

        """;

    // four pixels are drawn together: each looks outwards once, and all learn whether anything changes around them
    private const string Mark = Head + """
        void main() {
            float outer = Light(gl_FragCoord.xy + mod(gl_FragCoord.xy, 2.0) - 1.0);
            if (max(abs(dFdx(outer)), abs(dFdy(outer))) < 0.05) discard;
            result = vec4(0);
        }
        """;

    /// <summary>
    /// Four diagonal samples give the direction in which brightness changes; along is at right
    /// angles to it. With a bright right side, a and c are 0, b and d are 1: across is (2, 0) and
    /// along is (0, 1), so the mixing runs up and down. Samples lie 0.6 and 1.4 pixels away on both
    /// sides, and with the pixel itself five values are averaged, hence 0.2. The lower bound of
    /// 0.001 prevents a division by zero on even ground.
    /// </summary>
    private const string Mix = Head + """
        void main() {
            vec2 here = gl_FragCoord.xy;
            vec4 own = texelFetch(colors, ivec2(here), 0), sum = own;
            float a = Light(here + vec2(-0.75, -0.75)), b = Light(here + vec2(0.75, -0.75));
            float c = Light(here + vec2(-0.75, 0.75)), d = Light(here + vec2(0.75, 0.75));
            vec2 across = vec2(b + d - a - c, c + d - a - b);
            float most = max(abs(across.x), abs(across.y));
            vec2 along = vec2(-across.y, across.x) / max(most, 0.001);
            for (int i = 1; i <= 2; i++) {
                vec2 way = along * (float(i) * 0.8 - 0.2);
                sum += textureLod(colors, (here + way) / size, 0.0) + textureLod(colors, (here - way) / size, 0.0);
            }
            result = most > 0.11 ? sum * 0.2 : own;
        }
        """;

    private readonly float[] places = new float[Most * 4], depths = new float[Most];
    private RenderTexture? copy;
    private uint mark, mix, nothing;

    /// <summary>Such a driver calculates both ways of every condition, but spares what the stencil rejects: so the outlines are marked first.</summary>
    public void Soften(RenderTexture picture, ReadOnlySpan<SoftArea> areas, in Matrix4x4 projection)
    {
        if (areas.Length == 0) return;
        if (mix == 0) (nothing, mark, mix) = (gl.GenVertexArray(), GlFilter.Compile(gl, Corners, Mark), GlFilter.Compile(gl, Corners, Mix));
        // The copy is kept between calls and made anew only when the picture's size differs.
        if (copy == null || (copy.Width, copy.Height) != (picture.Width, picture.Height))
        {
            copy?.Release();
            copy = new RenderTexture(picture.Width, picture.Height, depthBits: 0);
        }
        Copy(picture, copy, areas);
        // Copy has left the other texture as the target, so the picture must be bound again before
        // drawing.
        textures.Target(picture).Use();
        textures.Bind(0, copy);
        state.SetBlend(Blend.Replace);
        state.SetCull(Cull.None);
        gl.BindVertexArray(nothing);
        gl.Enable(EnableCap.StencilTest);

        state.SetDepth(true, false);
        // A pixel passes if the depth stored in the picture is not greater than the limit of its
        // area, so what lies beyond the limit is not marked.
        gl.DepthFunc(DepthFunction.Gequal);
        // Pixels already marked by an overlapping area are skipped. Those that the shader discards
        // never reach the stencil, so only pixels near an outline get the bit.
        gl.StencilFunc(StencilFunction.Notequal, Marked, Marked);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.ColorMask(false, false, false, false);
        Draw(mark, picture, areas, projection);
        gl.ColorMask(true, true, true, true);

        state.SetDepth(false, false);
        gl.StencilFunc(StencilFunction.Equal, Marked, Marked);
        // Each mark is removed as its pixel is mixed, so overlapping areas mix a pixel once and no
        // marks are left for the next call.
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Zero);
        Draw(mix, picture, areas, projection);
        gl.Disable(EnableCap.StencilTest);
        // The depth function and other settings were changed directly, past the cache, which must
        // not rely on them now.
        state.Forget();
    }

    private void Copy(RenderTexture picture, RenderTexture into, ReadOnlySpan<SoftArea> areas)
    {
        state.SetClip(null);
        textures.Target(into).Use();
        textures.Target(picture).Read();
        foreach (var (a, _) in areas)
        {
            // Mixing looks up to 1.4 pixels outwards, and filtering can touch the second pixel, so
            // two more are copied on each side, but none outside the picture. An area from 0 with
            // width 10 is copied from 0 to 12.
            var (left, low) = (Math.Max(a.X - 2, 0), Math.Max(a.Y - 2, 0));
            var (right, top) = (Math.Min(a.X + a.Width + 2, picture.Width), Math.Min(a.Y + a.Height + 2, picture.Height));
            gl.BlitFramebuffer(left, low, right, top, left, low, right, top, (uint)ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }
    }

    private void Draw(uint program, RenderTexture picture, ReadOnlySpan<SoftArea> areas, in Matrix4x4 projection)
    {
        gl.UseProgram(program);
        gl.Uniform2(gl.GetUniformLocation(program, "size"), picture.Width, (float)picture.Height);
        // 150 areas are drawn as 64, 64 and 22.
        for (var first = 0; first < areas.Length; first += Most)
        {
            var count = Math.Min(Most, areas.Length - first);
            for (var i = 0; i < count; i++)
            {
                var (a, reach) = areas[first + i];
                new Vector4(a.X, a.Y, a.Width, a.Height).CopyTo(places, i * 4);
                var limit = Vector4.Transform(new Vector3(0, 0, reach), projection);
                // The reach becomes a depth by the view's projection. Beyond 1 the rectangle would
                // be cut away at the far plane, so it is held there, where all stored depths pass.
                depths[i] = MathF.Min(limit.Z / limit.W, 1);
            }
            gl.Uniform4(gl.GetUniformLocation(program, "areas"), (uint)count, places);
            gl.Uniform1(gl.GetUniformLocation(program, "depths"), (uint)count, depths);
            gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)count);
        }
    }
}
