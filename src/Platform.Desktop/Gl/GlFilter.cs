using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>Makes the small programs that work on a finished picture.</summary>
internal static class GlFilter
{
    /// <summary>One triangle that covers the picture.</summary>
    public const string Everywhere = """
        #version 330 core
        void main() { gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0, 1); }
        """;

    public static uint Compile(GL gl, string vertex, string fragment)
    {
        var program = gl.CreateProgram();
        foreach (var (type, text) in new[] { (ShaderType.VertexShader, vertex), (ShaderType.FragmentShader, fragment) })
        {
            var shader = gl.CreateShader(type);
            gl.ShaderSource(shader, text);
            gl.CompileShader(shader);
            gl.AttachShader(program, shader);
            gl.DeleteShader(shader);
        }
        gl.LinkProgram(program);
        gl.GetProgram(program, ProgramPropertyARB.LinkStatus, out var linked);
        if (linked == 0) throw new GraphicsException($"Outlines can't be smoothed: {gl.GetProgramInfoLog(program)}");
        return program;
    }

    /// <summary>Lets the program in use work on all pixels of the area.</summary>
    /// <param name="nothing">An array without vertices.</param>
    public static void Run(GL gl, GlState state, Blend blend, RectInt area, uint nothing)
    {
        state.SetBlend(blend);
        state.SetDepth(false, false);
        state.SetCull(Cull.None);
        state.SetOnce(false);
        state.SetClip(area);
        gl.BindVertexArray(nothing);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
