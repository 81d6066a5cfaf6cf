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
        w.WriteList(mesh.Vertices);
        w.WriteList(mesh.Normals);
        w.WriteList(mesh.Uv);
        w.WriteList(mesh.Colors ?? []);
        w.Write(mesh.Subs.Length);
        foreach (var sub in mesh.Subs) w.WriteList(sub);
        w.WriteList(mesh.Weights ?? []);
        w.WriteList(mesh.BindPoses ?? []);
        w.Write(mesh.Shapes.Length);
        foreach (var shape in mesh.Shapes)
        {
            w.Write(shape.Name);
            w.WriteList(shape.Moves);
            w.WriteList(shape.NormalMoves);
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
        var mesh = new Mesh { Name = r.ReadString(), Vertices = r.ReadList<Vector3>(), Normals = r.ReadList<Vector3>(), Uv = r.ReadList<Vector2>() };
        mesh.Colors = r.ReadList<Color32>() is { Length: > 0 } colors ? colors : null;
        mesh.Subs = new ushort[r.ReadCount(4)][];
        for (var i = 0; i < mesh.Subs.Length; i++) mesh.Subs[i] = r.ReadList<ushort>();
        mesh.Weights = r.ReadList<BoneWeight>() is { Length: > 0 } weights ? weights : null;
        mesh.BindPoses = r.ReadList<Matrix4x4>() is { Length: > 0 } poses ? poses : null;
        mesh.Shapes = new BlendShape[r.ReadCount(9)];
        for (var i = 0; i < mesh.Shapes.Length; i++) mesh.Shapes[i] = new BlendShape(r.ReadString(), r.ReadList<Vector3>(), r.ReadList<Vector3>());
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
}
