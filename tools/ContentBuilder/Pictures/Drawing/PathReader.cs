/*
 * Turns path text into lists of points. Read takes the commands one by one, and Run reads their
 * numbers and draws through To, Bow, Curve or Arc, all of which move the shared pen. The position
 * in the text is shared too, so numbers must be read in the order in which they are written.
 * Control keeps the last bend for the commands that continue a curve smoothly.
 */
using System.Globalization;
using System.Numerics;

namespace ContentBuilder.Pictures.Drawing;

/// <summary>Reads the path language of vector drawings; curves become short lines.</summary>
internal sealed class PathReader
{
    private const int CurveSteps = 10;

    private readonly string text;
    private readonly List<List<Vector2>> lines = [];
    private int at;
    private Vector2 pen, start, control;

    private PathReader(string text) => this.text = text;

    public static IReadOnlyList<Vector2[]> Read(string text)
    {
        var reader = new PathReader(text);
        var command = ' ';
        while (reader.SkipSpace())
        {
            if (char.IsLetter(text[reader.at])) command = text[reader.at++];
            // The pen is copied before the command runs, so all points of a relative curve count
            // from where it began. Numbers without a new letter repeat the last command.
            reader.Run(char.ToUpperInvariant(command), char.IsLower(command) ? reader.pen : Vector2.Zero);
            // more points after a move are lines
            if (command is 'M' or 'm') command = command == 'M' ? 'L' : 'l';
        }
        // Drops lines of a single point, such as the one that Z begins.
        return [.. reader.lines.Where(static l => l.Count > 1).Select(static l => l.ToArray())];
    }

    private void Run(char command, Vector2 from)
    {
        var bend = pen;
        switch (command)
        {
            case 'M': Begin(from + Point()); break;
            case 'L': To(from + Point()); break;
            case 'H': To(new(from.X + Number(), pen.Y)); break;
            case 'V': To(new(pen.X, from.Y + Number())); break;
            case 'C': Curve(from + Point(), bend = from + Point(), from + Point()); break;
            // Mirrors the last bend at the pen: pen (10,0) and bend (8,3) give (12,-3). After a
            // straight line control equals the pen, so the curve starts without a bend.
            case 'S': Curve(pen * 2 - control, bend = from + Point(), from + Point()); break;
            case 'Q': Bow(bend = from + Point(), from + Point()); break;
            case 'T': Bow(bend = pen * 2 - control, from + Point()); break;
            case 'A': Arc(Point(), Number(), Flag(), Flag(), from + Point()); break;
            // Ends the line on its first point, by which Shape knows closed lines, and begins
            // another there for commands that follow without a move.
            case 'Z': To(start); Begin(start); break;
            default: throw new FormatException($"\"{text}\" has an unknown part at {at}.");
        }
        control = command is 'C' or 'S' or 'Q' or 'T' ? bend : pen;
    }

    private void Begin(Vector2 p) => lines.Add([start = pen = p]);

    private void To(Vector2 p)
    {
        // Leaves out points that repeat the pen. Needs a line from Begin.
        if (p != pen) lines[^1].Add(pen = p);
    }

    /// <summary>
    /// The same curve with two bends, each two thirds of the way to the one: 0, 3, 6 becomes 0, 2,
    /// 4, 6.
    /// </summary>
    private void Bow(Vector2 bend, Vector2 end) => Curve(pen + (bend - pen) * 2 / 3, end + (bend - end) * 2 / 3, end);

    private void Curve(Vector2 first, Vector2 second, Vector2 end)
    {
        var from = pen;
        for (var i = 1; i <= CurveSteps; i++)
        {
            var t = i / (float)CurveSteps;
            var u = 1 - t;
            To(from * (u * u * u) + first * (3 * u * u * t) + second * (3 * u * t * t) + end * (t * t * t));
        }
    }

    /// <summary>A part of an ellipse, given by its ends.</summary>
    private void Arc(Vector2 radius, float degrees, bool large, bool clockwise, Vector2 end)
    {
        if (radius.X == 0 || radius.Y == 0 || end == pen)
        {
            To(end);
            return;
        }
        // on a circle of radius 1, in the ellipse's own axes
        var turn = Matrix3x2.CreateRotation(degrees * MathF.PI / 180);
        Matrix3x2.Invert(turn, out var back);
        Vector2 a = Vector2.Transform(pen, back) / radius, b = Vector2.Transform(end, back) / radius;
        var half = (b - a) / 2;
        // Radii too small to span both ends grow until they just do.
        var grow = MathF.Max(1, half.Length());
        (a, b, half, radius) = (a / grow, b / grow, half / grow, radius * grow);
        // Leads from the middle between the ends to a centre at distance 1 from both: half a chord
        // of .6 gives .8. Max guards the root against rounding when half is 1 long.
        var side = new Vector2(-half.Y, half.X) * MathF.Sqrt(MathF.Max(0, 1 / half.LengthSquared() - 1));
        var centre = (a + b) / 2 + (large == clockwise ? -side : side);
        var from = MathF.Atan2(a.Y - centre.Y, a.X - centre.X);
        var sweep = MathF.Atan2(b.Y - centre.Y, b.X - centre.X) - from;
        // As y runs down, growing angles run clockwise.
        if (clockwise && sweep < 0) sweep += MathF.Tau;
        if (!clockwise && sweep > 0) sweep -= MathF.Tau;
        var steps = Math.Max(2, (int)(MathF.Abs(sweep) * 8));
        for (var i = 1; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(from + sweep * i / steps);
            // The last step takes the end itself, so rounding doesn't shift what follows.
            To(i == steps ? end : Vector2.Transform((centre + new Vector2(cos, sin)) * radius, turn));
        }
    }

    private Vector2 Point() => new(Number(), Number());

    /// <summary>Flags may stand side by side without a blank.</summary>
    private bool Flag()
    {
        SkipSpace();
        return text[at++] == '1';
    }

    private float Number()
    {
        SkipSpace();
        var from = at;
        var point = false;
        for (; at < text.Length; at++)
        {
            // A second point or a later sign ends the number, so "1.5.5-2" reads as 1.5, .5 and
            // -2.
            if (text[at] == '.' && !point) point = true;
            else if (!char.IsDigit(text[at]) && (text[at] is not ('-' or '+') || at != from)) break;
        }
        return float.Parse(text.AsSpan(from, at - from), CultureInfo.InvariantCulture);
    }

    private bool SkipSpace()
    {
        while (at < text.Length && (text[at] == ',' || char.IsWhiteSpace(text[at]))) at++;
        return at < text.Length;
    }
}
