using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Platform;

/// <summary>Writes and reads .mesh files: little-endian, the lists of a <see cref="Mesh"/> one after the other.</summary>
public static class MeshFile
{
    private const uint Mark = 0x314D5648; // "HVM1"

    public static void Save(Mesh mesh, string path)
    {
        using var file = File.Create(path);
        Write(mesh, file);
    }

    public static void Write(Mesh mesh, Stream stream)
    {
        using var w = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        w.Write(Mark);
        w.Write(mesh.Name);
        List(w, mesh.Vertices);
        List(w, mesh.Normals);
        List(w, mesh.Uv);
        List(w, mesh.Colors ?? []);
        w.Write(mesh.Subs.Length);
        foreach (var sub in mesh.Subs) List(w, sub);
        List(w, mesh.Weights ?? []);
        List(w, mesh.BindPoses ?? []);
        w.Write(mesh.Shapes.Length);
        foreach (var shape in mesh.Shapes)
        {
            w.Write(shape.Name);
            List(w, shape.Moves);
            List(w, shape.NormalMoves);
        }
    }

    /// <summary>Throws <see cref="InvalidDataException"/> when the bytes are no whole mesh.</summary>
    public static Mesh Read(byte[] file)
    {
        try
        {
            using var r = new BinaryReader(new MemoryStream(file), Encoding.UTF8);
            if (r.ReadUInt32() != Mark) throw new InvalidDataException("This is no mesh file.");
            var mesh = ReadLists(r);
            Check(mesh);
            mesh.Changed();
            return mesh;
        }
        catch (Exception e) when (e is EndOfStreamException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("The mesh file is damaged.", e);
        }
    }

    private static Mesh ReadLists(BinaryReader r)
    {
        var mesh = new Mesh { Name = r.ReadString(), Vertices = List<Vector3>(r), Normals = List<Vector3>(r), Uv = List<Vector2>(r) };
        mesh.Colors = List<Color32>(r) is { Length: > 0 } colors ? colors : null;
        mesh.Subs = new ushort[Count(r, 4)][];
        for (var i = 0; i < mesh.Subs.Length; i++) mesh.Subs[i] = List<ushort>(r);
        mesh.Weights = List<BoneWeight>(r) is { Length: > 0 } weights ? weights : null;
        mesh.BindPoses = List<Matrix4x4>(r) is { Length: > 0 } poses ? poses : null;
        mesh.Shapes = new BlendShape[Count(r, 9)];
        for (var i = 0; i < mesh.Shapes.Length; i++) mesh.Shapes[i] = new BlendShape(r.ReadString(), List<Vector3>(r), List<Vector3>(r));
        return mesh;
    }

    private static void Check(Mesh mesh)
    {
        var n = mesh.Vertices.Length;
        var fits = Fits(mesh.Normals.Length) && Fits(mesh.Uv.Length) && Fits(mesh.Colors?.Length ?? 0) && Fits(mesh.Weights?.Length ?? 0)
            && mesh.Shapes.All(s => s.Moves.Length == n && Fits(s.NormalMoves.Length))
            && mesh.Subs.All(s => s.Length % 3 == 0 && s.All(i => i < n));
        if (!fits) throw new InvalidDataException("The lists of the mesh file don't fit each other.");

        bool Fits(int length) => length == 0 || length == n;
    }

    private static void List<T>(BinaryWriter w, T[] list) where T : unmanaged
    {
        w.Write(list.Length);
        w.Write(MemoryMarshal.AsBytes(list.AsSpan()));
    }

    private static T[] List<T>(BinaryReader r) where T : unmanaged
    {
        var list = new T[Count(r, Unsafe.SizeOf<T>())];
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(list.AsSpan()));
        return list;
    }

    // a damaged length must not ask for more memory than the file could fill
    private static int Count(BinaryReader r, int size)
    {
        var n = r.ReadInt32();
        if (n < 0 || (long)n * size > r.BaseStream.Length - r.BaseStream.Position) throw new EndOfStreamException();
        return n;
    }
}
