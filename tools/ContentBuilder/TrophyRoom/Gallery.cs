using System.Numerics;
using ContentBuilder.Stadium;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.TrophyRoom;

/// <summary>A panelled wall of arched bays above one long counter. Trophies stand at z 0 on the counter; the eye is at height 0.</summary>
internal static class Gallery
{
    /// <summary>The parts of its mesh.</summary>
    private const int Plain = 0, Wooden = 1;

    /// <summary>To each side of the middle one; enough for the widest screens.</summary>
    private const int Bays = 8;

    private const int Segments = 24;
    private const float Pitch = 3.06f, Radius = 1.33f, Front = .05f, Depth = 1.8f, Counter = -2.2f, Spring = 2.3f, Cornice = 3.95f;
    private const float Ceiling = 9, Floor = -9, CounterFront = -1.5f, End = (Bays + .5f) * Pitch;

    private static readonly Vector3 Velvet = Rgb(0x172A58), Night = Rgb(0x0A1223), Brass = Rgb(0xD9A845), Stone = Rgb(0x2A3552), Lamp = Rgb(0xFFF0CC);

    public static Shapes Build()
    {
        var shapes = new Shapes(2);
        for (var bay = -Bays; bay <= Bays; bay++)
        {
            var middle = bay * Pitch;
            Niche(shapes, middle);
            Arch(shapes, middle);
            Pillar(shapes, middle + Pitch / 2);
            Cupboard(shapes, middle);
        }
        shapes.Floor(new(-End, CounterFront), new(End, Depth), Counter, Stone * 1.5f);
        shapes.Box(new(-End, Counter - .1f, CounterFront - .02f), new(End, Counter - .001f, CounterFront), Stone);
        Moulding(shapes, Counter - .1f, CounterFront - .04f, .018f);
        Moulding(shapes, Cornice, Front - .3f, .03f);
        Wall(shapes, new(-End, Cornice), new(End, Ceiling), Front - .3f, Night * 1.7f, Night * .3f, Plain);
        return shapes;
    }

    /// <summary>Pleated cloth, curved like the inside of a shell and darker towards the dome.</summary>
    private static void Niche(Shapes shapes, float middle)
    {
        const int columns = 96, rows = 12;
        for (var row = 0; row <= rows; row++)
        {
            var (sin, cos) = MathF.SinCos(Math.Max(0, row - 1) * MathF.PI / 2 / (rows - 1));
            var height = row == 0 ? Counter : Spring + Radius * sin;
            for (var column = 0; column <= columns; column++)
            {
                var (deep, across) = MathF.SinCos(column * MathF.PI / columns);
                var pleat = 1 + .09f * MathF.Cos(column * MathF.PI / 2) * cos;
                var light = (row == 0 ? 1.15f : .72f - .3f * sin) * (.25f + .75f * deep * deep) * pleat;
                var place = new Vector3(middle + across * Radius * cos, height, Front + deep * (Depth - Front) * cos);
                var corner = shapes.Add(place, -Vector3.UnitZ, Vector2.Zero, Velvet * light);
                if (row == 0 || column == 0) continue;
                shapes.Triangle(corner, corner - 1, corner - columns - 2);
                shapes.Triangle(corner, corner - columns - 2, corner - columns - 1);
            }
        }
        shapes.Rod(new(middle, Spring + Radius - .16f, Front), new(middle, Spring + Radius, Front), .13f, Brass, 12);
        shapes.Rod(new(middle, Spring + Radius - .19f, Front), new(middle, Spring + Radius - .16f, Front), .1f, Lamp, 12);
    }

    /// <summary>The wood between the arch and the cornice, with the arch's brass edge.</summary>
    private static void Arch(Shapes shapes, float middle)
    {
        for (var i = 0; i < Segments; i++)
        {
            Vector3 a = On(i), b = On(i + 1);
            int[] corners = [Corner(a), Corner(b), Corner(b with { Y = Cornice }), Corner(a with { Y = Cornice })];
            shapes.Triangle(corners[0], corners[1], corners[2], Wooden);
            shapes.Triangle(corners[0], corners[2], corners[3], Wooden);
            shapes.Rod(a, b, .03f, Brass);
        }
        foreach (var foot in (Vector3[])[On(0), On(Segments)]) shapes.Rod(foot with { Y = Counter }, foot, .03f, Brass);

        Vector3 On(int i) => new(middle + Radius * MathF.Cos(i * MathF.PI / Segments), Spring + Radius * MathF.Sin(i * MathF.PI / Segments), Front);

        int Corner(Vector3 at) =>
            shapes.Add(at, -Vector3.UnitZ, new((at.X - middle) / Pitch + .5f, (at.Y - Spring) / (Cornice - Spring) * .3f), new(Shade(at.Y)));
    }

    private static void Pillar(Shapes shapes, float x)
    {
        const float half = Pitch / 2 - Radius;
        Wall(shapes, new(x - half, Counter), new(x + half, Spring), Front, Vector3.One, new(Shade(Spring)), Wooden, grain: .14f);
        Wall(shapes, new(x - half, Spring), new(x + half, Cornice), Front, new(Shade(Spring)), new(Shade(Cornice)), Wooden, grain: .14f);
        foreach (var flute in (float[])[-.07f, 0, .07f])
            shapes.Rod(new(x + flute, Counter + .45f, Front), new(x + flute, Spring - .25f, Front), .014f, Rgb(0x1E100A), 4);
        shapes.Box(new(x - half - .03f, Spring - .1f, Front - .08f), new(x + half + .03f, Spring, Front), Brass * .85f);
        shapes.Box(new(x - half - .03f, Counter, Front - .08f), new(x + half + .03f, Counter + .24f, Front), Stone);
        shapes.Box(new(x - half - .03f, Counter + .24f, Front - .08f), new(x + half + .03f, Counter + .28f, Front), Brass * .85f);
    }

    private static void Cupboard(Shapes shapes, float middle)
    {
        const float dark = -5.2f;
        Wall(shapes, new(middle - Pitch / 2, dark), new(middle + Pitch / 2, Counter), CounterFront, new(.12f), new(.7f), Wooden);
        Wall(shapes, new(middle - Pitch / 2, Floor), new(middle + Pitch / 2, dark), CounterFront, Vector3.Zero, new(.12f), Wooden);
    }

    private static void Moulding(Shapes shapes, float height, float z, float radius) => shapes.Rod(new(-End, height, z), new(End, height, z), radius, Brass);

    private static void Wall(Shapes shapes, Vector2 from, Vector2 to, float z, Vector3 low, Vector3 high, int part, float grain = 1) =>
        shapes.Quad(new(to.X, from.Y, z), new(from, z), new(from.X, to.Y, z), new(to, z), Vector2.Zero, new(grain, 1), low, high, part);

    /// <summary>The cornice shades the wall below it.</summary>
    private static float Shade(float height) => .85f - .45f * (height - Spring) / (Cornice - Spring);
}
