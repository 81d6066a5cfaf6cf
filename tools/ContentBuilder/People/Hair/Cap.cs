using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Geometry.Ramp;

namespace ContentBuilder.People;

/// <summary>
/// Hair as a shell over the scalp, or as several: the inner one solid, the outer ones thinner and thinner, like fur.
/// </summary>
public sealed class Cap : HairLayer
{
    private static readonly float[] NearColumns = [0, 10, 20, 30, 38, 44, 49, 54, 60, 66, 72, 78, 84, 90, 95, 101, 110, 120, 131, 143, 155, 168, 180];
    private static readonly float[] FarColumns = [0, 30, 55, 80, 100, 135, 180];

    /// <summary>Density on top and at the sides; below 1 skin shines through.</summary>
    public float Top { get; init; } = 1;
    public float Side { get; init; } = 1;
    /// <summary>The sides fade from full to shaved between these elevations.</summary>
    public float FadeFrom { get; init; } = -90;
    public float FadeTo { get; init; } = -90;
    /// <summary>Density that is left below the fade.</summary>
    public float FadeRest { get; init; } = .58f;
    /// <summary>Height of the fur in millimetres, its number of shells, and the sides' share of the height.</summary>
    public float Fur { get; init; }
    public int Shells { get; init; } = 1;
    public float FurAtSide { get; init; } = 1;
    /// <summary>How far the fur's tips lie down along the head's flow, in millimetres.</summary>
    public float Lean { get; init; }
    /// <summary>Takes the texture's stubble instead of its tufts: for shaved sides below curls.</summary>
    public bool IsStubble { get; init; }
    /// <summary>Whether the fur's surface is lumpy.</summary>
    public bool IsCurly { get; init; }

    /// <param name="Grown">From 0, where the first single hairs grow on the skin, to 1 behind the hairline.</param>
    private readonly record struct Root(Vector3 Point, Vector3 Normal, float Elevation, float Density, float Grown, float Azimuth, float Down);

    public override void Grow(HairMesh mesh, Hairline line)
    {
        var half = mesh.IsFar ? FarColumns : NearColumns;
        float[] azimuths = [.. half.Reverse().Select(a => -a), .. half.Skip(1)];
        var rows = mesh.IsFar ? 5 : Shells > 4 ? 9 : 12;
        var roots = new Root[rows + 1, azimuths.Length];
        for (var k = 0; k < azimuths.Length; k++)
        {
            for (var r = 0; r <= rows; r++) roots[r, k] = MakeRoot(line, azimuths[k], r / (float)rows);
        }
        var shells = mesh.IsFar ? 1 : Shells;
        for (var shell = 0; shell < shells; shell++) AddShell(mesh, roots, HeightOf(shell, shells, mesh.IsFar), shell, shells);
    }

    private Root MakeRoot(Hairline line, float azimuth, float down)
    {
        var edge = Scalp.Line(line, azimuth) + 4 * (Noise.Value(azimuth * .13f + 60, line.Front) - .5f);
        // as wide on the skin where the line runs steeply down to a sideburn
        var slope = (Scalp.Line(line, azimuth + 3) - Scalp.Line(line, azimuth - 3)) / 6;
        var soft = 14 * MathF.Min(MathF.Sqrt(1 + slope * slope), 2.5f);
        var elevation = Lerp(90, edge - soft / 2, 1 - MathF.Pow(1 - down, 1.35f));
        var point = Scalp.At(azimuth, elevation);
        var side = Step(48, 26, elevation) * Step(30, 60, MathF.Abs(azimuth));
        var density = Lerp(Top, Side, side);
        if (FadeFrom > -90) density *= Lerp(1, Lerp(FadeRest, 1, Step(FadeTo, FadeFrom, elevation)), Step(35, 62, MathF.Abs(azimuth)));
        var grown = Math.Clamp((elevation - edge) / soft + .43f, 0, 1);
        return new(point, Scalp.Normal(point), elevation, density * grown, grown, azimuth, down);
    }

    /// <summary>Thick fur keeps its shells near the surface, where they are seen.</summary>
    private float HeightOf(int shell, int shells, bool isFar)
    {
        // from afar one solid shell stands for all
        if (isFar) return .65f;
        if (shells == 1 || shell == 0) return 0;
        return Fur > 8 ? Lerp(.45f, 1, (shell - 1) / (shells - 2f)) : shell / (shells - 1f);
    }

    private void AddShell(HairMesh mesh, Root[,] roots, float height, int shell, int shells)
    {
        var (rows, columns) = (roots.GetLength(0), roots.GetLength(1));
        var made = new int[rows, columns];
        for (var r = 0; r < rows; r++)
        {
            for (var k = 0; k < columns; k++) made[r, k] = AddVertex(mesh, roots[r, k], height, shell, shells);
        }
        for (var r = 0; r + 1 < rows; r++)
        {
            for (var k = 0; k + 1 < columns; k++)
            {
                if (roots[r, k].Density + roots[r, k + 1].Density + roots[r + 1, k].Density + roots[r + 1, k + 1].Density > .02f)
                    mesh.Surface.Quad(made[r, k + 1], made[r, k], made[r + 1, k], made[r + 1, k + 1]);
            }
        }
    }

    private int AddVertex(HairMesh mesh, Root root, float height, int shell, int shells)
    {
        var steep = MathF.Asin(Math.Clamp(root.Normal.Y, -1, 1)) * 180 / MathF.PI;
        var length = Fur * Lerp(1, FurAtSide, Step(60, 10, steep)) * Lerp(.25f, 1, Step(.3f, 1, root.Grown) * Step(.05f, .8f, root.Density));
        var point = root.Point + root.Normal * (Clearance(root, mesh.IsFar) + length * height);
        if (IsCurly) point += root.Normal * (2.2f * Noise.Wave(root.Point * .16f) * height * MathF.Min(1, Fur / 14));
        var along = root.Point - Scalp.Crown;
        along = Vector3.Normalize(along - root.Normal * Vector3.Dot(along, root.Normal) + new Vector3(0, .01f, 0));
        point += along * (Lean * height);
        var alpha = shells == 1 ? mesh.IsFar ? root.Density > .35f ? 1 : .2f : root.Density
            : shell == 0 ? MathF.Min(1, root.Density * Lerp(1, 1.2f, root.Grown))
            : root.Density * Step(.45f, 1, root.Grown) * (1 - .80f * Step(.35f, 1.05f, height));
        var light = shells == 1 ? .90f : Lerp(.95f, Lerp(.55f, 1, height), Step(.5f, 1, root.Grown));
        // there and back through the texture, which gives finer hair
        var across = 1 - MathF.Abs(1 - MathF.Abs(root.Azimuth) / 90);
        Vector2 uv = new(IsStubble ? .005f + .24f * across : .505f + .49f * across, Math.Clamp((90 - root.Elevation) / 142, 0, 1));
        return mesh.Add(point, root.Normal, along, uv, light, alpha);
    }

    /// <summary>Enough that the skull's flat facets don't poke through; almost none at the hairline.</summary>
    private static float Clearance(Root root, bool isFar)
    {
        if (isFar) return 7 * Step(1.05f, .7f, root.Down) + 1.5f;
        return MathF.Min(2.4f, Lerp(.8f, 2.4f, Step(60, 95, MathF.Abs(root.Azimuth)) * Step(1, .8f, root.Down) + Step(50, 75, root.Elevation)));
    }
}
