namespace Platform;

/// <summary>The drawn letters of a text at one scale, with an edge or a blur if wanted.</summary>
internal sealed class TextPicture
{
    private static readonly PictureCells<GlyphKey> Cells = new(GlyphRaster.Draw);

    /// <summary>Letters that follow each other in one line and on one page of the atlas.</summary>
    private readonly record struct Group(Texture2D Page, int Line, int First, int Count);

    /// <summary>A box in pixels from the start of the line's baseline.</summary>
    private readonly record struct Letter(RectF Box, RectF Uv, Color? Color);

    private readonly TextLayout layout;
    private readonly float scale;
    private readonly List<Group> groups = [];
    private readonly List<Letter> letters = [];

    /// <param name="scale">Pixels for a unit.</param>
    public TextPicture(TextLayout layout, float scale, float edge = 0, float blur = 0)
    {
        (this.layout, this.scale, Version) = (layout, scale, PictureAtlas.Version);
        for (var line = 0; line < layout.Lines.Count; line++)
        {
            var l = layout.Lines[line];
            var (edgeSteps, blurSteps) = ((byte)Math.Min(255, edge * scale * 4), (byte)Math.Min(255, blur * scale * 4));
            for (var i = l.FirstGlyph; i < l.FirstGlyph + l.GlyphCount; i++) Add(layout.Glyphs[i], line, l.Baseline, edgeSteps, blurSteps);
        }
    }

    /// <summary>The atlas from which the letters were taken.</summary>
    public int Version { get; }

    /// <summary>Draws the text in a box of the widget.</summary>
    public void Draw(UiMesh mesh, RectF box, Align align, Color color, Vector2 shift = default)
    {
        var rgba = mesh.Filter.Pack(color);
        var place = mesh.Place;
        var exact = place.Straight && place.TextScale == scale;
        foreach (var group in groups)
        {
            var start = Start(layout, box, align, layout.Lines[group.Line]) + shift;
            var v = mesh.Quads(group.Page, group.Count);
            if (exact) start = Rounded(place.ToPixels(start));
            for (var i = 0; i < group.Count; i++, v = v[4..])
            {
                var letter = letters[group.First + i];
                var tint = letter.Color is { } own ? mesh.Filter.Pack(own.Faded(color.A)) : rgba;
                var (min, max, uv) = (letter.Box.Min, letter.Box.Max, letter.Uv);
                if (exact) Set(v, start + min, start + new Vector2(min.X, max.Y), start + max, start + new Vector2(max.X, min.Y), uv, tint);
                else Set(v, Stretched(min), Stretched(new Vector2(min.X, max.Y)), Stretched(max), Stretched(new Vector2(max.X, min.Y)), uv, tint);
            }

            Vector2 Stretched(Vector2 pixels) => place.ToPixels(start + pixels / scale);
        }
    }

    /// <summary>Where the baseline of a line begins in a box of the widget.</summary>
    public static Vector2 Start(TextLayout layout, RectF box, Align align, TextLine line) => new(
        box.X + (box.Width - line.Width) * Share(layout, (int)align % 3),
        box.Y + (box.Height - layout.Size.Y) * (1 - (int)align / 3 / 2f) + layout.Size.Y + line.Baseline);

    // texts that run from right to left begin at the right of their box
    private static float Share(TextLayout layout, int column) => column == 0 && layout.RightToLeft ? 1 : column / 2f;

    private static Vector2 Rounded(Vector2 p) => new(MathF.Round(p.X), MathF.Round(p.Y));

    private static void Set(Span<UiVertex> v, Vector2 a, Vector2 b, Vector2 c, Vector2 d, RectF uv, uint rgba)
    {
        UiMesh.Set(ref v[0], a, uv.Min, rgba);
        UiMesh.Set(ref v[1], b, new Vector2(uv.X, uv.Y + uv.Height), rgba);
        UiMesh.Set(ref v[2], c, uv.Max, rgba);
        UiMesh.Set(ref v[3], d, new Vector2(uv.X + uv.Width, uv.Y), rgba);
    }

    private void Add(Glyph glyph, int line, float baseline, byte edge, byte blur)
    {
        // letters stand on quarters of a pixel, which keeps the spaces between them even
        var quarters = (int)MathF.Round(glyph.Place.X * scale * 4);
        var y = MathF.Round((glyph.Place.Y - baseline) * scale);
        var size = (ushort)Math.Clamp(glyph.Size * scale * 4, 1, ushort.MaxValue);
        var cell = Cells[new GlyphKey(glyph.Font, glyph.Id, size, (byte)(quarters & 3), edge, blur)];
        if (cell.IsEmpty) return;
        var goesOn = groups is [.., var last] && last.Page == cell.Page && last.Line == line;
        if (!goesOn) groups.Add(new Group(cell.Page, line, letters.Count, 0));
        letters.Add(new Letter(cell.Box with { X = cell.Box.X + (quarters >> 2), Y = cell.Box.Y + y }, cell.Uv, glyph.Color));
        groups[^1] = groups[^1] with { Count = groups[^1].Count + 1 };
    }
}
