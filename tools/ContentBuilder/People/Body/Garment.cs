using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>Turns a relaxed pattern sheet into a mesh; a vertex is repeated where its texture coordinates differ.</summary>
public sealed class Garment(PatternSheet sheet, float[][] weights)
{
    public required Func<PatternSheet.Cell, PatternSheet.Corner, Vector2> Uv { get; init; }
    public required Func<Vector3, Vector3> Normal { get; init; }
    public required Func<Vector3, Vector3> Settle { get; init; }

    private readonly Dictionary<(int Vertex, int U, int V), int> made = [];

    public Surface Surface { get; } = new();

    public Garment Make()
    {
        foreach (var cell in sheet.Quads)
        {
            var (a, b, c, d) = (Emit(cell, 0), Emit(cell, 1), Emit(cell, 2), Emit(cell, 3));
            Surface.Quad(a, b, c, d);
        }
        return this;
    }

    /// <summary>The mesh vertex at one of a cell's four corners, counted round the cell as its quad is.</summary>
    public int Emit(PatternSheet.Cell cell, int corner)
    {
        var vertex = cell.Vertices[corner];
        var uv = Uv(cell, Place(cell, corner));
        var key = (vertex, (int)MathF.Round(uv.X * 8192), (int)MathF.Round(uv.Y * 8192));
        if (made.TryGetValue(key, out var found)) return found;
        var point = sheet.Points[vertex];
        return made[key] = Surface.Add(Settle(point), Normal(point), uv, weights[vertex]);
    }

    /// <summary>Folds an open edge inwards, so that its end shows thickness.</summary>
    public void Hem(Func<PatternSheet.Corner, PatternSheet.Corner, bool> isHem, Func<int, Vector3> inwards)
    {
        foreach (var cell in sheet.Quads)
        {
            for (var k = 0; k < 4; k++)
            {
                if (!isHem(Place(cell, k), Place(cell, (k + 1) & 3))) continue;
                var (a, b) = (Emit(cell, k), Emit(cell, (k + 1) & 3));
                Surface.Quad(Inside(b, Surface.Points[b]), Inside(a, Surface.Points[a]), Inside(a, inwards(a)), Inside(b, inwards(b)));
            }
        }
        int Inside(int v, Vector3 place) => Surface.Add(place, -Surface.Normals[v], Surface.Uv[v], Surface.Weights[v]);
    }

    public static PatternSheet.Corner Place(PatternSheet.Cell cell, int corner)
    {
        var right = (corner is 1 or 2) == (cell.Side == 0);
        return new(cell.Column + (right ? 1 : 0), cell.Row + (corner >= 2 ? 1 : 0), cell.Side);
    }
}
