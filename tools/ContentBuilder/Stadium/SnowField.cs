using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>Snow beside the pitch: swept together along its edges, and lying on boards and benches.</summary>
internal static class SnowField
{
    private const float Step = 1.2f, Length = 58.2f, Width = 38.1f;

    // across the heap: metres from its middle and share of its height
    private static readonly (float Away, float Height)[] Profile = [(-.75f, 0), (-.42f, .62f), (-.05f, 1), (.35f, .72f), (.7f, 0)];

    public static Shapes Build()
    {
        var shapes = new Shapes();
        Vector3[] corners = [new(-Length, 0, -Width), new(-Length, 0, Width), new(Length, 0, Width), new(Length, 0, -Width), new(-Length, 0, -Width)];
        for (var side = 0; side < 4; side++) Heap(shapes, corners[side], corners[side + 1], side * 997);
        foreach (var board in Boards.Tops) Cap(shapes, board.From, board.To);
        foreach (var bench in new[] { -13, 13 }) shapes.Box(new(bench - 6.05f, 2.1f, -41.4f), new(bench + 6.05f, 2.46f, -40.15f), new(.86f, .90f, .96f));
        return shapes;
    }

    private static void Heap(Shapes shapes, Vector3 from, Vector3 to, int seed)
    {
        var way = to - from;
        var pieces = (int)(way.Length() / Step);
        var outwards = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitY));
        for (var i = 0; i < pieces; i++)
        {
            for (var k = 0; k + 1 < Profile.Length; k++)
            {
                var (a, b, c, d) = (At(i, k), At(i + 1, k), At(i + 1, k + 1), At(i, k + 1));
                // its outer side lies away from the light
                var (light, next) = (new Vector3(.96f, .98f, 1) * (1 - .05f * k), new Vector3(.96f, .98f, 1) * (.95f - .05f * k));
                shapes.Quad(a, b, c, d, Vector2.Zero, Vector2.One, light, next);
            }
        }

        Vector3 At(int i, int k)
        {
            var whole = i == 0 || i == pieces ? .35f : .16f + .34f * Noise.Hash(i, seed);
            var shift = i == 0 || i == pieces ? 0 : .3f * Noise.Hash(i, seed + 7) - .15f;
            return from + way * (i / (float)pieces) + outwards * (Profile[k].Away + shift) + Vector3.UnitY * (Profile[k].Height * whole + .01f);
        }
    }

    private static void Cap(Shapes shapes, Vector3 from, Vector3 to)
    {
        var back = Vector3.Cross(Vector3.Normalize(to - from), Vector3.UnitY) * .26f;
        var up = new Vector3(0, .09f, 0);
        shapes.Quad(from, to, to + up, from + up, new Vector3(.93f, .96f, 1));
        shapes.Quad(from + up, to + up, to + up + back, from + up + back, new Vector3(1));
    }
}
