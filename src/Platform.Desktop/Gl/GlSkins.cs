using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>
/// Poses figures for a processor that draws. Its driver fetches every number of every bone singly, and again for the shadow;
/// here a figure is posed once for all that one view draws of it.
/// </summary>
internal sealed unsafe class GlSkins(GL gl)
{
    public struct Corner
    {
        public Vector4 Position, Normal;
    }

    private const int Size = 8 << 20;

    private readonly Dictionary<(Mesh, Matrix4x4[]), int> posed = [];
    private uint buffer;
    private int used;

    /// <summary>Another view begins, and the bones may have moved.</summary>
    public void Forget()
    {
        posed.Clear();
        used = 0;
    }

    /// <summary>Binds the buffer that holds the mesh's corners in the world, and tells at which byte they begin.</summary>
    public int Bind(Mesh mesh, Matrix4x4[] bones)
    {
        var fresh = buffer == 0;
        if (fresh) buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        if (fresh) gl.BufferData(BufferTargetARB.ArrayBuffer, Size, null, BufferUsageARB.StreamDraw);
        if (posed.TryGetValue((mesh, bones), out var start)) return start;
        var bytes = mesh.Vertices.Length * sizeof(Corner);
        if (used + bytes > Size) Forget();
        var place = gl.MapBufferRange(BufferTargetARB.ArrayBuffer, used, (nuint)bytes, (uint)MapBufferAccessMask.WriteBit);
        if (place == null) throw new GraphicsException("The graphics driver has no memory left.");
        Pose(mesh, bones, new Span<Corner>(place, mesh.Vertices.Length));
        gl.UnmapBuffer(BufferTargetARB.ArrayBuffer);
        posed[(mesh, bones)] = start = used;
        used += bytes;
        return start;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Pose(Mesh mesh, Matrix4x4[] bones, Span<Corner> into)
    {
        var (vertices, normals, weights) = (mesh.Vertices, mesh.Normals, mesh.Weights!);
        for (var i = 0; i < into.Length; i++)
        {
            ref readonly var w = ref weights[i];
            var m = bones[w.Bone0] * w.Weight0;
            if (w.Weight1 > 0) m += bones[w.Bone1] * w.Weight1;
            if (w.Weight2 > 0) m += bones[w.Bone2] * w.Weight2;
            if (w.Weight3 > 0) m += bones[w.Bone3] * w.Weight3;
            into[i].Position = Vector4.Transform(vertices[i], m);
            into[i].Normal = Vector3.TransformNormal(i < normals.Length ? normals[i] : Vector3.UnitY, m).AsVector4Unsafe();
        }
    }
}
