/*
 * Cuts a circle into equal arcs and gives each to the base class as a band; the mesh is built
 * once, in Awake, so later changes to the fields don't show.
 */
namespace HV;

/// <summary>A ring, whole or of several arcs.</summary>
public sealed class RingMark : GroundMark
{
    private const int Steps = 96;

    public float radius = 1, width = .1f;
    public int arcs = 1;

    /// <summary>Degrees between two arcs.</summary>
    public float gap;

    protected override void Draw()
    {
        var steps = Steps / arcs;
        Span<Vector3> inner = stackalloc Vector3[steps + 1], outer = stackalloc Vector3[steps + 1];
        for (var arc = 0; arc < arcs; arc++)
        {
            for (var i = 0; i <= steps; i++)
            {
                // With 4 arcs and a gap of 10, each spans 80 degrees, the first from 5 to 85.
                var angle = ((360f / arcs - gap) * i / steps + 360f / arcs * arc + gap / 2) * MathF.PI / 180;
                var way = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle));
                (inner[i], outer[i]) = (way * (radius - width), way * radius);
            }
            Band(inner, outer);
        }
    }
}
