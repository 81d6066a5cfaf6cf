using Platform;

namespace ContentBuilder.Ball;

/// <summary>Makes the football.</summary>
public sealed class BallStep : IStep
{
    private const string Folder = "Assets/Models/ball";

    public string Name => "Ball";
    public IReadOnlyList<string> Reads => ["tools/ContentBuilder/Geometry"];

    public void Run(string target, string content)
    {
        var folder = Path.Combine(target, Folder);
        BallPaint.Paint(1024, 512).Save(Path.Combine(folder, "ball.png"));
        MeshFile.Save(BallMesh.Make(), Path.Combine(folder, "ball.mesh"));
    }
}
