using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Colours;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>Goalkeeper's gloves as an overlay of the skin texture: cuff and strap, coloured back, pale latex palm.</summary>
public static class GlovePaint
{
    private const int Size = 512;

    private static readonly Vector3 Latex = Rgb(0xDDE3E8);

    public static Picture Paint(Vector3 back, Vector3 accent) => Picture.Paint(Size, Size, (x, y) =>
    {
        Vector2 uv = new((x + .5f) / Size, (y + .5f) / Size);
        if (uv.X > .49f || uv.Y < .53f) return new(back, 0);
        return Opaque(Texel((uv.X - .02f) / .46f, (uv.Y - .54f) / .44f, back, accent));
    });

    /// <summary>Along the hand and round it, as the hand's texture block runs.</summary>
    private static Vector3 Texel(float along, float round, Vector3 back, Vector3 accent)
    {
        if (along < .12f) return along < .035f ? accent : Mix(back, accent, Edge(MathF.Abs(along - .08f) * 500 - 9));
        var grain = .97f + .03f * MathF.Sin(along * 160) * MathF.Sin(round * 120);
        if (along < .55f) return round is > .28f and < .72f ? Latex * grain : Back(along, back, accent);
        if (along > .84f) return round is > .15f and < .5f ? Latex : back;
        var finger = round * 4 % 1;
        if (finger is >= .26f and <= .70f) return Latex;
        return along > .76f ? Rgb(0xF2F2F0) : Mix(back, accent, Edge(MathF.Abs(along - .70f) * 300 - 5));
    }

    private static Vector3 Back(float along, Vector3 back, Vector3 accent) => Mix(back, accent, Edge(MathF.Abs(MathF.Sin(along * 34)) * 9 - 4) * .9f);
}
