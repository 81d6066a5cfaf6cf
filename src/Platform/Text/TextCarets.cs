namespace Platform;

/// <summary>Where the caret stands in a text, and which place a point belongs to.</summary>
internal static class TextCarets
{
    /// <summary>The line of a place between characters, and how far it lies from the line's start.</summary>
    public static (int Line, float X) Find(TextLayout layout, int index)
    {
        var line = layout.Lines.FindLastIndex(l => l.Start <= index);
        foreach (var c in Clusters(layout, layout.Lines[line]))
            if (c.Start <= index && index < c.End) return (line, c.EdgeAt(index));
        // behind the last character
        var (end, x) = (0, 0f);
        foreach (var c in Clusters(layout, layout.Lines[line]))
            if (c.End > end) (end, x) = (c.End, c.EdgeAt(c.End));
        return (line, x);
    }

    public static int IndexAt(TextLayout layout, int line, float x)
    {
        var l = layout.Lines[Math.Clamp(line, 0, layout.Lines.Count - 1)];
        var (best, least) = (l.Start, float.MaxValue);
        foreach (var c in Clusters(layout, l))
        {
            for (var i = c.Start; i <= c.End; i++)
            {
                var distance = MathF.Abs(c.EdgeAt(i) - x);
                if (distance < least) (best, least) = (i, distance);
            }
        }
        return best;
    }

    /// <summary>Characters drawn together, with their room in the line.</summary>
    private readonly record struct Cluster(int Start, int End, float X, float Width, bool RightToLeft)
    {
        public float EdgeAt(int index)
        {
            var share = (index - Start) / (float)(End - Start);
            return X + Width * (RightToLeft ? 1 - share : share);
        }
    }

    private static List<Cluster> Clusters(TextLayout layout, TextLine line)
    {
        var clusters = new List<Cluster>();
        var x = 0f;
        for (var i = line.FirstGlyph; i < line.FirstGlyph + line.GlyphCount; i++)
        {
            var g = layout.Glyphs[i];
            if (clusters.Count > 0 && clusters[^1].Start == g.Index) clusters[^1] = clusters[^1] with { Width = clusters[^1].Width + g.Advance };
            else clusters.Add(new Cluster(g.Index, g.Index + 1, x, g.Advance, g.RightToLeft));
            x += g.Advance;
        }
        // a cluster reaches to the next one in the text, wherever that is drawn
        var starts = clusters.Select(c => c.Start).Append(line.End).Order().ToArray();
        return clusters.ConvertAll(c => c with { End = Math.Max(c.Start + 1, starts[Array.IndexOf(starts, c.Start) + 1]) });
    }
}
