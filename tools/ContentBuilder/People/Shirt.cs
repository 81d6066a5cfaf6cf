using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Ramp;
using static ContentBuilder.People.Skeleton;

namespace ContentBuilder.People;

/// <summary>
/// The shirt: a body of 16 x 15 cells with sleeves of 5 x 6. The texture unfolds it over the shoulders:
/// front upright below, back upside down above, short sleeves outwards, their top seam on one line.
/// </summary>
public sealed class Shirt(ClothField cloth, HeadField head)
{
    private const int Wide = 16;
    private const int High = 15;
    private const int SleeveLong = 5;
    private const int SleeveHigh = 6;
    private const int ShoulderCells = 4;
    private const float HemHeight = .925f;
    private const float CuffAt = .235f;
    private const float TexelsPerMetre = 630;

    // what a far shirt keeps of the near one
    private static readonly int[] FarColumns = [-5, -2, 0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 21];
    private static readonly int[] FarRows = [0, 3, 6, 9, 11, 13, 15];

    private readonly PatternSheet sheet = Sew(cloth, head);

    public Surface Near()
    {
        var weights = Weights(sheet, 4);
        var garment = new Garment(sheet, weights)
        {
            Uv = Uv,
            Normal = p => Fields.Normal(q => cloth.Shirt(q) + ClothField.Folds(q) * .8f, p, .006f),
            Settle = p => p - Fields.Normal(q => cloth.Shirt(q) + ClothField.Folds(q) * .8f, p, .006f) * (ClothField.Folds(p) * .8f - .003f),
        }.Make();
        garment.Hem((a, b) => IsHem(a, b) || IsCuff(a, b), v => FoldIn(garment.Surface, v));
        AddCollar(garment.Surface, weights, columnsAtOnce: 1);
        return garment.Surface;
    }

    /// <summary>Every second column or so: relaxing a coarse sheet by itself would make the sleeves collapse.</summary>
    public Surface Far()
    {
        var surface = new Surface();
        var weights = Weights(sheet, 5);
        var made = new Dictionary<(int, int, int), int>();
        for (var side = 0; side < 2; side++)
        {
            for (var c = 0; c + 1 < FarColumns.Length; c++)
            {
                for (var r = 0; r + 1 < FarRows.Length; r++)
                {
                    var isSleeve = FarColumns[c] < 0 || FarColumns[c] >= Wide;
                    if (isSleeve && FarRows[r] < High - SleeveHigh) continue;
                    int a = Make(c, r, isSleeve), b = Make(c + 1, r, isSleeve), d = Make(c, r + 1, isSleeve), e = Make(c + 1, r + 1, isSleeve);
                    if (side == 0) surface.Quad(a, b, e, d);
                    else surface.Quad(b, a, d, e);
                }
            }
            int Make(int column, int row, bool isSleeve)
            {
                var corner = new PatternSheet.Corner(FarColumns[column], FarRows[row], side);
                var uv = isSleeve ? SleeveUv(corner) : BodyUv(corner);
                var key = (sheet.Vertex(corner.Column, corner.Row, side), (int)(uv.X * 8192), (int)(uv.Y * 8192));
                if (made.TryGetValue(key, out var found)) return found;
                var p = sheet.Points[key.Item1];
                return made[key] = surface.Add(p, Fields.Normal(cloth.Shirt, p, .006f), uv, weights[key.Item1]);
            }
        }
        AddCollar(surface, weights, columnsAtOnce: 2);
        return surface;
    }

    private static PatternSheet Sew(ClothField cloth, HeadField head)
    {
        var collar = new Dictionary<PatternSheet.Corner, Vector3>();
        for (var i = ShoulderCells; i <= Wide - ShoulderCells; i++)
        {
            foreach (var side in (int[])[0, 1]) collar[new(i, High, side)] = NeckLine(head, i, side);
        }
        var cells = new HashSet<(int, int)>();
        for (var i = -SleeveLong; i < Wide + SleeveLong; i++)
        {
            for (var j = i is >= 0 and < Wide ? 0 : High - SleeveHigh; j < High; j++) cells.Add((i, j));
        }
        return new PatternSheet
        {
            Cells = cells,
            IsOpen = (a, b) => IsHem(a, b) || IsCuff(a, b) || IsNeck(a, b),
            Start = Start,
            Surface = cloth.Shirt,
            Pin = (c, p) => collar.TryGetValue(c, out var fixedAt) ? fixedAt : Pin(c, p),
            Passes = 160,
        }.Sew();
    }

