/*
 * Compiles a compute shader's kernels on first use and runs them. Run binds the values set on the
 * shader to the kernel's program, counting binding points for buffers and images separately from
 * 0, then dispatches the groups. Buffers reach the card through twins, which are made on demand
 * and refreshed as they are bound.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>Runs kernels of compute shaders.</summary>
internal sealed class GlCompute(GL gl, GlTwins twins, GlTextures textures)
{
    /// <summary>
    /// One program per kernel, since each is compiled with a different main function.
    /// </summary>
    private readonly Dictionary<(ComputeShader, int), uint> programs = [];

    public void Run(ComputeShader shader, int kernel, (uint X, uint Y, uint Z) groups)
    {
        if (!programs.TryGetValue((shader, kernel), out var program)) programs[(shader, kernel)] = program = Make(shader, kernel);
        gl.UseProgram(program);
        uint buffers = 0, images = 0;
        foreach (var (name, value) in shader.Values)
        {
            switch (value)
            {
                case ComputeBuffer buffer: Bind(program, name, buffer, ref buffers); break;
                case RenderTexture texture: Bind(program, name, texture, ref images); break;
                case float number: gl.Uniform1(gl.GetUniformLocation(program, name), number); break;
                case int[] numbers: gl.Uniform1(gl.GetUniformLocation(program, name), numbers); break;
            }
        }
        gl.DispatchCompute(groups.X, groups.Y, groups.Z);
        // Makes what the kernel wrote visible to later draws, reads and kernels; without it they
        // might see old contents.
        gl.MemoryBarrier(MemoryBarrierMask.AllBarrierBits);
    }

    private void Bind(uint program, string name, ComputeBuffer buffer, ref uint next)
    {
        var block = gl.GetProgramResourceIndex(program, ProgramInterface.ShaderStorageBlock, name);
        // The values belong to the shader, not to one kernel, so a kernel may lack this block.
        // uint.MaxValue is OpenGL's invalid index; no binding point is used up then.
        if (block == uint.MaxValue) return;
        gl.ShaderStorageBlockBinding(program, block, next);
        gl.BindBufferBase(BufferTargetARB.ShaderStorageBuffer, next++, Twin(buffer).Fresh(buffer));
    }

    private void Bind(uint program, string name, RenderTexture texture, ref uint next)
    {
        var place = gl.GetUniformLocation(program, name);
        if (place < 0) return;
        gl.Uniform1(place, (int)next);
        textures.Target(texture).BindImage(next++);
    }

    private GlBuffer Twin(ComputeBuffer buffer)
    {
        // The buffer keeps only the key that twins.Add gave; a lookup that finds no GlBuffer makes
        // a new one and stores its key.
        if (twins.Find(buffer.Twin) is GlBuffer found) return found;
        var made = new GlBuffer(gl);
        buffer.Twin = twins.Add(made);
        return made;
    }

    private uint Make(ComputeShader shader, int kernel)
    {
        // the chosen kernel becomes the program's main function
        var source = $"#version 430 core\n#define {shader.Kernels[kernel]} main\n#line 1\n{shader.Source}";
        var part = gl.CreateShader(ShaderType.ComputeShader);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        var program = gl.CreateProgram();
        gl.AttachShader(program, part);
        gl.LinkProgram(program);
        gl.GetProgram(program, ProgramPropertyARB.LinkStatus, out var linked);
        string Reason() => gl.GetShaderInfoLog(part) + gl.GetProgramInfoLog(program);
        // A part that failed to compile can't link either, so this one check covers both, and the
        // message joins both logs.
        if (linked == 0) throw new GraphicsException($"Kernel {shader.Kernels[kernel]} of \"{shader.Name}\" has no program: {Reason()}");
        gl.DeleteShader(part);
        return program;
    }
}
