using System.Numerics;
using ContentBuilder.Geometry;

namespace ContentBuilder.People;

/// <summary>For every texel of the face texture its place on the neutral head and the light that the fine relief gives it.</summary>
public sealed class FaceRelief
{
    public const int Size = 512;

    private static readonly Vector3 Sky = Vector3.Normalize(new(.15f, .80f, .45f));

    private readonly Vector3[] places = new Vector3[Size * Size];
    private readonly float[] light = new float[Size * Size];
    private readonly bool[] isSet = new bool[Size * Size];

    public FaceRelief(HeadField head, Surface face)
    {
        Field = head;
        var map = new SurfaceMap(face, Size, Size);
        Parallel.For(0, (int)(Size * FaceUv.Bottom), y =>
        {
            for (var x = 0; x < Size; x++)
            {
                if (!map.TryGet(x, y, out var world, out _)) continue;
                var p = Fields.Project(Field.Whole, HeadField.ToLocal(world), .6f, 3);
                var i = y * Size + x;
                (places[i], light[i], isSet[i]) = (p, Light(p), true);
            }
        });
    }

    public HeadField Field { get; }

    public bool TryGet(int x, int y, out Vector3 place, out float lit)
    {
        var i = y * Size + x;
        (place, lit) = (places[i], light[i]);
        return isSet[i];
    }

    private float Light(Vector3 p)
    {
        var fine = Fields.Normal(Field.Whole, p, .7f);
        var soft = Fields.Normal(Field.Whole, p, 5);
        float hollow = 0, weight = 1;
        foreach (var reach in (float[])[2, 4, 7, 12, 18])
        {
            hollow += weight * (reach - Field.Whole(p + fine * reach)) / reach;
            weight *= .72f;
        }
        return Math.Clamp(1.03f - hollow * Ramp.Lerp(.12f, .20f, Ramp.Step(-125, -100, p.Y)), .72f, 1.06f) * (1 + Vector3.Dot(fine - soft, Sky) * .25f);
    }
}