    private static bool IsHem((int, int Row) a, (int, int Row) b) => a.Row == 0 && b.Row == 0;

    private static bool IsCuff((int Column, int) a, (int Column, int) b) => a.Column == b.Column && a.Column is -SleeveLong or Wide + SleeveLong;

    private static bool IsNeck((int Column, int Row) a, (int Column, int Row) b) =>
        a.Row == High && b.Row == High && a.Column != b.Column
        && Math.Min(a.Column, b.Column) >= ShoulderCells && Math.Max(a.Column, b.Column) <= Wide - ShoulderCells;

    private static bool IsHem(PatternSheet.Corner a, PatternSheet.Corner b) => IsHem((a.Column, a.Row), (b.Column, b.Row));

    private static bool IsCuff(PatternSheet.Corner a, PatternSheet.Corner b) => IsCuff((a.Column, a.Row), (b.Column, b.Row));

    private static Vector3 Start(PatternSheet.Corner c)
    {
        float facing = c.Side == 0 ? 1 : -1;
        if (c.Column is < 0 or > Wide) return StartOfSleeve(c, facing);
        var (sin, cos) = MathF.SinCos((c.Column * 2f / Wide - 1) * MathF.PI / 2);
        var below = c.Row / (float)(High - SleeveHigh);
        if (below <= 1) return new(.17f * sin, Lerp(HemHeight, 1.40f, below), facing * .12f * cos);
        var above = (c.Row - (High - SleeveHigh)) / (float)SleeveHigh;
        var off = MathF.Abs(c.Column * 2f / Wide - 1);
        return new(.18f * sin, Lerp(1.40f, 1.585f - .03f * off, above), facing * .12f * MathF.Max(cos, .35f) * MathF.Sqrt(1 - above * above));
    }

    private static Vector3 StartOfSleeve(PatternSheet.Corner c, float facing)
    {
        var out_ = (c.Column > Wide ? c.Column - Wide : -c.Column) / (float)SleeveLong;
        var (sin, cos) = MathF.SinCos((c.Row - (High - SleeveHigh)) / (float)SleeveHigh * MathF.PI);
        var p = Shoulder + Along * (.02f + .22f * out_) - Above * (.07f * cos) + new Vector3(0, 0, facing * .07f * sin);
        return c.Column > Wide ? p : p * new Vector3(-1, 1, 1);
    }

    private static Vector3 Pin(PatternSheet.Corner c, Vector3 p)
    {
        if (c.Row == 0) return p with { Y = HemHeight + (p.Z > 0 ? 0 : -.008f) };
        if (c.Column is not (-SleeveLong or Wide + SleeveLong)) return p;
        var q = p with { X = MathF.Abs(p.X) };
        q -= Along * (Vector3.Dot(q - Shoulder, Along) - CuffAt);
        return q with { X = q.X * MathF.Sign(p.X) };
    }

    /// <summary>The collar's lower edge: half an oval in front, half a wider one behind, each clear of the neck all round.</summary>
    private static Vector3 NeckLine(HeadField head, int column, int side)
    {
        var angle = ((column - ShoulderCells) * 2f / (Wide - 2 * ShoulderCells) - 1) * MathF.PI / 2;
        var facing = side == 0 ? 1 : -1;
        var (wide, deep) = (Reach(head, 1, 0), Reach(head, 0, facing));
        float clear = 1;
        for (var a = .2f; a < 1.5f; a += .2f)
        {
            var (x, z) = (MathF.Sin(a), facing * MathF.Cos(a));
            clear = MathF.Max(clear, Reach(head, x, z) * MathF.Sqrt(x * x / (wide * wide) + z * z / (deep * deep)));
        }
        var (sin, cos) = MathF.SinCos(angle);
        // both halves meet at the sides
        var across = wide * Lerp(clear, 1, MathF.Abs(sin));
        return NeckAxis(NeckHeight(facing * cos)) + new Vector3(sin * across, 0, facing * cos * deep * clear);
    }

    /// <summary>How far the neck reaches in a direction where the collar lies, and a little room.</summary>
    private static float Reach(HeadField head, float x, float z)
    {
        float reach = 0;
        foreach (var above in (float[])[0, .008f, .017f])
        {
            var axis = NeckAxis(NeckHeight(z) + above);
            reach = MathF.Max(reach, (Fields.Cast(head.World, axis, new(x, 0, z), .2f, 1e-5f) - axis).Length());
        }
        return reach + .005f;
    }

