using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>
/// Smooths the outlines of 3D things among widgets after they were drawn, for a processor that draws: it mixes colours along each outline,
/// which takes a small part of the time of several samples a pixel.
/// </summary>
internal sealed class GlEdges(GL gl, GlState state, GlTextures textures)
{
    /// <summary>So many pixels round the area are looked at too: their depths must be clear.</summary>
    public const int Reach = 4;

    // the outline runs across the change from figure to background; depth 1 is background
    private const string Mix = """
        #version 330 core
        uniform sampler2D colors;
        uniform sampler2D depths;
        out vec4 result;

        float Covered(int x, int y) { return texelFetch(depths, ivec2(gl_FragCoord.xy) + ivec2(x, y), 0).r < 1.0 ? 1.0 : 0.0; }

        void main() {
            float left = Covered(-1, 0), right = Covered(1, 0), below = Covered(0, -1), above = Covered(0, 1);
            float sum = left + right + below + above + Covered(0, 0);
            if (sum == 0.0 || sum == 5.0) discard;
            float a = Covered(-1, -1), b = Covered(1, -1), c = Covered(-1, 1), d = Covered(1, 1);
            vec2 across = vec2(2.0 * (right - left) + b + d - a - c, 2.0 * (above - below) + c + d - a - b);
            float most = max(abs(across.x), abs(across.y));
            if (most == 0.0) discard;
            vec2 size = vec2(textureSize(colors, 0));
            vec2 here = gl_FragCoord.xy / size, along = vec2(-across.y, across.x) / most / size;
            result = texture(colors, here) * 0.25;
            for (int i = 1; i <= 3; i++) result += (texture(colors, here + along * float(i)) + texture(colors, here - along * float(i))) * 0.125;
        }
        """;

    private readonly GlCopy copy = new(gl, state, textures);
    private uint program, nothing;

    /// <summary>Works on the picture that is being drawn; the depths in the area must be those of the things alone.</summary>
    public void Smooth(RenderTexture picture, RectInt area)
    {
        if (program == 0) Compile();
        var seen = copy.Take(picture, new RectInt(area.X - Reach, area.Y - Reach, area.Width + 2 * Reach, area.Height + 2 * Reach));
        textures.Bind(0, seen);
        textures.Bind(1, seen.Depth);
        gl.UseProgram(program);
        GlFilter.Run(gl, state, Blend.Replace, area, nothing);
    }

    private void Compile()
    {
        nothing = gl.GenVertexArray();
        program = GlFilter.Compile(gl, GlFilter.Everywhere, Mix);
        gl.UseProgram(program);
        gl.Uniform1(gl.GetUniformLocation(program, "depths"), 1);
    }
}
