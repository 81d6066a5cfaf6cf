using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;

namespace ContentBuilder.People;

/// <summary>Legs, arms and hands in one skin colour, muscles shaded. Small, as the players of a match have up to fifteen of them.</summary>
public sealed class SkinPaint
{
    private const int Size = 256;

    private static readonly Vector3 Sky = Vector3.Normalize(new(.25f, .85f, .30f));

    private readonly float[] light = new float[Size * Size];
    private readonly float[] redness = new float[Size * Size];

    public SkinPaint(Figure figure)
    {
        Array.Fill(light, 1);
        var map = new SurfaceMap(figure.Skin, Size, Size);
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                if (!map.TryGet(x, y, out var p, out _)) continue;
                redness[y * Size + x] = Redness(p);
                if (!IsHand(x, y)) light[y * Size + x] = Light(figure.Cloth.Body, p);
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
        var warm = Mix(skin, skin * new Vector3(1, .84f, .80f), redness[y * Size + x]);
        return Opaque(warm * lit * Mix(new(1, .86f, .80f), Vector3.One, lit) * (.985f + .03f * Noise.Hash(x, y)));
    });

    /// <summary>Blood shows at knees, elbows and fingertips, and a little everywhere.</summary>
    private static float Redness(Vector3 p)
    {
        p.X = MathF.Abs(p.X);
        var knee = Ramp.Bell((p.Y - Skeleton.Knee.Y) / .05f) * Ramp.Step(.01f, .05f, p.Z);
        var elbow = Ramp.Bell((p - Skeleton.Elbow).Length() / .055f) * Ramp.Step(.01f, -.03f, p.Z);
        var fingers = Ramp.Step(.09f, .16f, Vector3.Dot(p - Skeleton.Wrist, Skeleton.Along));
        return .55f * MathF.Max(knee, MathF.Max(elbow, fingers)) + .18f * Noise.Cloud(p.Y * 26, (p.X + p.Z) * 26, 3);
    }

    // hands are too finely folded for their own relief
    private static bool IsHand(int x, int y) => x < Size / 2 && y > Size / 2 + 7;
}
