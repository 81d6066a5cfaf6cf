/*
 * Compiles one shader source twice, as vertex and as fragment part, links both and collects the
 * properties that the program really uses as slots. GlPrograms picks the head with its defines,
 * calls Use, and sets values through Slots. The constructor throws a GraphicsException with the
 * driver's message if compiling or linking fails, and it leaves its own program in use.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>One form of a shader: a pass with its keywords, with or without bones.</summary>
internal sealed class GlProgram
{
    private readonly uint program;

    public GlProgram(GL gl, Shader shader, string head)
    {
        program = gl.CreateProgram();
        var vertex = Compile(gl, ShaderType.VertexShader, shader, head + "#define VERTEX\n");
        var fragment = Compile(gl, ShaderType.FragmentShader, shader, head + "#define FRAGMENT\n");
        gl.AttachShader(program, vertex);
        gl.AttachShader(program, fragment);
        gl.LinkProgram(program);
        gl.GetProgram(program, ProgramPropertyARB.LinkStatus, out var linked);
        if (linked == 0) throw new GraphicsException($"Shader \"{shader.Name}\" can't be linked: {gl.GetProgramInfoLog(program)}");
        // OpenGL keeps attached shaders as long as the program needs them, so they can be given up
        // right after linking.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        Bind(gl, "Scene", GlScene.Binding);
        Bind(gl, "Bones", GlBones.Binding);
        World = gl.GetUniformLocation(program, "_World");
        Slots = FindSlots(gl, shader);
    }

    public int World { get; }
    public GlSlot[] Slots { get; }

    public void Use(GL gl) => gl.UseProgram(program);

    private GlSlot[] FindSlots(GL gl, Shader shader)
    {
        // Uniforms are set on the program in use, so it must be bound before texture units are
        // assigned.
        gl.UseProgram(program);
        var slots = new List<GlSlot>();
        var unit = 0;
        foreach (var p in shader.Properties)
        {
            var location = gl.GetUniformLocation(program, p.Name);
            // The driver reports -1 for names that this form doesn't use, so those get no slot and
            // no texture unit.
            if (location < 0) continue;
            if (p.IsTexture) gl.Uniform1(location, unit);
            // Size 0 marks a texture, and unit -1 a number. Units are counted over the used
            // textures only: two of them get 0 and 1.
            slots.Add(new GlSlot(p, location, p.IsTexture ? 0 : Size(gl, p.Name), p.IsTexture ? unit++ : -1));
        }
        return [.. slots];
    }

    private int Size(GL gl, string name)
    {
        gl.GetProgram(program, ProgramPropertyARB.ActiveUniforms, out var count);
        for (uint i = 0; i < count; i++)
        {
            if (gl.GetActiveUniform(program, i, out _, out var type) != name) continue;
            // Types other than these vectors count as a single number.
            return type switch { UniformType.FloatVec2 => 2, UniformType.FloatVec3 => 3, UniformType.FloatVec4 => 4, _ => 1 };
        }
        return 1;
    }

    private void Bind(GL gl, string block, uint binding)
    {
        var at = gl.GetUniformBlockIndex(program, block);
        // The highest value is OpenGL's answer for a block that the program lacks, such as the
        // bones in a form without them.
        if (at != uint.MaxValue) gl.UniformBlockBinding(program, at, binding);
    }

    private static uint Compile(GL gl, ShaderType type, Shader shader, string head)
    {
        var name = gl.CreateShader(type);
        // The version line must come first in GLSL, so head leads. The line directive makes the
        // driver count error lines from the start of the shader's own source.
        gl.ShaderSource(name, head + Shader.Common + "#line 1\n" + shader.Source);
        gl.CompileShader(name);
        gl.GetShader(name, ShaderParameterName.CompileStatus, out var compiled);
        if (compiled == 0) throw new GraphicsException($"Shader \"{shader.Name}\" can't be compiled: {gl.GetShaderInfoLog(name)}");
        return name;
    }
}