    private static Vector3 NeckAxis(float height) => new(0, height, -.026f);

    /// <summary>Height of the collar's lower edge in front (1) or behind (-1).</summary>
    public static float NeckHeight(float facing) => 1.604f - .015f * facing;

    private static float[][] Weights(PatternSheet sheet, int passes)
    {
        var weights = sheet.Corners.Select((c, k) => c.Column switch
        {
            > Wide => BoneWeights.Of((Bone.LeftArm, 1)),
            < 0 => BoneWeights.Of((Bone.RightArm, 1)),
            Wide when c.Row > High - SleeveHigh => BoneWeights.Of((Bone.LeftArm, 1), (Bone.Spine, 1)),
            0 when c.Row > High - SleeveHigh => BoneWeights.Of((Bone.RightArm, 1), (Bone.Spine, 1)),
            _ => BoneWeights.OfTorso(sheet.Points[k]),
        }).ToArray();
        BoneWeights.Spread(weights, sheet.Neighbours, passes);
        foreach (var w in weights)
        {
            // the collar follows the head only a little
            w[(int)Bone.Spine] += w[(int)Bone.Neck] * .7f;
            w[(int)Bone.Neck] *= .3f;
        }
        return weights;
    }

    private Vector2 Uv(PatternSheet.Cell cell, PatternSheet.Corner corner) =>
        cell.Column is < 0 or >= Wide ? SleeveUv(corner) : BodyUv(corner);

    private Vector2 BodyUv(PatternSheet.Corner c)
    {
        float x = 0, y = 0;
        var step = Math.Sign(c.Column - Wide / 2);
        for (var k = Wide / 2; k != c.Column; k += step) x += Gap(k, c.Row, k + step, c.Row, c.Side) * step;
        for (var k = 0; k < c.Row; k++) y += Gap(c.Column, k, c.Column, k + 1, c.Side);
        return new Vector2(512 + x * TexelsPerMetre, 512 + (c.Side == 0 ? 1 : -1) * (470 - y * TexelsPerMetre * .985f)) / 1024;
    }

    private Vector2 SleeveUv(PatternSheet.Corner c)
    {
        var (edge, step) = c.Column >= Wide ? (Wide, 1) : (0, -1);
        float x = 0, y = 0;
        for (var k = edge; k != c.Column; k += step) x += Gap(k, High, k + step, High, 0);
        for (var k = High; k > c.Row; k--) y += Gap(c.Column, k, c.Column, k - 1, c.Side);
        return new Vector2(512 + step * (169 + x * TexelsPerMetre), 181 + (c.Side == 0 ? 1 : -1) * y * TexelsPerMetre * .95f) / 1024;
    }

    private float Gap(int column, int row, int toColumn, int toRow, int side) =>
        (sheet.At(column, row, side) - sheet.At(toColumn, toRow, side)).Length();

    private static Vector3 FoldIn(Surface s, int v)
    {
        var p = s.Points[v];
        var up = p.Y < 1 ? Vector3.UnitY : -Along * new Vector3(MathF.Sign(p.X), 1, 1);
        return p - s.Normals[v] * .010f + up * .02f;
    }

    /// <summary>A ribbed band that stands up round the neck, painted from its own strip of the texture.</summary>
    private void AddCollar(Surface surface, float[][] weights, int columnsAtOnce)
    {
        foreach (var side in (int[])[0, 1])
        {
            for (var c = ShoulderCells; c < Wide - ShoulderCells; c += columnsAtOnce)
            {
                var (a, b) = side == 0 ? (c, c + columnsAtOnce) : (c + columnsAtOnce, c);
                surface.Quad(Add(a, 0), Add(b, 0), Add(b, 1), Add(a, 1));
            }
            int Add(int column, int height)
            {
                var vertex = sheet.Vertex(column, High, side);
                var p = sheet.Points[vertex];
                var outwards = new Vector3(p.X, 0, p.Z + .026f);
                return surface.Add(p + Vector3.Normalize(outwards) * .002f + (new Vector3(0, .017f, 0) - outwards * .05f) * height,
                    Vector3.Normalize(outwards + new Vector3(0, .02f, 0)), new Vector2(8, 1000 + 16 * height) / 1024, weights[vertex]);
            }
        }
    }
}
