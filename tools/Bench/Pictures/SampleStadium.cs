using System.Numerics;

namespace Bench.Pictures;

/// <summary>Pitch, stands, crowd, boards, goals and lamps round the middle of the world.</summary>
internal sealed class SampleStadium
{
    private const int Steps = 96;

    private readonly SceneObject root = new("stadium");
    private readonly (Vector3 Place, Vector3 Out, float Along)[] path = Path();
    private readonly Shapes concrete = new(), crowd = new(), boards = new(), lamps = new();

    public SampleStadium()
    {
        Build();
        var white = new Texture2D(1, 1, [255, 255, 255, 255]);
        Show("stands", concrete, "Halvorine/Stadium Diffuse", white);
        Show("crowd", crowd, "Hv/Crowd", SampleTextures.Crowd());
        Show("boards", boards, "Hv/Board", SampleTextures.Boards());
        Show("lamps", lamps, "Hv/Glow", white);
        var pitch = new Shapes();
        pitch.Quad(new(-64, 0, -45), new(-64, 0, 45), new(64, 0, 45), new(64, 0, -45), default, Vector2.One, new(255, 255, 255), new(255, 255, 255));
        Show("pitch", pitch, "Hv/Pitch", SampleTextures.Grass());
        Goals();
        Show("sky", Sky(), "Hv/Sky", white);
    }

    private Material Show(string name, Shapes shapes, string shader, Texture2D? texture)
    {
        var r = new SceneObject(name, root).Add<MeshRenderer>();
        r.mesh = shapes.Mesh();
        var material = new Material(shader);
        material.Set("_MainTex", texture);
        r.shared = [material];
        return material;
    }

    private void Build()
    {
        Ring(concrete, -.1f, 0, 2.2f, 0, Grey(.30f), Grey(.26f));
        Ring(concrete, 2.2f, 0, 2.2f, 1.5f, Grey(.22f), Grey(.34f));
        float away = 2.2f, height = 1.5f;
        var row = 0;
        Tier(20, .42f, 1, .86f);
        Ring(concrete, away, height, away, height + 2.6f, Grey(.10f), Grey(.20f));
        Ring(boards, away - 1, height + 2, away - 1, height + 2.9f, Grey(1), Grey(1), 1 / 40f, 0, 1);
        height += 2.9f;
        away -= .6f;
        Tier(24, .56f, .92f, .62f);
        Ring(concrete, away, height, away + .5f, height + 7, Grey(.10f), Grey(.16f));
        Ring(concrete, away + 1, height + 7, away - 22, height + 9.5f, Grey(.10f), Grey(.30f));
        Ring(concrete, away - 22, height + 9.5f, away - 22, height + 10.6f, Grey(.55f), Grey(.75f));
        for (var i = 0; i < Steps; i++)
        {
            if (i % 3 == 2) continue;
            lamps.Lamp(At(path[i], away - 21.6f, height + 10.4f), 3.7f, new Color32(190, 205, 255, 120));
            lamps.Lamp(At(path[i], away - 21.6f, height + 10.4f), 1, new Color32(255, 255, 255));
        }
        foreach (var side in new[] { 1, -1 })
        {
            Board(new(-58 * side, 0, 39.5f * side), new(58 * side, 0, 39.5f * side));
            Board(new(59 * side, 0, 38 * side), new(59 * side, 0, -38 * side));
        }

        void Tier(int rows, float rise, float front, float back)
        {
            for (var r = 0; r < rows; r++, row++, away += .82f, height += rise)
            {
                var light = float.Lerp(front, back, r / (float)rows);
                Color32 seat = Tint(.24f, .255f, .36f, light);
                Ring(concrete, away, height, away + .82f, height, seat, Tint(.24f, .255f, .36f, light * .7f));
                Ring(concrete, away + .82f, height, away + .82f, height + rise, Tint(.24f, .255f, .36f, light * .6f), seat);
                var (v0, v1) = (row % 8 / 8f + .002f, (row % 8 + 1) / 8f - .002f);
                var shift = SampleTextures.Hash(row, 3) * 7;
                Ring(crowd, away + .3f, height - .42f, away + .52f, height + .88f, Grey(light * .8f), Grey(light), 1 / (32 * .52f), v0, v1, shift);
            }
        }
    }

    private void Board(Vector3 from, Vector3 to) =>
        boards.Quad(from, from + Vector3.UnitY * .95f, to + Vector3.UnitY * .95f, to, default, new((to - from).Length() / 28, 1), Grey(1), Grey(1));

