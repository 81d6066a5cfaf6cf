/*
 * Turns shapes into coverage per pixel and combines the results. Of cuts each pixel row into fine
 * rows, lets Crossings find where the lines cut them, and Add sums up the spans between. Across a
 * row the coverage is exact, down the rows it comes in steps of an eighth. And, Without and Grown
 * leave their mask as it is and return a new one.
 */
using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>How much of each pixel an area covers, from 0 to 1.</summary>
internal sealed class Mask(int width, int height)
{
    private const int Fine = 8;

    private readonly float[] cover = new float[width * height];


    /// <summary>
    /// Nothing checks x: one equal to the width lands in the next row.
    /// </summary>
    public ref float this[int x, int y] => ref cover[y * width + x];

    /// <summary>What the lines wind around, in pixels.</summary>
    public static Mask Of(Shape shape, int width, int height)
    {
        var mask = new Mask(width, height);
        var crossings = Crossings(shape, height * Fine);
        for (var i = 0; i + 1 < crossings.Count;)
        {
            var row = crossings[i].Row;
            for (var turns = 0; i < crossings.Count && crossings[i].Row == row; i++)
            {
                turns += crossings[i].Turn;
                // Closed lines cross a row as often down as up, so turns is back at 0 at a row's
                // last crossing and i + 1 stays within the row.
                if (turns != 0) mask.Add(row / Fine, crossings[i].X, crossings[i + 1].X);
            }
        }
        return mask;
    }

    public Mask And(Mask other) => Each((x, y) => this[x, y] * other[x, y]);

    public Mask Without(Mask other) => Each((x, y) => this[x, y] * (1 - other[x, y]));

    /// <summary>Reaches this many pixels further to all sides.</summary>
    public Mask Grown(float by)
    {
        var reach = (int)MathF.Ceiling(by);
        return Each((x, y) =>
        {
            var most = 0f;
            for (var v = Math.Max(0, y - reach); v <= Math.Min(height - 1, y + reach); v++)
            {
                for (var u = Math.Max(0, x - reach); u <= Math.Min(width - 1, x + reach); u++)
                {
                    // Skipping weaker pixels relies on Ramp.Edge giving at most 1.
                    if (cover[v * width + u] > most) most = MathF.Max(most, cover[v * width + u] * Ramp.Edge(new Vector2(u - x, v - y).Length() - by));
                }
            }
            return most;
        });
    }

    private Mask Each(Func<int, int, float> value)
    {
        var result = new Mask(width, height);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++) result[x, y] = value(x, y);
        }
        return result;
    }

    private void Add(int y, float from, float to)
    {
        (from, to) = (Math.Clamp(from, 0, width), Math.Clamp(to, 0, width));
        // A span from 2.25 to 4.5 adds .75, 1 and .5 eighths to pixels 2, 3 and 4.
        for (var x = (int)from; x < to; x++) this[x, y] += (MathF.Min(to, x + 1) - MathF.Max(from, x)) / Fine;
    }

    /// <summary>Where lines cut the middles of fine rows, in reading order.</summary>
    private static List<(int Row, float X, int Turn)> Crossings(Shape shape, int rows)
    {
        var found = new List<(int Row, float X, int Turn)>();
        foreach (var line in shape.Lines)
        {
            for (var i = 0; i < line.Length; i++)
            {
                var (a, b) = (line[i] * Fine, line[(i + 1) % line.Length] * Fine);
                var turn = a.Y < b.Y ? 1 : -1;
                if (turn < 0) (a, b) = (b, a);
                var last = Math.Min(rows, (int)MathF.Ceiling(b.Y - .5f));
                // The lower end is left out, so a corner on a row's middle counts once: from 1.2
                // to 3.5 gives rows 1 and 2. Level lines give none, which also avoids a division
                // by 0.
                for (var row = Math.Max(0, (int)MathF.Ceiling(a.Y - .5f)); row < last; row++)
                    found.Add((row, (a.X + (row + .5f - a.Y) / (b.Y - a.Y) * (b.X - a.X)) / Fine, turn));
            }
        }
        found.Sort(static (a, b) => a.Row != b.Row ? a.Row - b.Row : a.X.CompareTo(b.X));
        return found;
    }
}
