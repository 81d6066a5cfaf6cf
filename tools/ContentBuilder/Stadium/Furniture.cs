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
                    var (left, right) = (x + .45f * from, x + .45f * to);
                    shapes.Quad(new(left, 1.15f, z), new(right, 1.15f, z), new(right, 1.53f, z), new(left, 1.53f, z),
                        new(from, 0), new(to, 1), Vector3.One, Vector3.One, 1);
                }
            }
        }
        return shapes;
    }
}
