using System.Numerics;
using static ContentBuilder.Stadium.Roof;

namespace ContentBuilder.Stadium;

/// <summary>The way to the dressing rooms: a court cut into the near stand, a portal, and a lit corridor in which the teams wait.</summary>
internal static class Tunnel
{
    /// <summary>The parts of its mesh after the plain one and that of the stewards.</summary>
    private const int Printed = 2, Shining = 3;

    private const float Half = Outline.TunnelHalfWidth, Front = -Outline.HalfWidth, Portal = Front - Stands.TunnelDepth;
    private const float DoorHalf = 2.2f, DoorHigh = 2.9f, CorridorEnd = -58, CarpetEnd = -39;

    private static readonly Vector3 Navy = new(.08f, .11f, .21f), Steel = Grey(.72f), Lime = new(.78f, .96f, .26f), Carpet = new(.50f, .07f, .10f);

    public static Shapes Build()
    {
        var shapes = new Shapes(4);
        foreach (var side in (int[])[-1, 1])
        {
            CourtWall(shapes, side * Half);
            Facade(shapes, side);
            Crowd.Worker(shapes, new(Spectator.FirstSteward + (side + 1) / 2), new(side * (Half - .5f), 0, Portal + 1));
        }
        Lintel(shapes);
        Corridor(shapes);
        shapes.Floor(new(-Half, Portal), new(Half, Front), .003f, Grey(.2f));
        shapes.Floor(new(.4f - DoorHalf, CorridorEnd), new(DoorHalf - .4f, CarpetEnd), .005f, new(.80f, .68f, .36f));
        shapes.Floor(new(.5f - DoorHalf, CorridorEnd), new(DoorHalf - .5f, CarpetEnd - .1f), .007f, Carpet);
        return shapes;
    }

    /// <summary>It rises with the rows beside it, and carries a rail.</summary>
    private static void CourtWall(Shapes shapes, float x)
    {
        Vector3 low = new(x, Stands.FrontHeight + .3f, Front), high = new(x, Stands.TunnelHeight + .5f, Portal), up = new(0, .55f, 0);
        var inwards = new Vector3(-MathF.Sign(x) * .03f, 0, 0);
        shapes.Quad(low with { Y = 0 }, high with { Y = 0 }, high, low, Vector2.Zero, Vector2.One, Navy, Navy * 1.9f);
        shapes.Rod(low, high, .07f, Steel, 6);
        shapes.Rod(low + up, high + up, .03f, Steel, 5);
        for (var post = 0; post <= 6; post++)
        {
            var foot = Vector3.Lerp(low, high, post / 6f);
            shapes.Rod(foot, foot + up, .022f, Steel, 4);
            shapes.Rod(foot with { Y = 0 }, foot, .025f, Navy * .5f, 4);
        }
        shapes.Rod(low with { Y = .25f } + inwards, high with { Y = .25f } + inwards, .03f, Lime, 4, Shining);
    }

    /// <summary>The sponsors' wall beside the door, and the door's post of light.</summary>
    private static void Facade(Shapes shapes, int side)
    {
        // seen from the pitch, +x is on the left
        float left = side > 0 ? Half : -DoorHalf, right = side > 0 ? DoorHalf : -Half;
        Print(shapes, new(left, 0), new(right, DoorHigh), TunnelPaint.Sponsors);
        shapes.Box(new(side * DoorHalf - .14f, 0, Portal), new(side * DoorHalf + .14f, DoorHigh + .14f, Portal + .4f), Navy);
        shapes.Box(new(side * DoorHalf - .04f, 0, Portal + .4f), new(side * DoorHalf + .04f, DoorHigh, Portal + .42f), Lime, Shining);
    }

    private static void Lintel(Shapes shapes)
    {
        Print(shapes, new(Half, DoorHigh), new(-Half, Stands.TunnelHeight + .5f), TunnelPaint.Title);
        shapes.Box(new(-DoorHalf, DoorHigh - .14f, Portal), new(DoorHalf, DoorHigh + .14f, Portal + .4f), Navy);
        shapes.Box(new(-DoorHalf - .04f, DoorHigh - .04f, Portal + .4f), new(DoorHalf + .04f, DoorHigh + .04f, Portal + .42f), Lime, Shining);
        var top = Stands.TunnelHeight + .5f;
        shapes.Rod(new(-Half, top, Portal), new(Half, top, Portal), .07f, Steel, 6);
    }

    private static void Print(Shapes shapes, Vector2 from, Vector2 to, (Vector2 From, Vector2 To) picture) => shapes.Quad(
        new(from, Portal), new(to.X, from.Y, Portal), new(to, Portal), new(from.X, to.Y, Portal), picture.From, picture.To, Vector3.One, Vector3.One, Printed);

    /// <summary>Hoops of light, one behind the other, show how deep it is.</summary>
    private static void Corridor(Shapes shapes)
    {
        Vector2[] outline = [new(-DoorHalf, 0), new(-DoorHalf, DoorHigh), new(DoorHalf, DoorHigh), new(DoorHalf, 0)];
        foreach (var (a, b) in outline.Zip(outline.Skip(1)))
        {
            Vector3 near = new(.16f, .22f, .42f), far = new(.05f, .07f, .16f);
            shapes.Quad(new(a, Portal), new(b, Portal), new(b, CorridorEnd), new(a, CorridorEnd), Vector2.Zero, Vector2.One, near, far, Shining);
            for (var z = Portal - 1.2f; z > CorridorEnd; z -= 1.5f) shapes.Rod(new(a, z), new(b, z), .05f, new(.82f, .90f, 1), 4, Shining);
        }
        shapes.Quad(new(outline[0], CorridorEnd), new(outline[1], CorridorEnd), new(outline[2], CorridorEnd), new(outline[3], CorridorEnd), Navy, Shining);
        shapes.Floor(new(-DoorHalf, CorridorEnd), new(DoorHalf, Portal), .003f, Grey(.2f));
    }
}
