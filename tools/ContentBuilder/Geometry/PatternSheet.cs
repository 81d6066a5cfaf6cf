using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>
/// A garment cut from two equal sheets of cells, front (0) and back (1), sewn together along their outline
/// except at its openings, then relaxed on a distance field. Seam vertices exist once and belong to the front.
/// </summary>
public sealed class PatternSheet
{
    public readonly record struct Corner(int Column, int Row, int Side);

    public readonly record struct Cell(int Column, int Row, int Side, int[] Vertices);

    public required HashSet<(int Column, int Row)> Cells { get; init; }
    /// <summary>Whether the outline's edge between two corners is an opening.</summary>
    public required Func<Corner, Corner, bool> IsOpen { get; init; }
    public required Func<Corner, Vector3> Start { get; init; }
    public required Field Surface { get; init; }
    /// <summary>Holds hems and openings in place.</summary>
    public required Func<Corner, Vector3, Vector3> Pin { get; init; }
    public required int Passes { get; init; }

    public List<Vector3> Points { get; } = [];
    public List<Corner> Corners { get; } = [];
    public List<Cell> Quads { get; } = [];
    public List<int>[] Neighbours { get; private set; } = [];

    private readonly Dictionary<Corner, int> vertices = [];
    private readonly HashSet<(int, int)> seams = [];
    private readonly HashSet<(int, int)> openings = [];

    public PatternSheet Sew()
    {
        FindOutline();
        foreach (var (column, row) in Cells.Order())
        {
            for (var side = 0; side < 2; side++) AddCell(column, row, side);
        }
        FindNeighbours();
        for (var pass = 0; pass < Passes; pass++) Relax();
        return this;
    }

    public int Vertex(int column, int row, int side) =>
        vertices.TryGetValue(new(column, row, side), out var found) ? found : vertices[new(column, row, 0)];

    public Vector3 At(int column, int row, int side) => Points[Vertex(column, row, side)];

    private bool IsAtOpening(int vertex) => openings.Contains((Corners[vertex].Column, Corners[vertex].Row));

    private void FindOutline()
    {
        foreach (var (i, j) in Cells)
        {
            Edge((i, j), (i + 1, j), (i, j - 1));
            Edge((i + 1, j), (i + 1, j + 1), (i + 1, j));
            Edge((i + 1, j + 1), (i, j + 1), (i, j + 1));
            Edge((i, j + 1), (i, j), (i - 1, j));
        }
    }

    private void Edge((int Column, int Row) a, (int Column, int Row) b, (int, int) beyond)
    {
        if (Cells.Contains(beyond)) return;
        var ends = IsOpen(new(a.Column, a.Row, 0), new(b.Column, b.Row, 0)) ? openings : seams;
        ends.Add(a);
        ends.Add(b);
    }

    private void AddCell(int i, int j, int side)
    {
        int a = Make(i, j, side), b = Make(i + 1, j, side), c = Make(i + 1, j + 1, side), d = Make(i, j + 1, side);
        Quads.Add(new(i, j, side, side == 0 ? [a, b, c, d] : [b, a, d, c]));
    }

    private int Make(int column, int row, int side)
    {
        var corner = new Corner(column, row, seams.Contains((column, row)) ? 0 : side);
        if (vertices.TryGetValue(corner, out var vertex)) return vertex;
        vertices[corner] = Points.Count;
        Corners.Add(corner);
        Points.Add(Start(corner));
        return Points.Count - 1;
    }

    private void FindNeighbours()
    {
        var found = Points.Select(_ => new SortedSet<int>()).ToArray();
        foreach (var quad in Quads)
        {
            for (var k = 0; k < 4; k++)
            {
                var (a, b) = (quad.Vertices[k], quad.Vertices[(k + 1) & 3]);
                found[a].Add(b);
                found[b].Add(a);
            }
        }
        Neighbours = [.. found.Select(x => x.ToList())];
    }

    private void Relax()
    {
        var next = new Vector3[Points.Count];
        Parallel.For(0, next.Length, k =>
        {
            // an opening's vertices slide only along their own edge
            var pulls = IsAtOpening(k) ? Neighbours[k].Where(IsAtOpening).ToList() : Neighbours[k];
            var p = pulls.Count < 2 ? Points[k] : Vector3.Lerp(Points[k], Mean(pulls), .5f);
            next[k] = Pin(Corners[k], Fields.Project(Surface, p, .0012f));
        });
        for (var k = 0; k < next.Length; k++) Points[k] = next[k];
    }

    private Vector3 Mean(List<int> which)
    {
        var sum = Vector3.Zero;
        foreach (var k in which) sum += Points[k];
        return sum / which.Count;
    }
}
