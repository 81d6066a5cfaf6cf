namespace Platform;

/// <summary>Fills shapes on a fine grid of samples, from which the coverage of pixels is counted.</summary>
internal sealed class ShapeRaster(int size)
{
    private const int Fine = 8;

    private readonly int side = size * Fine;
    private readonly byte[] samples = new byte[size * Fine * size * Fine];
    private readonly List<(float X, int Turn)> crossings = [];

    /// <summary>Fills what the closed lines wind around; coordinates run from 0 to the size, y down.</summary>
    public void Fill(ReadOnlySpan<Vector2[]> lines)
    {
        float top = float.MaxValue, bottom = float.MinValue;
        foreach (var line in lines)
            foreach (var p in line) (top, bottom) = (MathF.Min(top, p.Y), MathF.Max(bottom, p.Y));
        var last = Math.Min(side - 1, (int)(bottom * Fine));
        for (var row = Math.Max(0, (int)(top * Fine)); row <= last; row++) FillRow(lines, row);
    }

    /// <summary>Draws a line of this width with square ends and pointed corners.</summary>
    public void Stroke(Vector2[] line, float width)
    {
        var half = width / 2;
        var closed = line.Length > 2 && line[0] == line[^1];
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var side = Side(line[i], line[i + 1]) * half;
            Fill([[line[i] + side, line[i + 1] + side, line[i + 1] - side, line[i] - side]]);
            if (i > 0) Corner(line[i - 1], line[i], line[i + 1], half);
        }
        if (closed) Corner(line[^2], line[0], line[1], half);
    }

    public Coverage Count()
    {
        var pixels = new byte[size * size];
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                var sum = 0;
                // the eight samples of a row are added at once: their sum ends up in the highest byte
                for (var row = 0; row < Fine; row++)
                    sum += (int)(BitConverter.ToUInt64(samples, (y * Fine + row) * side + x * Fine) * 0x0101010101010101 >> 56);
                pixels[y * size + x] = (byte)(sum * 255 / (Fine * Fine));
            }
        }
        return new Coverage(pixels, size, size, 0, 0);
    }

    private void FillRow(ReadOnlySpan<Vector2[]> lines, int row)
    {
        var y = (row + .5f) / Fine;
        crossings.Clear();
        foreach (var line in lines)
        {
            for (var i = 0; i < line.Length; i++)
            {
                var (a, b) = (line[i], line[(i + 1) % line.Length]);
                if (a.Y <= y == b.Y <= y) continue;
                crossings.Add((a.X + (y - a.Y) / (b.Y - a.Y) * (b.X - a.X), a.Y < b.Y ? 1 : -1));
            }
        }
        crossings.Sort(static (a, b) => a.X.CompareTo(b.X));
        var turns = 0;
        for (var i = 0; i + 1 < crossings.Count; i++)
        {
            turns += crossings[i].Turn;
            if (turns == 0) continue;
            var from = Math.Clamp((int)MathF.Ceiling(crossings[i].X * Fine - .5f), 0, side);
            var to = Math.Clamp((int)MathF.Ceiling(crossings[i + 1].X * Fine - .5f), 0, side);
            if (to > from) samples.AsSpan(row * side + from, to - from).Fill(1);
        }
    }

    private void Corner(Vector2 before, Vector2 at, Vector2 after, float half)
    {
        var (a, b) = (Side(before, at), Side(at, after));
        // the gap opens on the outer side of the turn
        if (a.X * b.Y - a.Y * b.X > 0) (a, b) = (-a, -b);
        var sum = a + b;
        var length = sum.LengthSquared();
        // very sharp corners are cut off
        Fill(length < .25f ? [[at, at + a * half, at + b * half]] : [[at, at + a * half, at + sum * (2 / length * half), at + b * half]]);
    }

    private static Vector2 Side(Vector2 from, Vector2 to)
    {
        var way = Vector2.Normalize(to - from);
        return new Vector2(-way.Y, way.X);
    }
}
