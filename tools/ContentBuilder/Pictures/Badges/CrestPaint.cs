using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Badges;

/// <summary>Paints one badge on a grid of 100.</summary>
internal sealed class CrestPaint
{
    public const int Size = 160;

    private static readonly Vector3 Gold = Colours.Rgb(0xFFC83D);

    private readonly Crest crest;
    private readonly CrestColours colours;
    private readonly Canvas canvas = new(Size, Size, Size / 100f);
    private readonly Matrix3x2 place;
    private readonly Mask body;
    private readonly Shape? pattern;

    private CrestPaint(Crest crest)
    {
        this.crest = crest;
        colours = new(crest.Colours);
        // what stands above the badge takes its room
        place = crest.Crowned || crest.Stars > 0 ? Matrix3x2.CreateScale(.85f, new Vector2(50, 98)) : Matrix3x2.Identity;
        body = Mask(crest.Shape.Outline);
        pattern = FieldPattern.Of(crest.Field, crest.Shape.Middle);
    }

    public static Canvas Paint(Crest crest)
    {
        var paint = new CrestPaint(crest);
        paint.Ground();
        paint.Content();
        paint.Light();
        paint.Rim();
        if (crest.Layout == CrestLayout.Ribbon) paint.Ribbon();
        paint.Above();
        return paint.canvas;
    }

    private void Ground()
    {
        canvas.Fill(Mask(crest.Shape.Outline.Rim(2)), Ink.Dark, .85f);
        canvas.Fill(body, colours.Ground);
        if (pattern != null) Inside(Mask(pattern), colours.Pattern);
    }

    private void Content()
    {
        var (middle, room) = (crest.Shape.Middle, crest.Shape.Room);
        switch (crest.Layout)
        {
            case CrestLayout.Ring: Ring(); break;
            case CrestLayout.Chief: Chief(); break;
            case CrestLayout.Water: Water(); break;
            case CrestLayout.Ribbon: Figure(new(50, 37), new(room * .86f, 40)); break;
            case CrestLayout.Disc: Disc(new(50, middle), 28); break;
            case var _ when FieldPattern.IsBusy(crest.Field): Disc(new(50, middle), 27); break;
            default: Figure(new(50, middle), new(room, room)); break;
        }
    }

    /// <summary>On a patterned ground the figure changes its colour or wears a dark or light seam.</summary>
    private void Figure(Vector2 centre, Vector2 room)
    {
        var figure = Mask(Drawing(centre, room));
        if (pattern == null)
        {
            canvas.Fill(figure, colours.On(colours.Ground));
            return;
        }
        if (FieldPattern.IsParted(crest.Field) && Ink.Contrast(colours.Ground, colours.Pattern) > 2.8f)
        {
            var other = Mask(pattern);
            canvas.Fill(figure.And(other), colours.Ground);
            canvas.Fill(figure.Without(other), colours.Pattern);
            return;
        }
        var ink = colours.On(colours.Ground, colours.Pattern);
        if (MathF.Min(Ink.Contrast(ink, colours.Ground), Ink.Contrast(ink, colours.Pattern)) < 2.6f || ink == Ink.Dark)
        {
            Disc(centre, MathF.Min(room.X, room.Y) * .5f);
            return;
        }
        Inside(figure.Grown(1.8f * canvas.Scale), Ink.Contrast(ink, colours.Ground) > Ink.Contrast(ink, colours.Pattern) ? colours.Ground : colours.Pattern);
        canvas.Fill(figure, ink);
    }

    private void Disc(Vector2 centre, float radius)
    {
        var ground = crest.Layout == CrestLayout.Disc && pattern == null ? colours.Bar : colours.Ground;
        Inside(Mask(Shape.Circle(centre, radius + 2.6f)), colours.On(ground));
        Inside(Mask(Shape.Circle(centre, radius)), ground);
        canvas.Fill(Mask(Drawing(centre, new(radius * 1.42f))), colours.On(ground));
    }

    private void Ring()
    {
        var centre = new Vector2(50, 50);
        const float inner = 29.5f;
        var ink = colours.On(colours.Bar);
        var disc = Mask(Shape.Circle(centre, inner));
        Inside(body.Without(disc), colours.Bar);
        Inside(Mask(Shape.Circle(centre, inner).Rim(2)), ink);
        var name = crest.Name.ToUpperInvariant();
        canvas.Fill(Mask(Letters.Round(name, centre, 32.5f, 8, 4.1f)), ink);
        canvas.Fill(Mask(Letters.Round(crest.Founded.ToString(), centre, 40, 7, 1, below: true)), ink);
        if (pattern != null && !FieldPattern.IsParted(crest.Field)) canvas.Fill(disc, colours.Ground);
        canvas.Fill(Mask(Drawing(centre, new(41))), colours.On(colours.Ground));
    }

