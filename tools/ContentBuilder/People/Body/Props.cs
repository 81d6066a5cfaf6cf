using System.Numerics;
using ContentBuilder.Geometry;
using Platform;
using static ContentBuilder.People.Skeleton;

namespace ContentBuilder.People;

/// <summary>Small things beside the player: the linesman's flag, the mark at a man's feet, and a shirt alone.</summary>
public static class Props
{
    private static readonly float[] Hand = BoneWeights.Of((Bone.RightHand, 1));

    /// <summary>A flag in the right hand that points down and forward when the arm hangs.</summary>
    public static Mesh Flag()
    {
        var right = new Vector3(-1, 1, 1);
        var grip = (Wrist + Along * .075f - Above * .02f) * right;
        var along = Vector3.Normalize(Along * right * .85f + Vector3.UnitZ * .5f);
        var surface = new Surface();
        new Tube
        {
            Field = p => Fields.Cone(p, grip - along * .08f, grip + along * .46f, .009f, .007f),
            Rings = [.. ((float[])[-.08f, .1f, .30f, .46f]).Select(t => new Tube.Ring(grip + along * t, Vector3.UnitX, Vector3.Cross(along, Vector3.UnitX)))],
            Segments = 5,
            Weights = _ => Hand,
            Uv = (_, _) => new(.05f, .95f),
            CloseEnd = true,
        }.AddTo(surface);
        AddCloth(surface, grip + along * .45f, -along, Vector3.Normalize(Vector3.Cross(along, Vector3.UnitX)));
        return new ModelBuilder().Add(surface).Build("flag");
    }

    /// <summary>A shirt alone, for windows: its middle at the origin, sleeves half lowered.</summary>
    public static Mesh Jersey(Surface coat)
    {
        const float canvasUnitsPerMetre = 120;
        var still = new Surface();
        for (var i = 0; i < coat.Points.Count; i++) still.Add(coat.Points[i], coat.Normals[i], coat.Uv[i], BoneWeights.OfHead, coat.Shade[i]);
        still.Triangles.AddRange(coat.Triangles);
        return new ModelBuilder().Add(still).BuildRigid("ui_jersey", new(0, 1.27f, 0), canvasUnitsPerMetre);
    }

    private static void AddCloth(Surface surface, Vector3 corner, Vector3 down, Vector3 across)
    {
        const int columns = 6, rows = 4;
        var normal = Vector3.Cross(down, across);
        var first = surface.Points.Count;
        for (var r = 0; r <= rows; r++)
        {
            for (var c = 0; c <= columns; c++)
            {
                var (u, v) = (c / (float)columns, r / (float)rows);
                var wave = .022f * MathF.Sin(u * 7 + v * 1.5f) * u;
                surface.Add(corner + down * (v * .26f + u * .03f) + across * (u * .32f) + normal * wave, normal, new(u * .98f + .01f, v * .86f + .01f), Hand);
            }
        }
        for (var r = 0; r < rows; r++)
        {
            for (var c = 0; c < columns; c++)
            {
                var a = first + r * (columns + 1) + c;
                surface.Quad(a, a + 1, a + columns + 2, a + columns + 1);
            }
        }
    }

    /// <summary>Red and yellow quarters, the stick's grey below them.</summary>
    public static Picture FlagPicture() => Picture.Paint(64, 64, (x, y) =>
        Colours.Opaque(Colours.Rgb(y >= 56 ? 0x9A9AA0 : x < 32 == y < 28 ? 0xF4D21E : 0xE4322C)));

    /// <summary>A broken ring that turns round a man's feet.</summary>
    public static Mesh Mark()
    {
        const int arcs = 3, steps = 10;
        var surface = new Surface();
        for (var arc = 0; arc < arcs; arc++)
        {
            for (var i = 0; i <= steps; i++)
            {
                var (sin, cos) = MathF.SinCos((arc + .78f * i / steps) * 2 * MathF.PI / arcs);
                var width = .07f * (.35f + .65f * i / steps);
                foreach (var radius in (float[])[.42f - width, .42f])
                    surface.Add(new(cos * radius, 0, sin * radius), Vector3.UnitY, new(.5f, .5f), BoneWeights.OfHead);
                if (i == 0) continue;
                var last = surface.Points.Count;
                surface.Quad(last - 4, last - 3, last - 1, last - 2);
            }
        }
        return new ModelBuilder().Add(surface).BuildRigid("mark", Vector3.Zero);
    }

    public static Picture MarkPicture() => Picture.Paint(4, 4, (_, _) => Colours.Opaque(Colours.Rgb(0xD7FA4D)));
}
