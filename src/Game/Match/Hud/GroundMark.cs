namespace HV;

/// <summary>A flat sign on the grass. Its edges fade, so that it stays smooth from afar.</summary>
public abstract class GroundMark : Component
{
    private const float Fade = .12f, RimWidth = .6f;

    public Color color = Color.White;

    /// <summary>Lies along both edges, so that a light sign is seen on snow too.</summary>
    public Color rim = Color.Clear;

    private readonly List<Vector3> points = [];
    private readonly List<Color32> colors = [];
    private readonly List<ushort> corners = [];

    protected override void Awake()
    {
        Draw();
        var mesh = new Mesh { Vertices = [.. points], Colors = [.. colors], Subs = [[.. corners]] };
        mesh.Changed();
        var renderer = Owner.Add<MeshRenderer>();
        (renderer.mesh, renderer.shared) = (mesh, [new Material("Sprites/Default")]);
    }

    /// <summary>Adds the sign's bands.</summary>
    protected abstract void Draw();

    /// <summary>A band between two rows of points, solid in the middle and clear at both edges.</summary>
    protected void Band(ReadOnlySpan<Vector3> inner, ReadOnlySpan<Vector3> outer)
    {
        if (rim.A > 0) Strip(inner, outer, RimWidth, rim);
        Strip(inner, outer, 0, color);
    }

    private void Strip(ReadOnlySpan<Vector3> inner, ReadOnlySpan<Vector3> outer, float beyond, Color paint)
    {
        ReadOnlySpan<(float At, byte Alpha)> rows = [(-beyond, 0), (Fade, 255), (1 - Fade, 255), (1 + beyond, 0)];
        var first = points.Count;
        foreach (var (at, alpha) in rows)
            for (var i = 0; i < inner.Length; i++) Point(Vector3.Lerp(inner[i], outer[i], at), paint, alpha);
        for (var row = 0; row < rows.Length - 1; row++)
            for (var i = 0; i < inner.Length - 1; i++) Quad(first + row * inner.Length + i, inner.Length);
    }

    private void Point(Vector3 place, Color paint, byte alpha)
    {
        points.Add(place);
        colors.Add(new Color32((byte)(paint.R * 255), (byte)(paint.G * 255), (byte)(paint.B * 255), (byte)(paint.A * alpha)));
    }

    private void Quad(int a, int next)
    {
        foreach (var corner in (ReadOnlySpan<int>)[a, a + 1, a + next, a + next, a + 1, a + next + 1]) corners.Add((ushort)corner);
    }
}
