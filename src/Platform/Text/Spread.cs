/*
 * Works on pictures with one byte of coverage for each pixel, padded first to make room for what
 * grows out of the shape. Widen turns coverage into squared distances, lets one Envelope run over
 * the columns and then the rows, and turns the result back into coverage. Blur sends rows and
 * columns through Average instead. Both walk flat arrays, with step 1 along a row and step Width
 * down a column.
 */
namespace Platform;

/// <summary>Makes edges and soft shadows of drawn shapes.</summary>
internal static class Spread
{
    /// <summary>
    /// Stands for "no shape here"; finite, because two infinities would subtract to NaN in
    /// Crossing.
    /// </summary>
    private const float Far = 1e10f;

    /// <summary>The shape with an edge of this many pixels around it.</summary>
    public static Coverage Widen(Coverage shape, float edge)
    {
        var c = shape.Padded((int)MathF.Ceiling(edge) + 1);
        // squared distances from the middle of each pixel to the shape; partly covered pixels tell where its edge runs
        var distance = new float[c.Pixels.Length];
        for (var i = 0; i < distance.Length; i++)
        {
            var covered = c.Pixels[i] / 255f;
            distance[i] = covered <= 0 ? Far : MathF.Pow(Math.Max(0, .5f - covered), 2);
        }
        var size = Math.Max(c.Width, c.Height);
        var work = new Envelope(size);
        for (var x = 0; x < c.Width; x++) work.Transform(distance, x, c.Width, c.Height);
        for (var y = 0; y < c.Height; y++) work.Transform(distance, y * c.Width, 1, c.Width);
        // With edge 2, a pixel two away from a full one gets 2.5 - 2 = .5, stored as 127. The
        // maximum keeps the shape's own coverage from shrinking.
        for (var i = 0; i < distance.Length; i++)
            c.Pixels[i] = Math.Max(c.Pixels[i], (byte)(Math.Clamp(edge + .5f - MathF.Sqrt(distance[i]), 0, 1) * 255));
        return c;
    }

    /// <summary>Blurs by three passes of a box, which look like a soft shadow.</summary>
    public static Coverage Blur(Coverage shape, float radius)
    {
        var reach = Math.Max(1, (int)MathF.Round(radius / 2));
        // Each pass carries the shape reach pixels further: radius 4 gives reach 2 and a padding
        // of 6.
        var c = shape.Padded(reach * 3);
        var line = new byte[Math.Max(c.Width, c.Height)];
        for (var pass = 0; pass < 3; pass++)
        {
            for (var y = 0; y < c.Height; y++) Average(c.Pixels, y * c.Width, 1, c.Width, reach, line);
            for (var x = 0; x < c.Width; x++) Average(c.Pixels, x, c.Width, c.Height, reach, line);
        }
        return c;
    }

    /// <summary>
    /// Slides a sum over 2 * reach + 1 pixels, read from a copy because the pixels are overwritten
    /// on the way. Places beyond the ends count as 0: with reach 1, 0 255 0 becomes 85 85 85.
    /// </summary>
    private static void Average(byte[] pixels, int start, int step, int count, int reach, byte[] line)
    {
        for (var i = 0; i < count; i++) line[i] = pixels[start + i * step];
        var sum = 0;
        for (var i = 0; i < Math.Min(reach, count); i++) sum += line[i];
        for (var i = 0; i < count; i++)
        {
            if (i + reach < count) sum += line[i + reach];
            if (i - reach - 1 >= 0) sum -= line[i - reach - 1];
            pixels[start + i * step] = (byte)(sum / (2 * reach + 1));
        }
    }

    /// <summary>The exact distance transform of one row or column: the lower envelope of parabolas.</summary>
    private sealed class Envelope(int size)
    {
        private readonly float[] values = new float[size];
        /// <summary>
        /// Parabola k is the lowest between borders[k] and borders[k + 1], and roots[k] is its
        /// middle.
        /// </summary>
        private readonly float[] borders = new float[size + 1];
        private readonly int[] roots = new int[size];

        public void Transform(float[] grid, int start, int step, int count)
        {
            var last = 0;
            (roots[0], borders[0], borders[1], values[0]) = (0, -Far * 2, Far * 2, grid[start]);
            for (var q = 1; q < count; q++)
            {
                values[q] = grid[start + q * step];
                // If the new parabola crosses the last one at or before that one's left border,
                // the last is nowhere lowest and is dropped.
                var border = Crossing(q, roots[last]);
                while (border <= borders[last] && last > 0) border = Crossing(q, roots[--last]);
                last++;
                (roots[last], borders[last], borders[last + 1]) = (q, border, Far * 2);
            }
            for (int q = 0, k = 0; q < count; q++)
            {
                while (borders[k + 1] < q) k++;
                grid[start + q * step] = values[roots[k]] + (float)(q - roots[k]) * (q - roots[k]);
            }
        }

        /// <summary>
        /// Height 0 at place 0 and height 4 at place 1 cross at (4 + 1) / 1 / 2 = 2.5.
        /// </summary>
        private float Crossing(int q, int root) => (values[q] - values[root] + (float)q * q - (float)root * root) / (q - root) / 2;
    }
}
