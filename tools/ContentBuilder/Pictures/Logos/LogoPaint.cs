/*
 * Paints a logo in layers, each over the last: laurels if the form has them, the ground with its
 * metal rim, the figure, and the flag at the foot if there is one. One instance serves one logo
 * and holds the canvas that all steps paint on. Positions are in hundredths of the picture's side,
 * at 1.92 pixels each.
 */
using System.Numerics;
using ContentBuilder.Geometry;
using ContentBuilder.Pictures.Drawing;

namespace ContentBuilder.Pictures.Logos;

/// <summary>Paints the logo of a competition on a grid of 100.</summary>
internal sealed class LogoPaint
{
    private const int Size = 192;

    private static readonly Vector2 Middle = new(50, 46);

    private readonly Logo logo;
    private readonly Canvas canvas = new(Size, Size, Size / 100f);

    private LogoPaint(Logo logo) => this.logo = logo;

    public static Canvas Paint(Logo logo)
    {
        var paint = new LogoPaint(logo);
        var outline = Outline(logo.Form);
        // Must come before the ground, which covers the middle of the branches.
        if (logo.Form == LogoForm.Laurel) paint.Laurels();
        paint.Ground(outline);
        paint.Figure();
        if (logo.Flag != null) paint.Foot();
        return paint.canvas;
    }

    private static Shape Outline(LogoForm form) => form switch
    {
        LogoForm.Hexagon => Shape.Polygon(new(50, 3), new(90, 24), new(90, 68), new(50, 89), new(10, 68), new(10, 24)),
        LogoForm.Shield => Shape.Path("M50 3L88 12V46C88 70 70 83 50 91C30 83 12 70 12 46V12Z"),
        LogoForm.Star => Shape.Star(new(50, 50), 48, 39.5f, 8),
        LogoForm.Laurel => Shape.Circle(new(50, 44), 34),
        _ => Shape.Circle(new(50, 46), 43),
    };

    /// <summary>
    /// Goes with Outline: a form moved there must be moved here too, or rim light, rays and figure
    /// sit off its middle. The shield's lies above half its height, as it narrows downwards.
    /// </summary>
    private Vector2 Centre => logo.Form switch { LogoForm.Star => new(50, 50), LogoForm.Laurel => new(50, 44), LogoForm.Shield => new(50, 42), _ => Middle };

    /// <summary>A polished rim round a ground that is folded down the middle.</summary>
    private void Ground(Shape outline)
    {
        var body = canvas.Mask(outline);
        // A rim lies half on either side of the outline, so 1 unit of this stays visible outside
        // the metal.
        canvas.Fill(canvas.Mask(outline.Rim(2)), Ink.Dark, .9f);
        canvas.Fill(body, logo.Metal.Round(Centre));
        var ground = body.Without(canvas.Mask(outline.Rim(9)));
        var dark = Vector3.Lerp(logo.Ground, Ink.Dark, .55f);
        // Leaves 3.5 units of metal. The ground begins 4.5 units in, so 1 unit of dark remains
        // between them as a seam.
        canvas.Fill(body.Without(canvas.Mask(outline.Rim(7))), dark);
        canvas.Fill(ground, (x, y) =>
        {
            // At y = 80 this gives .68 on the left and .5 on the right; the jump at x = 50 is the
            // fold.
            var light = 1.18f - .0075f * y + (x < 50 ? .1f : -.08f);
            return Colours.Opaque(Vector3.Lerp(dark, Vector3.Min(logo.Ground * 1.25f, Vector3.One), Math.Clamp(light, 0, 1)));
        });
        if (logo.Form is LogoForm.Star or LogoForm.Round) Rays(ground);
    }

    private void Rays(Mask ground)
    {
        for (var i = 0; i < 12; i++)
        {
            var (a, b) = (Way(i * MathF.PI / 6), Way((i + .5f) * MathF.PI / 6));
            // The tips lie 70 out, beyond every outline, and the ground's mask cuts the rays to
            // shape.
            canvas.Fill(canvas.Mask(Shape.Polygon(Centre, Centre + a * 70, Centre + b * 70)).And(ground), Vector3.One, .07f);
        }
    }

    private static Vector2 Way(float angle) => new(MathF.Sin(angle), -MathF.Cos(angle));

    private void Figure()
    {
        var room = logo.Form switch { LogoForm.Hexagon => 42, LogoForm.Shield => 42, LogoForm.Star => 50, LogoForm.Laurel => 44, _ => 46 };
        var folder = logo.Figure.Contains('/') ? "" : "Figures";
        // With a flag the figure moves up 5 units to keep clear of the foot.
        var figure = SvgDrawing.Load(folder, logo.Figure).Outline.Fit(Centre - new Vector2(0, logo.Flag == null ? 0 : 5), new(room));
        // The shadow shifts in units of the grid but grows in pixels.
        canvas.Fill(canvas.Mask(figure.Moved(Matrix3x2.CreateTranslation(0, 1.6f))).Grown(1), Ink.Dark, .45f);
        var metal = logo.Form is LogoForm.Star or LogoForm.Laurel ? Metal.Gold : null;
        // On a star, a figure from y = 25 to 75 goes from about .82 down to .37.
        Vector3 Shade(float y) => metal == null ? Vector3.Lerp(Vector3.One, new(.84f, .88f, .95f), y / 90) : metal.Shade(1.05f - y / 110);
        canvas.Fill(canvas.Mask(figure), (x, y) => Colours.Opaque(Shade(y)));
    }

    /// <summary>Gold branches that embrace the ground from below.</summary>
    private void Laurels()
    {
        var branches = SvgDrawing.Load("Figures", "laurels").Outline.Fit(new(50, 52), new(98, 94));
        canvas.Fill(canvas.Mask(branches.Rim(2)), Ink.Dark, .9f);
        canvas.Fill(canvas.Mask(branches), Metal.Gold.Round(new(50, 52)));
    }

    /// <summary>The country's flag and, for lower levels, their letter.</summary>
    private void Foot()
    {
        const float high = 22, wide = high * 1.5f, top = 75;
        var plate = logo.Letter.Length > 0 ? 19 : 0;
        // Centres flag and letter together: left is 33.5 without a letter and 24 with one.
        var left = 50 - (wide + plate) / 2;
        canvas.Fill(Shape.Box(left - 2.6f, top - 2.6f, wide + plate + 5.2f, high + 5.2f), Ink.Dark, .9f);
        // Leaves .8 of the dark box as a line around the white one.
        canvas.Fill(Shape.Box(left - 1.8f, top - 1.8f, wide + plate + 3.6f, high + 3.6f), Ink.White);
        var flag = SvgDrawing.Load("Flags", logo.Flag!);
        // Scaled by width alone, so only a flag of 3 to 2 fills the height exactly.
        flag.Paint(canvas, new(left, top), wide / flag.Size.X);
        if (plate == 0) return;
        canvas.Fill(Shape.Box(left + wide + 1.8f, top, plate - 1.8f, high), Ink.Dark);
        canvas.Fill(Letters.Fit(logo.Letter, new(left + wide + 1 + plate / 2f, top + high / 2), new(14, 14)), logo.Metal.Shade(.75f));
    }
}
