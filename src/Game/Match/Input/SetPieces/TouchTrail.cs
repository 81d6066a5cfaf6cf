/*
 * Turns the finger's positions into a line that lies just above the grass and fades from its old
 * end while a kick is being drawn. Each Update casts the touch onto the ground, lets Add extend or
 * move the end, lets Forget drop what is too old, and hands the rest to the renderer. Outside the
 * kick state, or without a touch, the trail is emptied.
 */
namespace HV;

/// <summary>Draws the way of the finger on the grass during a set-piece kick.</summary>
public sealed class TouchTrail : Component
{
    private const float Width = .15f, AboveGround = .3f, Sight = 1000;

    public SlideInput slideInput = null!;

    /// <summary>Metres between two fixed points.</summary>
    public float m_MinVertexDistance = .1f;

    /// <summary>Seconds for which a point is seen.</summary>
    public float duration = 1.5f;

    private readonly List<Vector3> m_positions = [];
    /// <summary>
    /// Runs parallel to m_positions: both must grow and shrink together. It holds when a point was
    /// added; moving the point later does not renew it.
    /// </summary>
    private readonly List<double> m_times = [];
    private readonly List<Hit> hits = [];
    private LineRenderer lineRenderer = null!;

    protected override void Awake()
    {
        lineRenderer = Owner.AddComponentNotExist<LineRenderer>();
        lineRenderer.inWorld = true;
        lineRenderer.startWidth = lineRenderer.endWidth = Width;
        lineRenderer.startColor = Color.White.Faded(.2f);
    }

    protected override void OnEnable() => Clear();

    protected override void OnDisable() => Clear();

    protected override void Update()
    {
        if (!slideInput.Kicking || Input.Touches.Count == 0)
        {
            Clear();
            return;
        }
        // When the ray finds no grass the line gets no new point, but it still ages.
        if (OnGrass(slideInput.Touch.Position) is { } point) Add(point);
        Forget();
        lineRenderer.SetPoints(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_positions));
    }

    private Vector3? OnGrass(Vector2 touch)
    {
        if (CameraSetting.ControlCamera is not { } camera) return null;
        Physics.Ray(camera.ToRay(touch), Sight, -1, hits);
        // Players and other things in the way are passed over by name. The lift goes towards the
        // camera, so the point stays under the finger on the screen.
        foreach (var hit in hits)
            if (hit.Object.Name.Contains("ground", StringComparison.Ordinal))
                return hit.Point + Vector3.Normalize(camera.Transform.Position - hit.Point) * AboveGround;
        return null;
    }

    /// <summary>Small movements draw the last point along; longer ones fix it and smooth the corner before.</summary>
    private void Add(Vector3 point)
    {
        if (m_positions.Count == 0)
        {
            Fix(point);
            // The first copy stays fixed, the second is the loose end that later calls overwrite.
            Fix(point);
            return;
        }
        var n = m_positions.Count;
        m_positions[n - 1] = point;
        if (Vector3.Distance(m_positions[n - 2], point) <= m_MinVertexDistance) return;
        // Needs a neighbour on both sides, hence three points. With (0,0), corner (1,0) and new
        // point (1,1) the corner moves to (.75,.25).
        if (n > 2) m_positions[n - 2] = (point + 2 * m_positions[n - 2] + m_positions[n - 3]) * .25f;
        Fix(point);
    }

    private void Fix(Vector3 point)
    {
        m_positions.Add(point);
        m_times.Add(Clock.Real);
    }

    /// <summary>Old points go, but a finger that rests keeps the last two.</summary>
    private void Forget()
    {
        // Counts the outdated points from the oldest on. Add reads the last two, so of five old
        // points only three go.
        var old = 0;
        while (old < m_times.Count - 2 && Clock.Real - m_times[old] > duration) old++;
        m_positions.RemoveRange(0, old);
        m_times.RemoveRange(0, old);
    }

    private void Clear()
    {
        m_positions.Clear();
        m_times.Clear();
        lineRenderer.SetPoints([]);
    }
}
