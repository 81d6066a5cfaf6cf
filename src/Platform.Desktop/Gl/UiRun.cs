namespace Platform.Desktop;

/// <summary>
/// Widgets that follow each other and cost a processor that draws the same: large plain areas need no texture,
/// and nothing that lies below solid ones needs to be read.
/// </summary>
internal readonly record struct UiRun(int First, int Count, bool Plain, bool Solid)
{
    // smaller areas aren't worth a draw of their own
    private const float Large = 6000;

    public int End => First + Count;

    /// <summary>The run that begins with the quad at this vertex.</summary>
    public static UiRun At(ReadOnlySpan<UiVertex> all, int first, int end, bool solidTexture)
    {
        var kind = KindOf(all.Slice(first, 4), solidTexture);
        var next = first + 4;
        while (next < end && KindOf(all.Slice(next, 4), solidTexture) == kind) next += 4;
        return new(first, next - first, kind.Plain, kind.Solid);
    }

    private static (bool Plain, bool Solid) KindOf(ReadOnlySpan<UiVertex> quad, bool solidTexture)
    {
        var (across, up) = (quad[2].Pos - quad[0].Pos, quad[3].Pos - quad[1].Pos);
        if (MathF.Abs(across.X * up.Y - across.Y * up.X) < 2 * Large || quad[0].Sdf > 0) return default;
        var plain = quad[0].Uv == quad[2].Uv && quad[1].Uv == quad[3].Uv;
        return (plain, (plain || solidTexture) && (quad[0].Rgba & quad[1].Rgba & quad[2].Rgba & quad[3].Rgba) >> 24 == 255);
    }
}
