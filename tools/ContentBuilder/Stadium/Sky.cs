using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.Stadium;

/// <summary>A dome round everything, and its clouds.</summary>
internal static class Sky
{
    private const int Around = 16, Rings = 6;
    private const float Radius = 420;

    public static Shapes Dome()
    {
        var shapes = new Shapes();
        for (var i = 0; i < Around; i++)
            for (var k = 0; k < Rings; k++) shapes.Quad(On(i, k), On(i, k + 1), On(i + 1, k + 1), On(i + 1, k), Vector3.One);
        return shapes;

        static Vector3 On(int i, int k)
        {
            float turn = i * MathF.Tau / Around, up = (k - 1) * MathF.PI / 2 / (Rings - 1);
            return new Vector3(MathF.Cos(turn) * MathF.Cos(up), MathF.Sin(up), MathF.Sin(turn) * MathF.Cos(up)) * Radius;
        }
    }

    public static Picture Clouds() => Picture.Paint(256, 256, static (x, y) =>
    {
        float sum = 0, share = .5f;
        for (var (octave, period) = (0, 4); octave < 6; octave++, period *= 2, share *= .5f)
            sum += share * GrassPaint.Repeated(x * period / 256f, y * period / 256f, period, octave * 733);
        return new Vector4(1, 1, 1, Ramp.Step(.46f, .72f, sum));
    });
}
