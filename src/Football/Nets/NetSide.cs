using System.Numerics;

namespace Football;

/// <summary>One wall of a net as a grid: its first corner, the steps along and down it, and how many cells it has.</summary>
internal readonly record struct NetSide(Vector3 Corner, Vector3 Along, Vector3 Down, int Columns, int Rows, bool PinnedToPost)
{
    // Own axes of a net: x across the mouth, y into the goal, z up; the middle of the line is the origin.
    private const float Width = 7.3f, Height = 2.5f, Depth = 2.3f;
    private const int Across = 14, Deep = 4, High = 4;

    private static readonly Vector3 Right = new(Width / Across, 0, 0), Back = new(0, Depth / Deep, 0), Lower = new(0, 0, -Height / High);

    /// <summary>Top, left, right and back, in the order in which frames carry them.</summary>
    public static readonly NetSide[] All =
    [
        new(new Vector3(-Width / 2, Depth, Height), Right, -Back, Across, Deep, false),
        new(new Vector3(-Width / 2, 0, Height), Back, Lower, Deep, High, true),
        new(new Vector3(Width / 2, 0, Height), Back, Lower, Deep, High, true),
        new(new Vector3(-Width / 2, Depth, Height), Right, Lower, Across, High, false),
    ];

    public Vector3 Place(int column, int row) => Corner + Along * column + Down * row;

    /// <summary>Tied to the bar, the posts, the ground or the frame's back corners.</summary>
    public bool IsPinned(int column, int row) =>
        row == Rows || (row == 0 && (column == 0 || column == Columns)) || (PinnedToPost && column == 0);
}
