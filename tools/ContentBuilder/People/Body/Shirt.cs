using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.People.ShirtCut;
using static ContentBuilder.People.Skeleton;

namespace ContentBuilder.People;

/// <summary>
/// The shirt's meshes. The texture unfolds it over the shoulders:
/// front upright below, back upside down above, short sleeves outwards, their top seam on one line.
/// </summary>
public sealed class Shirt(ClothField cloth, HeadField head)
{
    private const float TexelsPerMetre = CoatPlace.TexelsPerMetre;
    private const float MostAcross = .264f;

    // what a far shirt keeps of the near one
    private static readonly int[] FarColumns = [-5, -2, 0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 21];
    private static readonly int[] FarRows = [0, 3, 6, 9, 11, 13, 15];

    private readonly PatternSheet sheet = ShirtCut.Sew(cloth, head);

    public Surface Near()
    {
        var weights = Weights(sheet, 4);
        var garment = new Garment(sheet, weights) { Uv = Uv, Normal = Normal, Settle = Settle }.Make();
        // shoulders are seen against the sky, where corners would show
        garment.Surface.Refine(IsOnShoulder, p =>
        {
            var q = Fields.Project(cloth.Shirt, p, .003f);
            return (Settle(q), Normal(q));
        });
        garment.Hem((a, b) => IsHem(a, b) || IsCuff(a, b), v => FoldIn(garment.Surface, v));
        AddCollar(garment.Surface, weights, columnsAtOnce: 1);
        return garment.Surface;

        Vector3 Normal(Vector3 p) => Fields.Normal(q => cloth.Shirt(q) + ClothField.Folds(q) * .8f, p, .006f);
        Vector3 Settle(Vector3 p) => p - Normal(p) * (ClothField.Folds(p) * .8f - .003f);
    }

    private static bool IsOnShoulder(Vector3 p) => (p with { X = MathF.Abs(p.X) } - Shoulder - new Vector3(0, .02f, 0)).Length() < .10f;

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
            w[(int)Bone.Spine] += w[(int)Bone.Neck] * (1 - BoneWeights.CollarOnNeck);
            w[(int)Bone.Neck] *= BoneWeights.CollarOnNeck;
        }
        return weights;
    }

    private Vector2 Uv(PatternSheet.Cell cell, PatternSheet.Corner corner) =>
        cell.Column is < 0 or >= Wide ? SleeveUv(corner) : BodyUv(corner);

    private Vector2 BodyUv(PatternSheet.Corner c)
    {
        var step = c.Column < Wide / 2 ? -1 : 1;
        var x = Across(c, step, c.Column);
        // the shoulders' caps must not run into the panels of the long sleeves
        var fit = MathF.Min(1, MostAcross / Across(c, step, step < 0 ? 0 : Wide));
        float y = 0;
        for (var k = 0; k < c.Row; k++) y += Gap(c.Column, k, c.Column, k + 1, c.Side);
        return new Vector2(512 + step * x * fit * TexelsPerMetre, 512 + (c.Side == 0 ? 1 : -1) * (470 - y * TexelsPerMetre * .985f)) / 1024;
    }

    /// <summary>Length of a row from the middle to a column.</summary>
    private float Across(PatternSheet.Corner c, int step, int to)
    {
        float length = 0;
        for (var k = Wide / 2; k != to; k += step) length += Gap(k, c.Row, k + step, c.Row, c.Side);
        return length;
    }

    private Vector2 SleeveUv(PatternSheet.Corner c)
    {
        var (edge, step) = c.Column >= Wide ? (Wide, 1) : (0, -1);
        float x = 0, y = 0;
        for (var k = edge; k != c.Column; k += step) x += Gap(k, High, k + step, High, 0);
        for (var k = High; k > c.Row; k--) y += Gap(c.Column, k, c.Column, k - 1, c.Side);
        return new Vector2(512 + step * (CoatPlace.SleeveStart + 3 + x * TexelsPerMetre), 181 + (c.Side == 0 ? 1 : -1) * y * TexelsPerMetre * .95f) / 1024;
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
        var rows = columnsAtOnce == 1 ? 2 : 1;
        foreach (var side in (int[])[0, 1])
        {
            for (var c = ShoulderCells; c < Wide - ShoulderCells; c += columnsAtOnce)
            {
                var (a, b) = side == 0 ? (c, c + columnsAtOnce) : (c + columnsAtOnce, c);
                for (var row = 0; row < rows; row++) surface.Quad(Add(a, row), Add(b, row), Add(b, row + 1), Add(a, row + 1));
            }
            int Add(int column, int row)
            {
                var vertex = sheet.Vertex(column, High, side);
                var p = sheet.Points[vertex];
                var normal = new Vector3(p.X, .02f, p.Z + .026f);
                return surface.Add(Collar.Band(head, p, row), Vector3.Normalize(normal), new Vector2(8, 1000 + 8 * row) / 1024, weights[vertex]);
            }
        }
    }
}
