/*
 * Keeps a storage buffer on the card in step with a ComputeBuffer: Fresh compares version numbers
 * and uploads all bytes again only when they differ, so callers ask for the name before each use.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>The graphics card's copy of records.</summary>
internal sealed class GlBuffer(GL gl) : IGlTwin
{
    private readonly uint name = gl.GenBuffer();
    private int version = -1;

    public long Bytes { get; private set; }

    /// <summary>Its name, after bringing it up to date.</summary>
    public uint Fresh(ComputeBuffer buffer)
    {
        if (version == buffer.Version) return name;
        version = buffer.Version;
        Bytes = buffer.Bytes.Length;
        gl.BindBuffer(BufferTargetARB.ShaderStorageBuffer, name);
        gl.BufferData<byte>(BufferTargetARB.ShaderStorageBuffer, buffer.Bytes, BufferUsageARB.DynamicDraw);
        return name;
    }

    public void Dispose() => gl.DeleteBuffer(name);
}
