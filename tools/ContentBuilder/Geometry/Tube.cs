using System.Numerics;

namespace ContentBuilder.Geometry;

/// <summary>Rings of vertices round a path, each marched onto a distance field.</summary>
public sealed class Tube
{
    public readonly record struct Ring(Vector3 Centre, Vector3 Side, Vector3 Front, float Lift = 0);

    public required Field Field { get; init; }
    public required IReadOnlyList<Ring> Rings { get; init; }
    public required int Segments { get; init; }
    public required Func<Vector3, float[]> Weights { get; init; }
    /// <summary>Texture coordinates from ring and part of the turn, 0 to 1.</summary>
    public required Func<int, float, Vector2> Uv { get; init; }
    public bool CloseEnd { get; init; }

    public void AddTo(Surface surface)
    {
        var first = surface.Points.Count;
        for (var r = 0; r < Rings.Count; r++)
        {
            for (var k = 0; k <= Segments; k++) AddVertex(surface, r, k / (float)Segments);
        }
        int At(int ring, int segment) => first + ring * (Segments + 1) + segment;
        for (var r = 0; r + 1 < Rings.Count; r++)
        {
            for (var k = 0; k < Segments; k++) surface.Quad(At(r, k), At(r, k + 1), At(r + 1, k + 1), At(r + 1, k));
        }
        if (CloseEnd) Close(surface, At(Rings.Count - 1, 0));
    }

    private void AddVertex(Surface surface, int ring, float turn)
    {
        var (centre, side, front, lift) = Rings[ring];
        var (sin, cos) = MathF.SinCos(turn * 2 * MathF.PI);
        var direction = side * cos + front * sin;
        float t = 0;
        for (var i = 0; i < 40; i++)
        {
            var distance = Field(centre + direction * t);
            t -= distance * .9f;
            if (MathF.Abs(distance) < 1e-5f) break;
        }
        var point = centre + direction * t;
        var normal = Fields.Normal(Field, point, .0012f);
        surface.Add(point + normal * lift, normal, Uv(ring, turn), Weights(point));
    }

    private void Close(Surface surface, int rim)
    {
        var middle = Vector3.Zero;
        for (var k = 0; k < Segments; k++) middle += surface.Points[rim + k] / Segments;
        var normal = Vector3.Normalize(Rings[^1].Centre - Rings[^2].Centre);
        var tip = surface.Add(middle + normal * .002f, normal, surface.Uv[rim], Weights(middle));
        for (var k = 0; k < Segments; k++) surface.Triangle(tip, rim + k, rim + k + 1);
    }
}
