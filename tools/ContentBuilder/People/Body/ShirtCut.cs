using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Ramp;
using static ContentBuilder.People.Skeleton;

namespace ContentBuilder.People;

/// <summary>The shirt's pattern: a body of 16 x 15 cells with sleeves of 5 x 6, sewn and laid on the man.</summary>
public static class ShirtCut
{
    public const int Wide = 16;
    public const int High = 15;
    public const int SleeveHigh = 6;
    public const int ShoulderCells = 4;

    private const int SleeveLong = 5;
    private const float HemHeight = .925f;
    private const float CuffAt = .235f;

    public static PatternSheet Sew(ClothField cloth, HeadField head)
    {
        var collar = new Dictionary<PatternSheet.Corner, Vector3>();
        for (var i = ShoulderCells; i <= Wide - ShoulderCells; i++)
        {
            var angle = ((i - ShoulderCells) * 2f / (Wide - 2 * ShoulderCells) - 1) * MathF.PI / 2;
            collar[new(i, High, 0)] = Collar.Edge(head, angle, 1);
            collar[new(i, High, 1)] = Collar.Edge(head, angle, -1);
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

    public static bool IsHem(PatternSheet.Corner a, PatternSheet.Corner b) => a.Row == 0 && b.Row == 0;

    public static bool IsCuff(PatternSheet.Corner a, PatternSheet.Corner b) => a.Column == b.Column && a.Column is -SleeveLong or Wide + SleeveLong;

    private static bool IsNeck(PatternSheet.Corner a, PatternSheet.Corner b) =>
        a.Row == High && b.Row == High && a.Column != b.Column
        && Math.Min(a.Column, b.Column) >= ShoulderCells && Math.Max(a.Column, b.Column) <= Wide - ShoulderCells;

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
        var outwards = (c.Column > Wide ? c.Column - Wide : -c.Column) / (float)SleeveLong;
        var (sin, cos) = MathF.SinCos((c.Row - (High - SleeveHigh)) / (float)SleeveHigh * MathF.PI);
        var p = Shoulder + Along * (.02f + .22f * outwards) - Above * (.07f * cos) + new Vector3(0, 0, facing * .07f * sin);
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
}
