namespace Platform.Tests.Graphics;

public class MeshFileTests
{
    private static Mesh Sample() => new()
    {
        Name = "flag",
        Vertices = [new(0, 0, 0), new(0, 1, 0), new(1, 0, 2)],
        Normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
        Uv = [new(0, 0), new(0, 1), new(1, 0)],
        Colors = [new(1, 2, 3), new(4, 5, 6), new(7, 8, 9, 10)],
        Subs = [[0, 1, 2], []],
        Weights = [new(0, 1, 2, 3, .4f, .3f, .2f, .1f), new(1, 0, 0, 0, 1, 0, 0, 0), new(2, 0, 0, 0, 1, 0, 0, 0)],
        BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(1, 2, 3), Matrix4x4.CreateRotationX(1)],
        Shapes = [new("wide", [Vector3.UnitX, default, default], [])],
    };

    [Fact]
    public void A_mesh_returns_as_it_was()
    {
        var mesh = Sample();
        var file = new MemoryStream();
        MeshFile.Write(mesh, file);
        var back = MeshFile.Read(file.ToArray());
        Assert.Equal(mesh.Name, back.Name);
        Assert.Equal(mesh.Vertices, back.Vertices);
        Assert.Equal(mesh.Uv, back.Uv);
        Assert.Equal(mesh.Colors, back.Colors);
        Assert.Equal(mesh.Subs, back.Subs);
        Assert.Equal(mesh.Weights, back.Weights);
        Assert.Equal(mesh.BindPoses, back.BindPoses);
        Assert.Equal(mesh.Shapes[0].Moves, back.Shapes[0].Moves);
        Assert.Equal(new Vector3(1, 1, 2), back.Bounds.Max);
    }

    [Fact]
    public void A_damaged_file_is_refused()
    {
        var file = new MemoryStream();
        MeshFile.Write(Sample(), file);
        var whole = file.ToArray();
        for (var cut = 0; cut < whole.Length; cut += 7) Assert.Throws<InvalidDataException>(() => MeshFile.Read(whole[..cut]));

        var index = whole.AsSpan().IndexOf(BitConverter.GetBytes(3).Concat(new byte[] { 0, 0, 1, 0, 2, 0 }).ToArray());
        whole[index + 4] = 3; // a corner that isn't there
        Assert.Throws<InvalidDataException>(() => MeshFile.Read(whole));
    }
}