    private void Chief()
    {
        var height = crest.Shape.Top + 14.5f;
        Inside(Mask(Shape.Box(0, 0, 100, height)), colours.Bar);
        Inside(Mask(Shape.Box(0, height, 100, 2.4f)), colours.Rim);
        canvas.Fill(Mask(Letters.Fit(crest.Short, new(50, crest.Shape.Top + 6), new(42, 11))), colours.On(colours.Bar));
        var centre = new Vector2(50, 59);
        if (FieldPattern.IsBusy(crest.Field)) Disc(centre, 20.5f);
        else Figure(centre, new(48, 43));
    }

    private void Water()
    {
        var sea = Ink.Contrast(colours.Ground, colours.Pattern) > 1.5f && pattern == null ? colours.Pattern : Ink.On([colours.Ground, colours.Pattern], 2);
        for (var i = 0; i < 3; i++) Inside(Mask(Wave(70 + i * 10, i == 2 ? 20 : 5.5f)), sea);
        Figure(new(50, crest.Shape.Middle - 11), new(52, 44));
    }

    private static Shape Wave(float top, float thick)
    {
        var line = Enumerable.Range(0, 51).Select(i => new Vector2(i * 2, top + 2.2f * MathF.Sin(i * 2 * .33f))).ToArray();
        return Shape.Polygon([.. line, .. line.Reverse().Select(p => p with { Y = p.Y + thick })]);
    }

    /// <summary>Light from above, and a shadow under the rim.</summary>
    private void Light()
    {
        canvas.Fill(body, static (_, y) => y < 50 ? new(1, 1, 1, .17f * (1 - y / 50)) : new(0, 0, .04f, .26f * (y - 50) / 50));
        Inside(Mask(crest.Shape.Outline.Rim(13)), Ink.Dark, .16f);
    }

    private void Rim()
    {
        Inside(Mask(crest.Shape.Outline.Rim(10)), colours.Line);
        Inside(Mask(crest.Shape.Outline.Rim(6)), colours.Rim);
    }

    private void Ribbon()
    {
        const float top = 62, height = 15, sag = 7;
        static Vector2 Hang(Vector2 p) => p with { Y = p.Y + sag * (1 - (p.X - 50) * (p.X - 50) / 2500) };
        var band = Shape.Polygon([.. Points(2, 98, top), .. Points(98, 2, top + height)]).Bent(Hang);
        var ground = colours.Rim;
        canvas.Fill(Mask(band.Rim(2.4f)), Ink.Dark);
        canvas.Fill(Mask(band), ground);
        foreach (var x in (ReadOnlySpan<float>)[12, 86]) canvas.Fill(Mask(Shape.Box(x, top, 2, height).Bent(Hang)), Vector3.Lerp(ground, Ink.Dark, .45f));
        var year = Letters.Fit(crest.Founded.ToString(), new(50, top + height / 2), new(56, 10.5f)).Bent(Hang);
        canvas.Fill(Mask(year), Ink.On([ground], 4, colours.Ground, colours.Pattern, Ink.Dark));
    }

    private static IEnumerable<Vector2> Points(float from, float to, float y) =>
        Enumerable.Range(0, 17).Select(i => new Vector2(from + (to - from) * i / 16, y));

    private void Above()
    {
        if (crest.Crowned) OnTop(SvgDrawing.Load("Figures", "crown").Outline.Fit(new(50, 9), new(34, 17)));
        else if (crest.Stars > 0) OnTop(Shape.Join(Enumerable.Range(0, crest.Stars).Select(i => Star((i - (crest.Stars - 1) / 2f) * 15))));

        static Shape Star(float x) => Shape.Star(new(50 + x, 8 + x * x * .012f), 7, 3.1f);
    }

    private void OnTop(Shape shape)
    {
        canvas.Fill(canvas.Mask(shape.Rim(2.4f)), Ink.Dark, .9f);
        canvas.Fill(shape, Gold);
    }

    private Shape Drawing(Vector2 centre, Vector2 room) => SvgDrawing.Load("Figures", crest.Figure).Outline.Fit(centre, room);

    private void Inside(Mask mask, Vector3 colour, float alpha = 1) => canvas.Fill(mask.And(body), colour, alpha);

    private Mask Mask(Shape shape) => canvas.Mask(shape.Moved(place));
}
