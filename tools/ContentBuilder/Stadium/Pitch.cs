using System.Numerics;
using System.Xml.Linq;

namespace ContentBuilder.Stadium;

/// <summary>The ground inside the stands, and how its grass may be mown.</summary>
internal static class Pitch
{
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
        ("pitch_snow", [new("_Stripes", "5.5 0 0 0")]),
    ];

    public static Shapes Build()
    {
        const float halfLength = 66, halfWidth = 51;
        var shapes = new Shapes();
        shapes.Quad(new(-halfLength, 0, -halfWidth), new(-halfLength, 0, halfWidth), new(halfLength, 0, halfWidth), new(halfLength, 0, -halfWidth), Vector3.One);
        return shapes;
    }
}
