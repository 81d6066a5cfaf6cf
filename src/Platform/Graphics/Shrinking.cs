namespace Platform;

/// <summary>Makes pictures smaller. Each new pixel is the mean of all that it covers.</summary>
internal static class Shrinking
{
    /// <param name="pixels">RGBA.</param>
    public static byte[] Shrink(byte[] pixels, int width, int height, int newWidth, int newHeight)
    {
        var small = new byte[newWidth * newHeight * 4];
        var (across, down) = ((float)width / newWidth, (float)height / newHeight);
        for (var y = 0; y < newHeight; y++)
        {
            var rows = new Stretch(y * down, MathF.Min((y + 1) * down, height));
            for (var x = 0; x < newWidth; x++)
            {
                var mean = Mean(pixels, width, new Stretch(x * across, MathF.Min((x + 1) * across, width)), rows);
                var at = (y * newWidth + x) * 4;
                for (var channel = 0; channel < 4; channel++) small[at + channel] = (byte)(mean[channel] + .5f);
            }
        }
        return small;
    }

    /// <summary>What can't be seen has no say in the colour.</summary>
    private static Vector4 Mean(byte[] pixels, int width, Stretch columns, Stretch rows)
    {
        var (sum, area) = (Vector4.Zero, 0f);
        for (var y = (int)rows.From; y < rows.To; y++)
        {
            var row = pixels.AsSpan(y * width * 4, width * 4);
            for (var x = (int)columns.From; x < columns.To; x++)
            {
                var share = columns.Covers(x) * rows.Covers(y);
                var alpha = row[x * 4 + 3] * share;
                sum += new Vector4(row[x * 4], row[x * 4 + 1], row[x * 4 + 2], 1) * alpha;
                area += share;
            }
        }
        return sum.W > 0 ? new Vector4(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W, sum.W / area) : Vector4.Zero;
    }

    /// <summary>A part of a side, in pixels and fractions of them.</summary>
    private readonly record struct Stretch(float From, float To)
    {
        public float Covers(int pixel) => MathF.Min(To, pixel + 1) - MathF.Max(From, pixel);
    }
}
