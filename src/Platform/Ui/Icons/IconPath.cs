/*
 * Turns the path text of an icon into lists of points that ShapeRaster can fill or stroke. Parse
 * runs one reader over the text: Read picks the command, Run takes its numbers, and LineTo adds
 * the points. The position in the text and the pen are shared by all steps, so numbers must be
 * read in exactly the order in which they are written.
 */
using System.Globalization;

namespace Platform;

/// <summary>Reads the path language of vector drawings into lines; curves become short ones.</summary>
internal sealed class IconPath
{
    private const int CurveSteps = 12;

    private readonly string text;
    private readonly List<List<Vector2>> lines = [];
    private int at;
    /// <summary>
    /// The second control point of the last curve, or the pen after any other command; S mirrors
    /// it.
    /// </summary>
    private Vector2 pen, lastControl;

    private IconPath(string text) => this.text = text;

    /// <summary>A line that ends where it began is closed.</summary>
    public static List<List<Vector2>> Parse(string text)
    {
        var path = new IconPath(text);
        path.Read();
        return path.lines;
    }

    public static List<Vector2> Circle(Vector2 center, float radius)
    {
        var points = new List<Vector2>();
        for (var i = 0; i <= 48; i++)
        {
            // The remainder makes point 48 exactly equal to point 0, so ShapeRaster.Stroke sees a
            // closed line and joins its ends.
            var (sin, cos) = MathF.SinCos(i % 48 * MathF.Tau / 48);
            points.Add(center + new Vector2(cos, sin) * radius);
        }
        return points;
    }

    private void Read()
    {
        var command = ' ';
        while (SkipSpace())
        {
            if (char.IsLetter(text[at])) command = text[at++];
            // Small letters count from the pen as it was before the command, so all three points
            // of a "c" share one origin.
            Run(char.ToUpperInvariant(command), char.IsLower(command) ? pen : Vector2.Zero);
            // more points after a move are lines
            if (command is 'M' or 'm') command = command == 'M' ? 'L' : 'l';
        }
    }

    private void Run(char command, Vector2 from)
    {
        var control = pen;
        switch (command)
        {
            case 'M': lines.Add([pen = from + Point()]); break;
            case 'L': LineTo(from + Point()); break;
            case 'H': LineTo(new Vector2(from.X + Number(), pen.Y)); break;
            case 'V': LineTo(new Vector2(pen.X, from.Y + Number())); break;
            case 'C': Curve(from + Point(), control = from + Point(), from + Point()); break;
            // The first control is the last one mirrored at the pen: pen (10,10) and control (8,6)
            // give (12,14). Without a curve before, it is the pen itself.
            case 'S': Curve(pen * 2 - lastControl, control = from + Point(), from + Point()); break;
            case 'A': Arc(new Vector2(Number(), Number()), Number(), Number() != 0, Number() != 0, from + Point()); break;
            case 'Z': LineTo(lines[^1][0]); break;
            default: throw new FormatException($"\"{text}\" has an unknown part at {at}.");
        }
        lastControl = command is 'C' or 'S' ? control : pen;
    }

    private void LineTo(Vector2 p)
    {
        // Equal neighbours are dropped, since a stroke can't get a direction from a line without
        // length. A move must have begun a line before.
        if (p != pen) lines[^1].Add(pen = p);
    }

    private void Curve(Vector2 first, Vector2 second, Vector2 end)
    {
        var start = pen;
        for (var i = 1; i <= CurveSteps; i++)
        {
            var t = i / (float)CurveSteps;
            var u = 1 - t;
            LineTo(start * (u * u * u) + first * (3 * u * u * t) + second * (3 * u * t * t) + end * (t * t * t));
        }
    }

    /// <summary>A part of an ellipse, given by its ends; turned ellipses don't occur.</summary>
    private void Arc(Vector2 radius, float turned, bool large, bool clockwise, Vector2 end)
    {
        if (turned != 0) throw new FormatException("Turned ellipses are not supported.");
        // on a circle of radius 1
        var (a, b) = (pen / radius, end / radius);
        var half = (b - a) / 2;
        // Distance from the middle of the chord to the centre. It is 0 when the ends lie too far
        // apart for the radius; the lower bound avoids dividing by zero.
        var distance = MathF.Sqrt(MathF.Max(0, 1 / MathF.Max(half.LengthSquared(), 1e-6f) - 1));
        var side = new Vector2(-half.Y, half.X) * distance;
        var center = (a + b) / 2 + (large == clockwise ? -side : side);
        var from = MathF.Atan2(a.Y - center.Y, a.X - center.X);
        var sweep = MathF.Atan2(b.Y - center.Y, b.X - center.X) - from;
        // Y points down, so growing angles run clockwise. From (0,0) to (2,0) with radius 1, the
        // sweep of -π becomes π and passes through (1,-1).
        if (clockwise && sweep < 0) sweep += MathF.Tau;
        if (!clockwise && sweep > 0) sweep -= MathF.Tau;
        var steps = Math.Max(2, (int)(MathF.Abs(sweep) * 8));
        for (var i = 1; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(from + sweep * i / steps);
            LineTo(i == steps ? end : (center + new Vector2(cos, sin)) * radius);
        }
    }

    private Vector2 Point() => new(Number(), Number());

    private float Number()
    {
        SkipSpace();
        var start = at;
        var point = false;
        for (; at < text.Length; at++)
        {
            // A second point or a later minus begins the next number: "1.5.5-2" gives 1.5, .5 and
            // -2.
            if (text[at] == '.' && !point) point = true;
            else if (!char.IsDigit(text[at]) && (text[at] != '-' || at != start)) break;
        }
        return float.Parse(text.AsSpan(start, at - start), CultureInfo.InvariantCulture);
    }

    private bool SkipSpace()
    {
        while (at < text.Length && text[at] is ' ' or ',') at++;
        return at < text.Length;
    }
}
