using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>
/// The shorts: two legs with one empty column between them, a crotch strip above. They fill the lower half of
/// their texture, the front's middle at its centre, the backs at its outer ends.
/// </summary>
public sealed class Shorts
{
    private const float HemHeight = .655f;
    private const float WaistHeight = 1.075f;

    /// <summary>Texels from the front's middle to the side seam.</summary>
    public const float SideSeam = 170;

    private readonly ClothField cloth;
    private readonly bool isFar;
    private readonly int leg, crotchRow, top, wide;
    private readonly PatternSheet sheet;

    private Shorts(ClothField cloth, bool isFar)
    {
        this.cloth = cloth;
        this.isFar = isFar;
        (leg, crotchRow, top) = isFar ? (3, 2, 4) : (7, 6, 11);
        wide = 2 * leg + 1;
        sheet = Sew();
    }

    public static Surface Make(ClothField cloth, bool isFar) => new Shorts(cloth, isFar).Make();

    private Surface Make()
    {
        var weights = sheet.Corners.Select((c, k) =>
            BoneWeights.Of((c.Row >= crotchRow ? Bone.Pelvis : sheet.Points[k].X > 0 ? Bone.LeftThigh : Bone.RightThigh, 1))).ToArray();
        BoneWeights.Spread(weights, sheet.Neighbours, isFar ? 1 : 5);
        var garment = new Garment(sheet, weights)
        {
            Uv = (_, corner) => Uv(corner),
            // a wide reach: cloth hangs softly over the step from the belly to the thighs
            Normal = p => Fields.Normal(q => cloth.Shorts(q) + ClothField.Folds(q * 1.1f) * .3f, p, .045f),
            Settle = Settle,
        }.Make();
        if (!isFar)
        {
            garment.Hem((a, b) => a.Row == 0 && b.Row == 0,
                v => garment.Surface.Points[v] - garment.Surface.Normals[v] * .010f + new Vector3(0, .025f, 0));
        }
        return garment.Surface;
    }

    private PatternSheet Sew()
    {
        var cells = new HashSet<(int, int)>();
        for (var i = 0; i < wide; i++)
        {
            for (var j = i == leg ? crotchRow : 0; j < top; j++) cells.Add((i, j));
        }
        return new PatternSheet
        {
            Cells = cells,
            IsOpen = (a, b) => a.Row == b.Row && (a.Row == 0 || a.Row == top),
            Start = Start,
            Surface = cloth.Shorts,
            Pin = (c, p) => c.Row == 0 ? p with { Y = HemHeight + .1f * (MathF.Abs(p.X) - .12f) } : c.Row == top ? p with { Y = WaistHeight } : p,
            Passes = isFar ? 80 : 150,
        }.Sew();
    }

    private Vector3 Start(PatternSheet.Corner c)
    {
        float facing = c.Side == 0 ? 1 : -1;
        if (c.Row >= crotchRow)
        {
            var (sinHip, cosHip) = MathF.SinCos((c.Column * 2f / wide - 1) * MathF.PI / 2);
            var up = (c.Row - crotchRow) / (float)(top - crotchRow);
            return new(.17f * sinHip, Lerp(.86f, WaistHeight, up), facing * MathF.Max(.01f, .13f * cosHip));
        }
        var isLeft = c.Column > leg;
        var (sin, cos) = MathF.SinCos(((isLeft ? c.Column - leg - 1 : c.Column) * 2f / leg - 1) * MathF.PI / 2);
        return new((isLeft ? .11f : -.11f) + .095f * sin, Lerp(HemHeight, .86f, c.Row / (float)crotchRow), facing * .1f * cos);
    }

    /// <summary>Adds folds and slips the waist under the shirt.</summary>
    private Vector3 Settle(Vector3 p)
    {
        p -= Fields.Normal(cloth.Shorts, p, .0012f) * (ClothField.Folds(p * 1.1f) * .3f - .002f);
        return Vector3.Lerp(p, Fields.PushUnder(cloth.Shirt, p, .018f, .0012f), Step(.885f, .92f, p.Y));
    }

    /// <summary>The side seam runs straight down one column of the texture, however wide the cloth is.</summary>
    private Vector2 Uv(PatternSheet.Corner c)
    {
        var isLeft = c.Column * 2 > wide;
        var (inner, outer) = isLeft ? (leg + 1, wide) : (leg, 0);
        var share = Length(c.Row, c.Side, inner, c.Column) / Length(c.Row, c.Side, inner, outer);
        var across = c.Side == 0 ? Lerp(4, SideSeam, share) : Lerp(2 * SideSeam, SideSeam, share);
        var down = (WaistHeight - sheet.At(c.Column, c.Row, c.Side).Y) / (WaistHeight - HemHeight);
        return new((512 + (isLeft ? across : -across)) / 1024, (262 + down * 244) / 512);
    }

    private float Length(int row, int side, int from, int to)
    {
        float sum = 0;
        var step = Math.Sign(to - from);
        for (var k = from; k != to; k += step) sum += (sheet.At(k + step, row, side) - sheet.At(k, row, side)).Length();
        return sum;
    }
}
