/*
 * Builds the scene objects that TestFormation moves about. Pitch, Cube and Sphere choose a mesh, a
 * colour and a queue and leave the assembly to Shape; Line sets up a LineRenderer by itself.
 * Nothing is kept here, so the caller holds what is returned and places it.
 */
namespace HV;

/// <summary>The plain shapes of the formation preview, each drawn over those before it.</summary>
internal static class PreviewShapes
{
    private const string BallMesh = "Assets/Models/ball/ball.mesh";
    private const float BallRadius = .11f, MarkerRadius = 1;
    private const int PitchQueue = 2000, CubeQueue = 2001, SphereQueue = 3001;

    public static void Pitch(SceneObject parent)
    {
        // Box takes half sizes: 5 gives an edge of 10, which the scale below stretches to 110 by
        // 80, flat at height 0.
        var plane = Shape(parent, "pitch", Box(new Vector3(5, 0, 5)), Color.Black, PitchQueue);
        plane.LocalScale = new Vector3(11, 1, 8);
    }

    /// <summary>
    /// The edge is 2.6 against a sphere's diameter of 2, so the cube's rim shows around the man it
    /// marks.
    /// </summary>
    public static Transform Cube(SceneObject parent, string name) =>
        Shape(parent, name, Box(new Vector3(MarkerRadius * 1.3f)), new Color(.6f, .6f, .6f, 1), CubeQueue);

    /// <summary>A marker that the pointer can take.</summary>
    public static Transform Sphere(SceneObject parent, string name, Color color)
    {
        // the ball's own colours would tint the marker
        var ball = ResourcesManager.Instance.Load<Mesh>(BallMesh)!;
        var sphere = Shape(parent, name, new Mesh { Vertices = ball.Vertices, Subs = ball.Subs }, color, SphereQueue);
        // 1 / .11 enlarges the ball about nine times. The collider's radius is given in the mesh's
        // unscaled measure.
        sphere.LocalScale = new Vector3(MarkerRadius / BallRadius);
        // TestFormation.Pick casts only against this layer; on another one the marker could not be
        // taken.
        sphere.Owner.Layer = Layer.Of(Layers.GamePlayer);
        sphere.Owner.Add<SphereCollider>().radius = BallRadius;
        return sphere;
    }

    public static LineRenderer Line(SceneObject parent, Color color)
    {
        var line = new SceneObject("line", parent).Add<LineRenderer>();
        line.inWorld = true;
        line.startColor = line.endColor = color;
        (line.startWidth, line.endWidth) = (.1f, .5f);
        return line;
    }

    private static Transform Shape(SceneObject parent, string name, Mesh mesh, Color color, int queue)
    {
        mesh.Changed();
        var material = new Material("Sprites/Default") { Queue = queue };
        material.Set("_Color", color);
        var renderer = new SceneObject(name, parent).Add<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.shared = [material];
        return renderer.Transform;
    }

    /// <summary>The bits of a corner's number tell its side on each axis.</summary>
    private static Mesh Box(Vector3 half) => new()
    {
        Vertices = [.. Enumerable.Range(0, 8).Select(i => half * (new Vector3(i & 1, i >> 1 & 1, i >> 2) * 2 - Vector3.One))],
        Subs = [[0, 1, 3, 0, 3, 2, 4, 6, 7, 4, 7, 5, 0, 4, 5, 0, 5, 1, 2, 3, 7, 2, 7, 6, 0, 2, 6, 0, 6, 4, 1, 5, 7, 1, 7, 3]],
    };
}