    private void Goals()
    {
        var (posts, nets) = (new Shapes(), new Shapes());
        Color32 white = new(255, 255, 255);
        foreach (var side in new[] { 1, -1 })
        {
            float line = 55.06f * side, low = line + 2 * side, high = line + .9f * side, half = 3.66f, top = 2.44f;
            foreach (var z in new[] { -half, half })
            {
                posts.Tube(new(line, 0, z), new(line, top, z), .06f, .06f, 0, 0, 8, 1, white);
                nets.Quad(new(line, 0, z), new(line, top, z), new(high, top, z), new(low, 0, z), default, new(4, 5), white, white);
            }
            posts.Tube(new(line, top, -half - .06f), new(line, top, half + .06f), .06f, .06f, 0, 0, 8, 1, white);
            nets.Quad(new(low, 0, -half), new(high, top, -half), new(high, top, half), new(low, 0, half), default, new(15, 5), white, white);
            nets.Quad(new(line, top, -half), new(high, top, -half), new(high, top, half), new(line, top, half), default, new(15, 2), white, white);
        }
        Show("posts", posts, "Hv/Player", new Texture2D(1, 1, [245, 245, 245, 255]));
        Show("nets", nets, "Hv/Net", null).Set("_Mesh", .25f);
    }

    private static Shapes Sky()
    {
        var sky = new Shapes();
        for (var i = 0; i < 16; i++)
        {
            for (var k = 0; k < 6; k++) sky.Quad(On(i, k), On(i, k + 1), On(i + 1, k + 1), On(i + 1, k), default, default, default, default);
        }
        return sky;

        static Vector3 On(int i, int k)
        {
            float turn = i * MathF.Tau / 16, up = (k - 1) * MathF.PI / 10;
            return new Vector3(MathF.Cos(turn) * MathF.Cos(up), MathF.Sin(up), MathF.Sin(turn) * MathF.Cos(up)) * 400;
        }
    }

    private void Ring(
        Shapes into, float d0, float h0, float d1, float h1, Color32 low, Color32 high, float scale = 0, float v0 = 0, float v1 = 0, float shift = 0)
    {
        for (var i = 0; i < Steps; i++)
        {
            var (p, q) = (path[i], path[i + 1]);
            Vector2 from = new(p.Along * scale + shift, v0), to = new(q.Along * scale + shift, v1);
            into.Quad(At(p, d0, h0), At(p, d1, h1), At(q, d1, h1), At(q, d0, h0), from, to, low, high);
        }
    }

    private static Vector3 At((Vector3 Place, Vector3 Out, float Along) p, float away, float height) => p.Place + p.Out * away + Vector3.UnitY * height;
    private static Color32 Grey(float v) => Tint(v, v, v * 1.06f, 1);
    private static Color32 Tint(float r, float g, float b, float by) => new(Part(r * by), Part(g * by), Part(b * by));
    private static byte Part(float v) => (byte)(Math.Clamp(v, 0, 1) * 255);

    /// <summary>A rounded rectangle round the pitch in even steps, with its outward directions.</summary>
    private static (Vector3, Vector3, float)[] Path()
    {
        const float halfX = 62, halfZ = 43, round = 13;
        float straightX = 2 * (halfX - round), straightZ = 2 * (halfZ - round), bend = MathF.PI * round / 2, whole = 2 * (straightX + straightZ) + 4 * bend;
        var path = new (Vector3, Vector3, float)[Steps + 1];
        for (var i = 0; i <= Steps; i++)
        {
            var along = i % Steps * whole / Steps;
            // one side and one corner at a time, turning on by a quarter
            var quarter = 0;
            while (true)
            {
                var straight = quarter % 2 == 0 ? straightZ : straightX;
                if (along < straight + bend) break;
                along -= straight + bend;
                quarter++;
            }
            var side = quarter % 2 == 0 ? (Far: halfX, Long: straightZ) : (Far: halfZ, Long: straightX);
            var angle = MathF.Max(0, along - side.Long) / round;
            var outward = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            var place = new Vector2(side.Far - round, MathF.Min(along, side.Long) - side.Long / 2) + outward * round;
            path[i] = (Quarter(place, quarter), Quarter(outward, quarter), i * whole / Steps);
        }
        return path;

        static Vector3 Quarter(Vector2 v, int turns) =>
            turns switch { 0 => new(v.X, 0, v.Y), 1 => new(-v.Y, 0, v.X), 2 => new(-v.X, 0, -v.Y), _ => new(v.Y, 0, -v.X) };
    }
}
