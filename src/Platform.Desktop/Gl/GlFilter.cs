using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>Makes the small programs that work on a finished picture.</summary>
internal static class GlFilter
{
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
}
