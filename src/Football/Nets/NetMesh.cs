using System.Numerics;

namespace Football;

/// <summary>The knots of a net where its walls are sewn together, and the cords between them.</summary>
internal static class NetMesh
{
    private static readonly List<Vector3> places = [];
    private static readonly List<bool> pinned = [];
    private static readonly List<(int A, int B, float Length)> cords = [];

    /// <summary>For each vertex of the frames, the knot that it shows.</summary>
    public static readonly int[] KnotOfVertex = Build();

    public static IReadOnlyList<Vector3> Places => places;
    public static IReadOnlyList<bool> Pinned => pinned;
    public static IReadOnlyList<(int A, int B, float Length)> Cords => cords;

    private static int[] Build()
    {
        var knots = new List<int>();
        foreach (var side in NetSide.All)
        {
            var first = knots.Count;
            for (var row = 0; row <= side.Rows; row++)
                for (var column = 0; column <= side.Columns; column++)
                {
                    var knot = Knot(side.Place(column, row));
                    pinned[knot] |= side.IsPinned(column, row);
                    knots.Add(knot);
                    if (column > 0) Tie(knot, knots[^2]);
                    if (row > 0) Tie(knot, knots[first + (row - 1) * (side.Columns + 1) + column]);
                }
        }
        return [.. knots];
    }

    /// <summary>Vertices of two walls on the same place are one knot.</summary>
    private static int Knot(Vector3 place)
    {
        var known = places.FindIndex(p => Calc.Length(p - place) < 0.01f);
        if (known >= 0) return known;
        places.Add(place);
        pinned.Add(false);
        return places.Count - 1;
    }

    private static void Tie(int a, int b)
    {
        if (!cords.Exists(c => (c.A, c.B) == (a, b) || (c.A, c.B) == (b, a))) cords.Add((a, b, Calc.Length(places[a] - places[b])));
    }
}
