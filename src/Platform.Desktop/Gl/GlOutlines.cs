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

    private const string Corners = """
        #version 330 core
        uniform vec4 areas[64];
        uniform vec2 size;
        void main() {
            vec4 area = areas[gl_InstanceID];
            vec2 corner = area.xy + area.zw * vec2(gl_VertexID & 1, gl_VertexID >> 1);
            gl_Position = vec4(corner / size * 2.0 - 1.0, 0, 1);
        }
        """;

    // the loop runs only where it is needed, while both ways of a condition would be calculated
    private const string Mix = """
        #version 330 core
        uniform sampler2D colors;
        uniform vec2 size;
        out vec4 result;

        float Light(vec2 at) { return dot(textureLod(colors, at / size, 0.0).rgb, vec3(0.42, 0.5, 0.08)); }

        void main() {
            vec2 here = gl_FragCoord.xy;
            result = texelFetch(colors, ivec2(here), 0);
            float a = Light(here + vec2(-0.75, -0.75)), b = Light(here + vec2(0.75, -0.75));
            float c = Light(here + vec2(-0.75, 0.75)), d = Light(here + vec2(0.75, 0.75));
            vec2 across = vec2(b + d - a - c, c + d - a - b);
            float most = max(abs(across.x), abs(across.y));
            vec2 along = vec2(-across.y, across.x) / max(most, 0.001);
            int steps = most > 0.11 ? 2 : 0;
            for (int i = 1; i <= steps; i++) {
                vec2 way = along * (float(i) * 0.8 - 0.2);
                result += textureLod(colors, (here + way) / size, 0.0) + textureLod(colors, (here - way) / size, 0.0);
            }
            result /= 1.0 + 2.0 * float(steps);
        }
        """;

    private readonly float[] places = new float[Most * 4];
    private RenderTexture? copy;
    private uint program, nothing;
    private int areasAt, sizeAt;

    public void Soften(RenderTexture picture, ReadOnlySpan<RectInt> areas)
    {
        if (areas.Length == 0) return;
        if (program == 0) Compile();
        if (copy == null || (copy.Width, copy.Height) != (picture.Width, picture.Height)) copy = new RenderTexture(picture.Width, picture.Height, depthBits: 0);
        Copy(picture, copy, areas);
        textures.Target(picture).Use();
        textures.Bind(0, copy);
        gl.UseProgram(program);
        gl.Uniform2(sizeAt, picture.Width, (float)picture.Height);
        state.SetBlend(Blend.Replace);
        state.SetDepth(false, false);
        state.SetCull(Cull.None);
        state.SetOnce(false);
        gl.BindVertexArray(nothing);
        for (var first = 0; first < areas.Length; first += Most) Draw(areas[first..Math.Min(first + Most, areas.Length)]);
    }

    private void Copy(RenderTexture picture, RenderTexture into, ReadOnlySpan<RectInt> areas)
    {
        state.SetClip(null);
        textures.Target(into).Use();
        textures.Target(picture).Read();
        foreach (var a in areas)
        {
            var (left, low) = (Math.Max(a.X - 2, 0), Math.Max(a.Y - 2, 0));
            var (right, top) = (Math.Min(a.X + a.Width + 2, picture.Width), Math.Min(a.Y + a.Height + 2, picture.Height));
            gl.BlitFramebuffer(left, low, right, top, left, low, right, top, (uint)ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }
    }

    private void Draw(ReadOnlySpan<RectInt> areas)
    {
        for (var i = 0; i < areas.Length; i++)
            (places[i * 4], places[i * 4 + 1], places[i * 4 + 2], places[i * 4 + 3]) = (areas[i].X, areas[i].Y, areas[i].Width, areas[i].Height);
        gl.Uniform4(areasAt, (uint)areas.Length, places);
        gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)areas.Length);
    }

    private void Compile()
    {
        nothing = gl.GenVertexArray();
        program = GlFilter.Compile(gl, Corners, Mix);
        (areasAt, sizeAt) = (gl.GetUniformLocation(program, "areas"), gl.GetUniformLocation(program, "size"));
    }
}
