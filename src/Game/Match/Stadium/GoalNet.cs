using System.Runtime.InteropServices;
using EngineMessages;

namespace HV;

/// <summary>The net of one goal. It stands in the middle of the goal line and looks out behind it; the engine moves its knots.</summary>
public sealed partial class GoalNet : Component
{
    /// <summary>Width, height and depth in metres.</summary>
    public Vector3 size = new(7.3f, 2.5f, 2.3f);

    /// <summary>Meshes across the goal, in depth and in height.</summary>
    public int[] gridSize = [14, 4, 4];

    private readonly Mesh mesh = new() { Name = "net" };
    private MeshRenderer? shown;

    /// <summary>Takes the engine's vertices of this net, three numbers each. A net that nobody sees stays as it is.</summary>
    public void UpdateVertices(ReadOnlySpan<float> vertices)
    {
        if (!shown.Alive() || !shown.IsVisible || vertices.Length != mesh.Vertices.Length * 3) return;
        var (back, place) = (Quaternion.Conjugate(Transform.Rotation), Transform.Position);
        var points = MemoryMarshal.Cast<float, Vector3>(vertices);
        for (var i = 0; i < points.Length; i++) mesh.Vertices[i] = Vector3.Transform(new Vector3(points[i].X, points[i].Z, points[i].Y) - place, back);
        mesh.Changed();
    }

    /// <param name="startIndex">Where this net's numbers begin among those of both nets.</param>
    public void UpdateVertices(FrameDetail frame, int startIndex) =>
        UpdateVertices(frame.GetGoalNetVerticesBytes().Slice(startIndex, frame.GoalNetVerticesLength / 2));

    protected override void Awake()
    {
        var (sides, triangles, uvs) = (WireSide.Of(size, gridSize), new List<ushort>(), new List<Vector2>());
        foreach (var side in sides) side.BuildMesh(meshVertices, triangles, uvs);
        Tie(sides);
        (mesh.Vertices, mesh.Uv, mesh.Subs) = ([.. meshVertices.Select(static knot => knot.position)], [.. uvs], [[.. triangles]]);
        mesh.Changed();
        shown = Get<MeshRenderer>();
        if (shown != null) shown.mesh = mesh;
    }
}
