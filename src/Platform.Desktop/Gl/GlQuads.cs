/*
 * Draws runs of quads from one vertex buffer with a fixed index buffer that is built once. Fill
 * replaces all vertices, and Draw then picks a range of them, so Fill must come first.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>The flat quads of a draw list in one buffer.</summary>
internal sealed unsafe class GlQuads
{
    /// <summary>
    /// 16384 quads have 65536 vertices, so the highest index is 65535, the largest 16-bit number.
    /// </summary>
    private const int Most = 16384; // vertices four a quad, so that 16-bit indices reach

    private readonly GL gl;
    private readonly uint array, vertices;

    public GlQuads(GL gl)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        var size = (uint)Unsafe.SizeOf<UiVertex>();
        foreach (uint i in (ReadOnlySpan<uint>)[0, 2, 3, 6]) gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)8);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
        gl.VertexAttribPointer(6, 1, VertexAttribPointerType.Float, false, size, (void*)20);

        var corners = new ushort[Most * 6];
        // Each quad becomes two triangles that share a diagonal: quad 1 gets the indices 4, 5, 6
        // and 4, 6, 7.
        for (var i = 0; i < corners.Length; i++) corners[i] = (ushort)(i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 });
        // The vertex array bound above records this buffer, so Draw only has to bind the array.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, corners, BufferUsageARB.StaticDraw);
    }

    public void Fill(List<UiVertex> list)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData<UiVertex>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(list), BufferUsageARB.StreamDraw);
    }

    public void Draw(int first, int count)
    {
        gl.BindVertexArray(array);
        // Both first and count are in vertices, and first is added to each index. 70000 vertices
        // are drawn as 65536 and 4464, the latter with 6696 indices.
        for (; count > 0; first += Most * 4, count -= Most * 4)
            gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)(Math.Min(count, Most * 4) / 4 * 6), DrawElementsType.UnsignedShort, null, first);
    }
}
