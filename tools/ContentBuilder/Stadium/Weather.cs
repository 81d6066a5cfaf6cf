using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>Drops that the shader lets fall round the eye.</summary>
internal static class Weather
{
    private const int Drops = 2600;

    public static Shapes Build()
    {
        var shapes = new Shapes();
        for (var i = 0; i < Drops; i++) shapes.Lamp(new(Noise.Hash(i, 1), Noise.Hash(i, 2), Noise.Hash(i, 3)), 1, Vector3.One);
        return shapes;
    }
}
