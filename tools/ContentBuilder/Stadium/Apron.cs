using System.Numerics;
using ContentBuilder.Geometry;
using static ContentBuilder.Stadium.Roof;

namespace ContentBuilder.Stadium;

/// <summary>The paved way between boards and stands, and who works there.</summary>
internal static class Apron
{
    /// <summary>The grass ends below the boards; before the benches it goes on.</summary>
    public const float GrassEnd = 59.2f, GrassFar = 39.6f, GrassNear = -51;

    private const float OuterEnd = 66, OuterFar = 46;

    private static readonly Vector3 Paving = new(.27f, .30f, .35f);

    /// <summary>Adds to the mesh of a lower tier.</summary>
    public static void Build(Shapes into, Side side)
    {
        if (side == Side.Far) AlongPitch(into);
        else if (side != Side.Near) BehindGoal(into, side == Side.Left ? -1 : 1);
        // a steward at each aisle, but none where he would be seen through a goal
        foreach (var piece in Outline.Pieces.Where(p => p.Side == side && Stands.HasAisle(p) && side != Side.Near && MathF.Abs(p.From.Place.Z) > 6))
            Crowd.Worker(into, new(Spectator.FirstSteward + piece.Number % 2), piece.From.At(-.6f, 0));
    }

    private static void AlongPitch(Shapes into)
    {
        into.Floor(new(-GrassEnd, GrassFar), new(GrassEnd, OuterFar), 0, Paving);
        foreach (var x in new[] { -38.5f, 1.5f, 38.5f }) Camera(into, new(x, 0, 40.9f), -Vector3.UnitZ);
    }

    private static void BehindGoal(Shapes into, int end)
    {
        into.Floor(new(MathF.Min(end * GrassEnd, end * OuterEnd), GrassNear), new(MathF.Max(end * GrassEnd, end * OuterEnd), OuterFar), 0, Paving);
        Camera(into, new(end * 60.1f, 0, 6.5f), -end * Vector3.UnitX);
        for (var i = 0; i < 22; i++)
        {
            if (Noise.Hash(i, end + 9) < .3f) continue;
            var across = (i % 2 == 0 ? 1 : -1) * (9 + i * .75f + .6f * Noise.Hash(i, end + 3));
            Crowd.Worker(into, new(Spectator.FirstPhotographer + i / 2 % 2), new(end * (60.1f + .4f * Noise.Hash(i, 5)), 0, across));
        }
    }

    /// <summary>A television camera on three legs with its man.</summary>
    private static void Camera(Shapes into, Vector3 place, Vector3 ahead)
    {
        var head = place + Vector3.UnitY * 1.5f;
        for (var leg = 0; leg < 3; leg++) into.Rod(place + new Vector3(MathF.Cos(leg * 2.1f), 0, MathF.Sin(leg * 2.1f)) * .45f, head, .035f, Grey(.12f), 3);
        var half = new Vector3(.16f) + Vector3.Abs(ahead) * .2f;
        into.Box(head - half, head + half, Grey(.16f));
        into.Box(head + ahead * .5f - new Vector3(.14f), head + ahead * .5f + new Vector3(.14f), Grey(.7f));
        Crowd.Worker(into, new(Spectator.FirstStanding + 3), place - ahead * .7f + Vector3.Cross(ahead, Vector3.UnitY) * .3f);
    }
}
