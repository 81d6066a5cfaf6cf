using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Fields;
using static ContentBuilder.People.Skeleton;

namespace ContentBuilder.People;

/// <summary>Bare arms from under the sleeves, and hands with five fingers.</summary>
public sealed class Arms(ClothField cloth, bool isFar)
{
    private static readonly float[] NearRings = [.17f, .215f, .255f, .285f, .315f, .355f, .41f, .47f, .53f, .56f];
    private static readonly float[] FarRings = [.18f, .295f, .38f, .555f];
    private static readonly float[] NearCuffs = [.51f, .535f, .56f];
    private static readonly float[] FarCuffs = [.50f, .555f];
    private static readonly float[] FingerLengths = [.070f, .078f, .072f, .056f];

    private readonly Surface surface = new();
    private readonly float size = cloth.Body.IsFemale ? .90f : 1;

    public Surface Make()
    {
        AddArm();
        if (isFar)
        {
            AddMitten();
        }
        else
        {
            AddPalm();
            for (var finger = 0; finger < 4; finger++) AddFinger(finger);
            AddThumb();
        }
        surface.Mirror(SwapSides);
        return surface;
    }

    private void AddArm()
    {
        var places = (cloth.HasLongSleeves, isFar) switch
        {
            (false, false) => NearRings,
            (false, true) => FarRings,
            (true, false) => NearCuffs,
            (true, true) => FarCuffs,
        };
        new Tube
        {
            Field = cloth.Body.Arm,
            // ends inside the hand, which a glove may cover
            Rings = [.. places.Select((t, i) => new Tube.Ring(OnArm(t), Above, Vector3.UnitZ, i == places.Length - 1 ? -.005f : 0))],
            Segments = isFar ? 5 : 10,
            Weights = BoneWeights.OfArm,
            Uv = (ring, turn) => new(.52f + .46f * turn, .02f + .46f * (places[ring] - .17f) / .39f),
        }.AddTo(surface);
    }

    private void AddPalm()
    {
        float[] along = [-.012f, .012f, .035f, .060f, .085f, .098f];
        AddTube(Palm, [.. along.Select(x => new Tube.Ring(Hand(x, -.002f, 0), Above, Vector3.UnitZ))], 10, (ring, turn) => new(ring / 12f, turn));
    }

    private void AddFinger(int finger)
    {
        var z = .0305f - finger * .0200f;
        var length = FingerLengths[finger];
        var thick = (finger == 3 ? .0087f : .0102f) * size;
        Vector3 root = Hand(.080f, -.001f, z * .92f), joint = Hand(.080f + length * .50f, -.012f, z), tip = Hand(.080f + length * .85f, -.034f, z);
        Vector3 lower = Vector3.Normalize(joint - root), upper = Vector3.Normalize(tip - joint);
        Vector3 back1 = Vector3.Cross(Vector3.UnitZ, lower), back2 = Vector3.Cross(Vector3.UnitZ, upper);
        AddTube(p => MathF.Min(Cone(p, root, joint, thick, thick * .95f), Cone(p, joint, tip, thick * .95f, thick * .80f)),
            [new(root, back1, Vector3.UnitZ), new(joint, Vector3.Normalize(back1 + back2), Vector3.UnitZ), new(tip + upper * thick * .45f, back2, Vector3.UnitZ)],
            5, (ring, turn) => new(.55f + .12f * ring, .25f * finger + .22f * turn));
    }

    private void AddThumb()
    {
        Vector3 root = Hand(.035f, -.008f, .034f), joint = Hand(.062f, -.014f, .050f), tip = Hand(.086f, -.020f, .054f);
        var along = Vector3.Normalize(tip - root);
        var side = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ));
        var front = -Vector3.Cross(side, along);
        AddTube(p => MathF.Min(Cone(p, root, joint, .0135f * size, .0118f * size), Cone(p, joint, tip, .0118f * size, .0095f * size)),
            [new(root, side, front), new(joint, side, front), new(tip + along * .005f, side, front)], 5, (ring, turn) => new(.86f + .05f * ring, turn));
    }

    /// <summary>As thick as a hand with bent fingers, or from the front it would be a blade.</summary>
    private void AddMitten()
    {
        float[] along = [0, .05f, .10f, .155f];
        AddTube(p => MathF.Min(Palm(p), Ellipsoid(InHand(p, .11f, -.010f), Vector3.Zero, new Vector3(.062f, .029f, .042f) * size)),
            [.. along.Select(x => new Tube.Ring(Hand(x, -.002f - x * .06f, 0), Above, Vector3.UnitZ))], 5, (ring, turn) => new(ring / 4f, turn));
    }

    private void AddTube(Field field, Tube.Ring[] rings, int segments, Func<int, float, Vector2> uvInHand) =>
        new Tube
        {
            Field = field,
            Rings = rings,
            Segments = segments,
            Weights = BoneWeights.OfArm,
            Uv = (ring, turn) => new Vector2(.02f, .54f) + uvInHand(ring, turn) * new Vector2(.46f, .44f),
            CloseEnd = true,
        }.AddTo(surface);

    private float Palm(Vector3 p)
    {
        var d = Cone(p, Wrist - Along * .02f, Hand(.02f, 0, 0), cloth.Body.IsFemale ? .0232f : .0265f, .024f * size);
        d = Union(d, Ellipsoid(InHand(p, .055f, -.002f), Vector3.Zero, new Vector3(.050f, .0170f, .0420f) * size), .015f);
        return Union(d, Cone(p, Hand(.020f, -.004f, .022f), Hand(.050f, -.012f, .046f), .016f * size, .0125f * size), .010f);
    }

    /// <summary>A point of the hand: along the fingers, towards its back, towards the thumb.</summary>
    private Vector3 Hand(float along, float back, float thumb) => Wrist + (Along * along + Above * back + Vector3.UnitZ * thumb) * size;

    private Vector3 InHand(Vector3 p, float along, float back)
    {
        p -= Hand(along, back, 0);
        return new(Vector3.Dot(p, Along), Vector3.Dot(p, Above), p.Z);
    }
}
