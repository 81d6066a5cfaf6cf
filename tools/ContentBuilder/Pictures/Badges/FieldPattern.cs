using ContentBuilder.Pictures.Drawing;
using ContentBuilder.World.Kits;

namespace ContentBuilder.Pictures.Badges;

/// <summary>The second colour of a badge's ground, after the club's shirt.</summary>
internal static class FieldPattern
{
    public static Shape? Of(ShirtDesign design, float middle) => design switch
    {
        ShirtDesign.Stripes => Bars(7, static (at, width) => Shape.Box(at, 0, width, 100)),
        ShirtDesign.Pinstripes => Bars(13, static (at, width) => Shape.Box(at + width * .3f, 0, width * .4f, 100)),
        ShirtDesign.Hoops => Bars(7, static (at, width) => Shape.Box(0, at, 100, width)),
        ShirtDesign.Halves => Shape.Box(50, 0, 50, 100),
        ShirtDesign.Quarters => Shape.Join([Shape.Box(50, 0, 50, middle), Shape.Box(0, middle, 50, 100 - middle)]),
        ShirtDesign.Sash => Shape.Polygon(new(0, 8), new(0, -22), new(100, 72), new(100, 102)),
        ShirtDesign.Band => Shape.Box(0, middle - 15, 100, 30),
        ShirtDesign.Centre => Shape.Box(33, 0, 34, 100),
        ShirtDesign.Chevron or ShirtDesign.Vneck => Shape.Polygon(new(0, 72), new(50, 34), new(100, 72), new(100, 100), new(0, 100)),
        ShirtDesign.Checks => Shape.Join(Enumerable.Range(0, 49).Where(static i => i % 2 == 1)
            .Select(static i => Shape.Box(i % 7 * 100 / 7f, i / 7 * 100 / 7f, 100 / 7f, 100 / 7f))),
        _ => null,
    };

    /// <summary>Too restless for a figure without a ground of its own.</summary>
    public static bool IsBusy(ShirtDesign design) => design is ShirtDesign.Stripes or ShirtDesign.Hoops or ShirtDesign.Checks or ShirtDesign.Pinstripes;

    /// <summary>Two large fields on which a figure may change its colour.</summary>
    public static bool IsParted(ShirtDesign design) => design is ShirtDesign.Halves or ShirtDesign.Quarters;

    private static Shape Bars(int count, Func<float, float, Shape> bar)
    {
        const float from = 8, room = 84;
        return Shape.Join(Enumerable.Range(0, count / 2).Select(i => bar(from + (2 * i + 1) * room / count, room / count)));
    }
}
