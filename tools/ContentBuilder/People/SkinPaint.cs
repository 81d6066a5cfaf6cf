using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.People;

/// <summary>Legs, arms and hands in one skin colour, muscles shaded.</summary>
public sealed class SkinPaint
{
    private const int Size = 512;

    private static readonly Vector3 Sky = Vector3.Normalize(new(.25f, .85f, .30f));

    private readonly float[] light = new float[Size * Size];

    public SkinPaint(Figure figure)
    {
        Array.Fill(light, 1);
        var map = new SurfaceMap(figure.Skin, Size, Size);
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                if (!IsHand(x, y) && map.TryGet(x, y, out var p, out _)) light[y * Size + x] = Light(figure.Cloth.Body, p);
            }
        });
    }

    private static float Light(BodyField body, Vector3 p)
    {
        Field limb = p.Y < .80f && MathF.Abs(p.X) < .25f ? body.Leg : body.Arm;
        p = Fields.Project(limb, p, .0012f);
        return 1 + Vector3.Dot(Fields.Normal(limb, p, .002f) - Fields.Normal(limb, p, .02f), Sky) * .6f;
    }

    public Picture Paint(Vector3 skin) => Picture.Paint(Size, Size, (x, y) =>
    {
        var lit = light[y * Size + x];
        return Opaque(skin * lit * Mix(new(1, .86f, .80f), Vector3.One, lit));
    });

    private static bool IsHand(int x, int y) => x < Size / 2 && y > Size / 2 + 14;
}
