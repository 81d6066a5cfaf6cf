using System.Numerics;
using Platform;

namespace ContentBuilder.Ball;

/// <summary>A sphere whose texture runs round it like a map of the world.</summary>
internal static class BallMesh
{
    private const int Columns = 32, Rows = 16;
    private const float Radius = .11f;

    public static Mesh Make()
    {
        static Vector2 Place(int i) => new(i % (Columns + 1) / (float)Columns, i / (Columns + 1) / (float)Rows);
        var places = Enumerable.Range(0, (Columns + 1) * (Rows + 1)).Select(Place).ToArray();
        var normals = Array.ConvertAll(places, Direction);
        var mesh = new Mesh
        {
            Name = "ball",
            Uv = places,
            Normals = normals,
            Vertices = Array.ConvertAll(normals, static n => n * Radius),
            Colors = Array.ConvertAll(places, static _ => new Color32(255, 160, 0, 255)),
            Subs = [[.. Enumerable.Range(0, Columns * Rows).SelectMany(Cell)]],
        };
        mesh.Changed();
        return mesh;
    }

    /// <summary>Where a place of the map lies on the sphere; v runs down from the top.</summary>
    public static Vector3 Direction(Vector2 map)
    {
        var (along, down) = (map.X * MathF.Tau, map.Y * MathF.PI);
        return new Vector3(MathF.Sin(down) * MathF.Cos(along), MathF.Cos(down), MathF.Sin(down) * MathF.Sin(along));
    }

    private static IEnumerable<ushort> Cell(int i)
    {
        var a = i / Columns * (Columns + 1) + i % Columns;
        var (b, c, d) = (a + 1, a + Columns + 1, a + Columns + 2);
        return new[] { a, b, c, b, d, c }.Select(static v => (ushort)v);
    }
}
