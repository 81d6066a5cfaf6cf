namespace HV;

/// <summary>One rectangular side of a goal net: its wires in the space of the net.</summary>
internal sealed record WireSide(WireSide.Side side, Vector3 corner, Vector3 across, Vector3 down, int col, int row)
{
    public enum Side { Top, Left, Right, Back }

    /// <summary>All sides in the order in which frames hold their vertices.</summary>
    /// <param name="size">Width, height and depth.</param>
    /// <param name="gridSize">Meshes across the goal, in depth and in height.</param>
    public static WireSide[] Of(Vector3 size, int[] gridSize)
    {
        Vector3 width = new(size.X, 0, 0), down = new(0, -size.Y, 0), depth = new(0, 0, size.Z), left = new(-size.X / 2, size.Y, 0);
        return
        [
            new(Side.Top, left + depth, width, -depth, gridSize[0], gridSize[1]),
            new(Side.Left, left, depth, down, gridSize[1], gridSize[2]),
            new(Side.Right, left + width, depth, down, gridSize[1], gridSize[2]),
            new(Side.Back, left + depth, width, down, gridSize[0], gridSize[2]),
        ];
    }

    public void BuildMesh(List<Vector3> vertices, List<ushort> triangles, List<Vector2> uvs)
    {
        var first = vertices.Count;
        var (width, height) = (across.Length(), down.Length());
        for (var v = 0; v <= row; v++)
        {
            for (var u = 0; u <= col; u++)
            {
                vertices.Add(corner + across * u / col + down * v / row);
                var along = side is Side.Left or Side.Right ? col - u : u;
                uvs.Add(new Vector2(width * along / col, height * v / row));
                if (u < col && v < row) AddCell(triangles, first + u + v * (col + 1));
            }
        }
    }

    private void AddCell(List<ushort> triangles, int a)
    {
        var (b, c, d) = (a + 1, a + col + 2, a + col + 1);
        int[] cell = side is Side.Left or Side.Back ? [a, b, c, a, c, d] : [a, c, b, a, d, c];
        triangles.AddRange(cell.Select(static i => (ushort)i));
    }
}
