namespace HV;

/// <summary>One rectangular side of a goal net: its wires in the space of the net.</summary>
/// <param name="first">The number of its first knot.</param>
internal sealed record WireSide(WireSide.Side side, int first, Vector3 corner, Vector3 across, Vector3 down, int col, int row)
{
    public enum Side { Top, Left, Right, Back }

    private float gridWidth => across.Length() / col;
    private float gridHeight => down.Length() / row;
    private int End => Index(col, row) + 1;

    /// <summary>All sides in the order in which frames hold their vertices.</summary>
    /// <param name="size">Width, height and depth.</param>
    /// <param name="gridSize">Meshes across the goal, in depth and in height.</param>
    public static WireSide[] Of(Vector3 size, int[] gridSize)
    {
        Vector3 width = new(size.X, 0, 0), down = new(0, -size.Y, 0), depth = new(0, 0, size.Z), corner = new(-size.X / 2, size.Y, 0);
        var top = new WireSide(Side.Top, 0, corner + depth, width, -depth, gridSize[0], gridSize[1]);
        var left = new WireSide(Side.Left, top.End, corner, depth, down, gridSize[1], gridSize[2]);
        var right = left with { side = Side.Right, first = left.End, corner = corner + width };
        return [top, left, right, new(Side.Back, right.End, corner + depth, width, down, gridSize[0], gridSize[2])];
    }

    public int Index(int u, int v) => first + u + v * (col + 1);

    public void BuildMesh(List<MeshVertex> vertices, List<ushort> triangles, List<Vector2> uvs)
    {
        for (var v = 0; v <= row; v++)
        {
            for (var u = 0; u <= col; u++)
            {
                vertices.Add(new(side, corner + across * u / col + down * v / row));
                uvs.Add(new Vector2(gridWidth * (side is Side.Left or Side.Right ? col - u : u), gridHeight * v));
                if (u < col && v < row) AddCell(triangles, u, v);
            }
        }
    }

    /// <summary>Its cords, and the knots that are tied to the frame or the ground.</summary>
    public void BuildConstraints(List<MeshVertex> vertices, List<WireConstraint> constraints, List<int> pins)
    {
        for (var v = 0; v < row; v++)
            for (var u = 0; u < col; u++) constraints.AddRange(Downwards(u, v), Across(u, v));
        for (var v = 0; v < row; v++) constraints.Add(Downwards(col, v));
        for (var u = 0; u < col; u++) constraints.Add(Across(u, row));

        pins.AddRange(Index(0, 0), Index(col, 0));
        if (side is Side.Left or Side.Right) pins.AddRange(Enumerable.Range(0, row + 1).Select(v => Index(0, v)));
        pins.AddRange(Enumerable.Range(Index(0, row), col + 1));

        WireConstraint Downwards(int u, int v) => new(vertices[Index(u, v)], vertices[Index(u, v + 1)], gridHeight);
        WireConstraint Across(int u, int v) => new(vertices[Index(u, v)], vertices[Index(u + 1, v)], gridWidth);
    }

    private void AddCell(List<ushort> triangles, int u, int v)
    {
        var (a, b, c, d) = (Index(u, v), Index(u + 1, v), Index(u + 1, v + 1), Index(u, v + 1));
        int[] cell = side is Side.Left or Side.Back ? [a, b, c, a, c, d] : [a, c, b, a, d, c];
        triangles.AddRange(cell.Select(static i => (ushort)i));
    }
}
