using System.Numerics;

namespace ContentBuilder.Pictures.Trophies;

/// <summary>Outlines of bowls: radius and height, from the stem to the rim, both about 1 at most.</summary>
internal static class Bowls
{
    private static readonly Vector2[][] All =
    [
        [new(.10f, 0), new(.34f, .08f), new(.66f, .32f), new(.78f, .62f), new(.76f, .86f), new(.90f, 1)],
        [new(.12f, 0), new(.46f, .10f), new(.74f, .36f), new(.72f, .64f), new(.55f, .82f), new(.68f, 1)],
        [new(.12f, 0), new(.40f, .14f), new(.70f, .46f), new(.85f, .78f), new(.93f, 1)],
        [new(.10f, 0), new(.46f, .06f), new(.58f, .26f), new(.56f, .56f), new(.66f, .82f), new(.92f, 1)],
        [new(.12f, 0), new(.30f, .08f), new(.44f, .34f), new(.54f, .66f), new(.70f, 1)],
        [new(.14f, 0), new(.56f, .16f), new(.80f, .50f), new(.66f, .80f), new(.60f, .90f), new(.74f, 1)],
        [new(.12f, 0), new(.62f, .10f), new(.66f, .34f), new(.62f, .70f), new(.72f, .92f), new(.82f, 1)],
    ];

    public static Vector2[] Pick(int variety) => All[variety % All.Length];

    /// <summary>Outside up, over the rim and down into the bowl. The inside never shows through a waist of the outside.</summary>
    public static Vector2[] Hollow(Vector2[] outline, float radius, float bottom, float height)
    {
        const float wall = .05f;
        var widths = Widths(outline);
        var outside = outline.Select(p => new Vector2(p.X * radius, bottom + p.Y * height)).ToArray();
        var rim = outside[^1];
        float upper = widths(outline[^1].Y - .1f) * radius - wall, lower = widths(outline[^1].Y - .3f) * radius - wall;
        Vector2[] inside =
            [new(upper, rim.Y - height * .1f), new(MathF.Min(upper, lower) * .8f, rim.Y - height * .3f), new(0, rim.Y - height * .42f)];
        return [.. outside, rim + new Vector2(-.03f, .015f), .. inside];
    }

    /// <summary>Radius of a bowl at a height share, on the smooth way through its points.</summary>
    public static Func<float, float> Widths(Vector2[] outline)
    {
        const int steps = 100;
        var way = Enumerable.Range(0, steps + 1).Select(i => Body.Curve(outline, i / (float)steps)).ToArray();
        return share =>
        {
            var i = Math.Max(1, Array.FindIndex(way, p => p.Y >= share));
            return float.Lerp(way[i - 1].X, way[i].X, Math.Clamp((share - way[i - 1].Y) / MathF.Max(1e-5f, way[i].Y - way[i - 1].Y), 0, 1));
        };
    }
}
