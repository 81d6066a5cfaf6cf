/*
 * Reads path strings in various notations and compares the bounds of the resulting shape with
 * known corners.
 */
using System.Numerics;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Tests.Pictures;

public class PathReaderTests
{
    /// <summary>
    /// Numbers may touch: "0 0120 0" ends an arc with the flags 0 and 1 and the point 20 0. Bounds
    /// follow the curve, so a control point at 20 reaches only 10.
    /// </summary>
    [Theory]
    [InlineData("M10 10h20v10H10z", 10, 10, 30, 20)]
    [InlineData("m10,10 20 0 0,10-20 0z", 10, 10, 30, 20)]
    [InlineData("M0 0l5 5zm2 0l.5.5-1 3", 0, 0, 5, 5)]
    [InlineData("M0 10a10 10 0 0120 0z", 0, 0, 20, 10)]
    [InlineData("M0 10A10 10 0 0 0 20 10z", 0, 10, 20, 20)]
    [InlineData("M0 0a5 20 90 0 1 0 10", 0, 0, 20, 10)]
    [InlineData("M0 0q10 20 20 0t20 0", 0, -10, 40, 10)]
    [InlineData("M0 0c0 12 20 12 20 0s20-12 20 0", 0, -9, 40, 9)]
    public void Every_way_of_writing_a_path_gives_its_outline(string path, float left, float top, float right, float bottom)
    {
        var (from, to) = Shape.Path(path).Bounds;
        Assert.True(Vector2.Distance(from, new(left, top)) < .2f && Vector2.Distance(to, new(right, bottom)) < .2f, $"{from} to {to}");
    }
}
