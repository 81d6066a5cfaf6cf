/*
 * Keeps a mesh's corners and indices in two OpenGL buffers under one vertex array, and draws one
 * sub-mesh or all of them. Both ways of drawing first bind the array and upload again if the
 * mesh's version has changed. DrawPosed points attributes 0 and 1 at the buffer of GlSkins; the
 * flag posed remembers this, so that the next plain Draw restores the mesh's own layout.
 */
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>The graphics card's copy of a mesh.</summary>
internal sealed class GlMesh(GL gl) : IGlTwin
{
    /// <summary>
    /// The order of the fields fixes the byte offsets in Describe: 0, 12, 24, 32, 36 and 40, with
    /// 56 bytes in all. Change both together.
    /// </summary>
    private struct Corner
    {
        public Vector3 Position, Normal;
        public Vector2 Uv;
        public Color32 Color;
        public uint Bones;
        public Vector4 Weights;
    }

    /// <summary>
    /// Shared by all meshes and only ever grown, so uploads must not run on two threads at once.
    /// </summary>
    private static Corner[] scratch = [];

    private readonly uint array = gl.GenVertexArray(), corners = gl.GenBuffer(), indices = gl.GenBuffer();
    private (int First, int Count)[] subs = [];
    /// <summary>
    /// Version -1 means that nothing was uploaded yet; total counts the indices of all sub-meshes.
    /// </summary>
    private int version = -1, total;
    private bool posed;

    public long Bytes { get; private set; }

    public void Draw(Mesh mesh, int sub)
    {
        Bind(mesh);
        if (posed) Describe();
        posed = false;
        Draw(sub);
    }

    /// <summary>Takes places and normals from the figures that were posed beforehand.</summary>
    public unsafe void DrawPosed(Mesh mesh, int sub, Matrix4x4[] bones, GlSkins skins)
    {
        Bind(mesh);
        // The array must be bound first, because it records the pointers, and each pointer takes
        // the buffer bound at that moment, which is the one that skins.Bind leaves. Places and
        // normals are stored as four floats there, of which three are read.
        var start = skins.Bind(mesh, bones);
        var size = (uint)sizeof(GlSkins.Corner);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)start);
        gl.VertexAttribPointer(1, 3, VertexAttribPointerType.Float, false, size, (void*)(start + sizeof(Vector4)));
        posed = true;
        Draw(sub);
    }

    private void Bind(Mesh mesh)
    {
        gl.BindVertexArray(array);
        if (version != mesh.Version) Upload(mesh);
    }

    private unsafe void Draw(int sub)
    {
        // A negative sub draws the whole mesh. Sub-meshes of 6 and 9 indices are kept as (0, 6)
        // and (6, 9), so the second begins at byte 12.
        var (first, count) = sub < 0 ? (0, total) : subs[sub];
        if (count > 0) gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, (void*)(first * sizeof(ushort)));
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(corners);
        gl.DeleteBuffer(indices);
    }

    private unsafe void Upload(Mesh mesh)
    {
        var fresh = version < 0;
        version = mesh.Version;
        var n = mesh.Vertices.Length;
        if (scratch.Length < n) scratch = new Corner[Math.Max(n, 4096)];
        Fill(mesh, scratch.AsSpan(0, n));
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, scratch.AsSpan(0, n), fresh ? BufferUsageARB.StaticDraw : BufferUsageARB.DynamicDraw);
        UploadIndices(mesh);
        Bytes = n * Unsafe.SizeOf<Corner>() + total * sizeof(ushort);
        // Later uploads keep the same buffer names, so the pointers recorded in the array stay
        // valid.
        if (fresh) Describe();
    }

    private static void Fill(Mesh mesh, Span<Corner> into)
    {
        var (normals, uv, colors, weights) = (mesh.Normals, mesh.Uv, mesh.Colors, mesh.Weights);
        for (var i = 0; i < into.Length; i++)
        {
            ref var c = ref into[i];
            c.Position = mesh.Vertices[i];
            // Missing normals point up and missing texture coordinates are zero. Colours and
            // weights may be null, but if present they need an entry for each vertex.
            c.Normal = i < normals.Length ? normals[i] : Vector3.UnitY;
            c.Uv = i < uv.Length ? uv[i] : default;
            c.Color = colors != null ? colors[i] : new Color32(255, 255, 255);
            // The bone fields then keep what the scratch array held before, so such a mesh is only
            // fit for programs without bones.
            if (weights == null) continue;
            var w = weights[i];
            // Bone 0 goes into the lowest byte, which is read first: bones 1, 2, 3 and 4 become
            // 0x04030201.
            c.Bones = w.Bone0 | (uint)w.Bone1 << 8 | (uint)w.Bone2 << 16 | (uint)w.Bone3 << 24;
            c.Weights = new Vector4(w.Weight0, w.Weight1, w.Weight2, w.Weight3);
        }
    }

    private unsafe void UploadIndices(Mesh mesh)
    {
        if (subs.Length != mesh.Subs.Length) subs = new (int, int)[mesh.Subs.Length];
        total = 0;
        for (var i = 0; i < subs.Length; i++)
        {
            subs[i] = (total, mesh.Subs[i].Length);
            total += mesh.Subs[i].Length;
        }
        // The vertex array remembers this binding, so it must be bound already, as Bind has done.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(total * sizeof(ushort)), null, BufferUsageARB.StaticDraw);
        for (var i = 0; i < subs.Length; i++)
            gl.BufferSubData<ushort>(BufferTargetARB.ElementArrayBuffer, subs[i].First * sizeof(ushort), mesh.Subs[i]);
    }

    private unsafe void Describe()
    {
        var size = (uint)Unsafe.SizeOf<Corner>();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        for (uint i = 0; i < 6; i++) gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 3, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)24);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)32);
        // Bone numbers stay whole numbers here, while the colour bytes above are scaled so that
        // 255 becomes 1.
        gl.VertexAttribIPointer(4, 4, VertexAttribIType.UnsignedByte, size, (void*)36);
        gl.VertexAttribPointer(5, 4, VertexAttribPointerType.Float, false, size, (void*)40);
    }
}
