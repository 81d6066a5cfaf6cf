using System.Numerics;
using static ContentBuilder.Stadium.Roof;

namespace ContentBuilder.Stadium;

/// <summary>What stands on and beside the pitch.</summary>
internal static class Furniture
{
    private const float HalfLength = 55, HalfWidth = 36, PostRadius = .06f;

    /// <summary>Posts and stays of one goal: the line lies at the origin, the net behind it towards +z.</summary>
    public static Shapes Goal()
    {
        const float half = 3.66f + PostRadius, top = 2.44f + PostRadius, depth = 2.3f;
        var shapes = new Shapes();
        foreach (var x in new[] { -half, half })
        {
            shapes.Rod(new(x, 0, PostRadius), new(x, top + PostRadius, PostRadius), PostRadius, Vector3.One, 10);
            // only the frame is white: nothing else may be taken for a post
            var stay = new Vector3(x * 1.04f, top + .35f, depth + .75f);
            shapes.Rod(stay with { Y = 0 }, stay, .035f, Grey(.2f), 6);
            shapes.Rod(stay, new(x, top, depth), .014f, Grey(.75f), 3);
            shapes.Rod(new(x, .03f, 0), new(x, .03f, depth), .025f, Grey(.5f), 6);
        }
        shapes.Rod(new(-half - PostRadius, top, PostRadius), new(half + PostRadius, top, PostRadius), PostRadius, Vector3.One, 10);
        shapes.Rod(new(-half, .03f, depth), new(half, .03f, depth), .025f, Grey(.5f), 6);
        return shapes;
    }

    public static Shapes CornerFlags()
    {
        var shapes = new Shapes(2);
        foreach (var x in new[] { -HalfLength, HalfLength })
        {
            foreach (var z in new[] { -HalfWidth, HalfWidth })
            {
                shapes.Rod(new(x, 0, z), new(x, 1.55f, z), .022f, new(.95f, .95f, .6f), 6);
                const int pieces = 4;
                for (var i = 0; i < pieces; i++)
                {
                    float from = i / (float)pieces, to = (i + 1f) / pieces;
                    shapes.Quad(new(x + .45f * from, 1.15f, z), new(x + .45f * to, 1.15f, z), new(x + .45f * to, 1.53f, z), new(x + .45f * from, 1.53f, z), new(from, 0), new(to, 1), Vector3.One, Vector3.One, 1);
                }
            }
        }
        return shapes;
    }

    /// <summary>Two covered benches.</summary>
    public static Shapes Benches()
    {
        var shapes = new Shapes();
        foreach (var side in new[] { -1, 1 }) Bench(shapes, side * 13);
        return shapes;
    }

    /// <summary>The way to the dressing rooms, below the near stand.</summary>
    public static Shapes Tunnel()
    {
        var shapes = new Shapes();
        const float half = Outline.TunnelHalfWidth, front = -Outline.HalfWidth;
        for (var row = 0; row < Stands.RowsOverTunnel; row++)
        {
            float near = front - Stands.Front - row * Stands.RowDepth, far = near - Stands.RowDepth, top = Stands.FrontHeight + row * Stands.LowerRise;
            foreach (var x in new[] { -half, half }) shapes.Quad(new(x, 0, near), new(x, 0, far), new(x, top, far), new(x, top, near), Grey(.30f));
        }
        var end = front - Stands.TunnelDepth;
        shapes.Quad(new(-half, 0, end), new(half, 0, end), new(half, Stands.TunnelHeight, end), new(-half, Stands.TunnelHeight, end), Grey(.16f));
        // a lit doorway
        shapes.Quad(new(-2, 0, end + .02f), new(2, 0, end + .02f), new(2, 2.7f, end + .02f), new(-2, 2.7f, end + .02f), new(.95f, .88f, .66f));
        shapes.Quad(new(-2.2f, .02f, end), new(2.2f, .02f, end), new(2.2f, .02f, front), new(-2.2f, .02f, front), new(.55f, .07f, .10f));
        return shapes;
    }

    private static void Bench(Shapes shapes, float middle)
    {
        const float half = 6, front = -40.2f, back = -41.7f;
        shapes.Box(new(middle - half, 0, back), new(middle + half, .12f, front + .3f), Grey(.28f));
        // a bent shell of dark glass
        (float Z, float Y)[] shell = [(back, .1f), (back, 1.5f), (back + .35f, 2.1f), (front, 2.35f)];
        for (var i = 0; i + 1 < shell.Length; i++)
        {
            var (low, high) = (shell[i], shell[i + 1]);
            shapes.Quad(new(middle - half, low.Y, low.Z), new(middle + half, low.Y, low.Z), new(middle + half, high.Y, high.Z), new(middle - half, high.Y, high.Z), Grey(.16f + .07f * i));
        }
        foreach (var x in new[] { middle - half, middle + half })
        {
            shapes.Quad(new(x, .1f, back), new(x, .1f, front - .3f), new(x, 2.3f, front), new(x, 1.9f, back + .2f), Grey(.24f));
            shapes.Rod(new(x, 0, front), new(x, 2.35f, front), .04f, Grey(.9f), 6);
        }
        for (var seat = 0; seat < 14; seat++)
        {
            var x = middle - half + .5f + seat * .82f;
            shapes.Box(new(x, .45f, back + .25f), new(x + .6f, .55f, back + .75f), new(.66f, .10f, .14f));
            shapes.Box(new(x, .55f, back + .2f), new(x + .6f, 1.2f, back + .3f), new(.72f, .12f, .16f));
        }
    }
}
