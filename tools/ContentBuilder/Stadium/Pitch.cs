using System.Numerics;
using System.Xml.Linq;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>The ground inside the stands, and how its grass may be mown.</summary>
internal static class Pitch
{
    private const string SnowTexture = "Assets/Models/stadium/Textures/snow.png";

    /// <summary>File names with the values of their materials.</summary>
    public static IEnumerable<(string Name, XAttribute[] Values)> Patterns =>
    [
        ("pitch01", [new("_Stripes", "5.5 0 0 0")]),
        ("pitch02", [new("_Stripes", "0 6 0 0")]),
        ("pitch03", [new("_Stripes", "5.5 5.5 0 0")]),
        ("pitch04", [new("_Stripes", "11 0 0 0")]),
        ("pitch05", [new("_Stripes", "11 9 0 0")]),
        ("pitch06", [new("_Stripes", "2.75 0 0 0")]),
        ("pitch07", [new("_Stripes", "0 0 0 0"), new("_Rings", "5.5")]),
        ("pitch_snow", [new("_Stripes", "5.5 0 0 0"), new("_Dirt", SnowTexture), new("keywords", "DIRT"),
            new("_Dirt_ST", "5 5 0 0"), new("_LineColor", "0.62 0.02 0.01 1"), new("_Wet", "0")]),
    ];

    /// <summary>Part 0 has lines, part 1 is the grass around it.</summary>
    public static Shapes Build()
    {
        Vector2 near = new(-Apron.GrassEnd, Apron.GrassNear), far = new(Apron.GrassEnd, Apron.GrassFar), lined = new(58, 39);
        var shapes = new Shapes(2);
        Lay(-lined, lined, 0);
        Lay(near, new(far.X, -lined.Y), 1);
        Lay(new(near.X, lined.Y), far, 1);
        Lay(new(near.X, -lined.Y), new(-lined.X, lined.Y), 1);
        Lay(new(lined.X, -lined.Y), new(far.X, lined.Y), 1);
        return shapes;

        void Lay(Vector2 from, Vector2 to, int part) => shapes.Floor(from, to, 0, Vector3.One, part);
    }

    /// <summary>Ten by ten metres just above the grass, to mark a part of the pitch.</summary>
    public static Shapes Shade()
    {
        var shapes = new Shapes();
        shapes.Floor(new(-5), new(5), .03f, Vector3.One);
        return shapes;
    }

    /// <summary>Swept snow: a thin cover through which the mown stripes still show, with thinner patches.</summary>
    public static Picture Snow() => Picture.Paint(512, 512, static (x, y) =>
    {
        float clouds = 0, share = .5f;
        for (var (octave, period) = (0, 12); octave < 6; octave++, period *= 2, share *= .6f)
            clouds += share * GrassPaint.Repeated(x * period / 512f, y * period / 512f, period, octave * 389);
        var shade = .42f + .08f * clouds + .05f * Noise.Hash(x, y) + .05f * GrassPaint.Repeated(x / 8f, y / 8f, 64, 51);
        var thickness = Ramp.Step(.3f, .62f, clouds + .1f * GrassPaint.Repeated(x / 4f, y / 4f, 128, 77));
        return new Vector4(shade * .95f, shade * .99f, shade * 1.06f, .7f + .22f * thickness);
    });
}
