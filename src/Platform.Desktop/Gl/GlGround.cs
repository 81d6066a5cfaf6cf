using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>Lets 3D things among widgets appear and vanish with their page: they are drawn whole, then what lay below them partly returns.</summary>
internal sealed class GlGround(GL gl, GlState state, GlTextures textures)
{
    private const string Below = """
        #version 330 core
        uniform sampler2D colors;
        uniform float part;
        out vec4 result;
        void main() { result = vec4(texelFetch(colors, ivec2(gl_FragCoord.xy), 0).rgb, part); }
        """;

    private readonly GlCopy copy = new(gl, state, textures);
    private RenderTexture? kept;
    private uint program, nothing;
    private int part;

    public void Keep(RenderTexture picture, RectInt area) => kept = copy.Take(picture, area);

    public void Return(RectInt area, float share)
    {
        if (program == 0)
        {
            (program, nothing) = (GlFilter.Compile(gl, GlFilter.Everywhere, Below), gl.GenVertexArray());
            part = gl.GetUniformLocation(program, "part");
        }
        textures.Bind(0, kept!);
        gl.UseProgram(program);
        gl.Uniform1(part, share);
        GlFilter.Run(gl, state, Blend.Over, area, nothing);
    }
}
