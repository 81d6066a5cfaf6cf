/*
 * Paints the crest of every club, shrinks each to a coarse grid and reports pairs from one country
 * that look too similar. Small does the shrinking and Distance gives the mean colour difference
 * per cell.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Badges;
using ContentBuilder.World;

namespace ContentBuilder.Tests.Pictures;

public class CrestTests
{
    private const int Cells = 16;

    [Fact]
    public void Clubs_of_a_country_are_told_apart_by_small_badges()
    {
        var clubs = LeagueNation.All.SelectMany(static n => n.Clubs).ToArray();
        // AsOrdered keeps badges[i] belonging to clubs[i], on which the pairs below rely.
        var badges = clubs.AsParallel().AsOrdered().Select(static c => Small(CrestPaint.Paint(Crest.Of(c)).Finish())).ToArray();
        var alike =
            from a in Enumerable.Range(0, clubs.Length)
            from b in Enumerable.Range(a + 1, clubs.Length - a - 1)
            where clubs[a].Home == clubs[b].Home && Distance(badges[a], badges[b]) < .1f
            select $"{clubs[a].Name} and {clubs[b].Name}: {Distance(badges[a], badges[b]):0.000}";
        Assert.Empty(alike);
    }

    /// <summary>Seen on a middle grey.</summary>
    private static Vector3[] Small(Picture badge)
    {
        // A badge 128 pixels wide gives a side of 8, so each cell averages 64 pixels; cell 17 is
        // then column 1, row 1 and starts at pixel (8, 8).
        var side = badge.Width / Cells;
        return [.. Enumerable.Range(0, Cells * Cells).Select(i =>
        {
            var sum = Vector3.Zero;
            for (var k = 0; k < side * side; k++)
            {
                var p = badge[i % Cells * side + k % side, i / Cells * side + k / side];
                sum += Vector3.Lerp(new(.5f), new(p.X, p.Y, p.Z), p.W);
            }
            return sum / (side * side);
        })];
    }

    private static float Distance(Vector3[] a, Vector3[] b) => a.Zip(b).Average(static p => Vector3.Distance(p.First, p.Second));
}
