/*
 * Streams bone matrices to shaders through one uniform buffer of 1 MiB. Set writes each figure's
 * matrices behind the last ones and binds a window there for the next draw; when no whole window
 * fits any more, the buffer gets new storage and writing starts again at 0.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>The bone matrices of all figures, one after the other in one buffer that starts anew when it is full.</summary>
internal sealed unsafe class GlBones
{
    public const uint Binding = 1;
    private const int Most = 64, Size = 1 << 20, Step = 256, Window = Most * 64;

    private readonly GL gl;
    private readonly uint buffer;
    /// <summary>
    /// Starts at the end, so the first Set finds no room and allocates the storage.
    /// </summary>
    private int used = Size;

    public GlBones(GL gl)
    {
        this.gl = gl;
        buffer = gl.GenBuffer();
    }

    /// <summary>The next draw uses these.</summary>
    public void Set(ReadOnlySpan<Matrix4x4> bones)
    {
        if (bones.Length > Most) throw new GraphicsException($"A figure has {bones.Length} bones; {Most} are possible.");
        gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer);
        // A full window must fit even for few bones, because the binding below spans all 4096
        // bytes.
        if (used + Window > Size)
        {
            gl.BufferData(BufferTargetARB.UniformBuffer, Size, null, BufferUsageARB.StreamDraw);
            used = 0;
        }
        var bytes = bones.Length * sizeof(Matrix4x4);
        // Unsynchronized mapping needs no wait for the card, since no range is written twice
        // before the storage is replaced.
        const MapBufferAccessMask access = MapBufferAccessMask.WriteBit | MapBufferAccessMask.UnsynchronizedBit | MapBufferAccessMask.InvalidateRangeBit;
        var place = gl.MapBufferRange(BufferTargetARB.UniformBuffer, used, (nuint)bytes, (uint)access);
        if (place == null) throw new GraphicsException("The graphics driver has no memory left.");
        bones.CopyTo(new Span<Matrix4x4>(place, bones.Length));
        gl.UnmapBuffer(BufferTargetARB.UniformBuffer);
        gl.BindBufferRange(BufferTargetARB.UniformBuffer, Binding, buffer, used, Window);
        // Rounded up because a bound range must start at an aligned offset: 21 bones take 1344
        // bytes and advance by 1536.
        used += (bytes + Step - 1) / Step * Step;
    }
}
