namespace Platform.Tests.Graphics;

/// <summary>Small flat shapes for test pictures.</summary>
internal static class Quads
{
    /// <summary>Upright rectangles that face -z.</summary>
    public static Mesh Upright(params RectF[] parts)
    {
        var mesh = new Mesh
        {
            Vertices = [.. parts.SelectMany(static r => new Vector3[] { new(r.Min, 0), new(r.X, r.Max.Y, 0), new(r.Max, 0), new(r.Max.X, r.Y, 0) })],
            Normals = [.. Enumerable.Repeat(-Vector3.UnitZ, parts.Length * 4)],
            Uv = [.. parts.SelectMany(static _ => new Vector2[] { new(0, 0), new(0, 1), new(1, 1), new(1, 0) })],
            Subs = [[.. Enumerable.Range(0, parts.Length).SelectMany(static q => new[] { 0, 1, 2, 0, 2, 3 }.Select(i => (ushort)(q * 4 + i)))]],
        };
        mesh.Changed();
        return mesh;
    }

    public static MeshRenderer Show(string name, Mesh mesh, Color color, Texture? texture = null, string shader = "Unlit/Texture")
    {
        var r = new SceneObject(name).Add<MeshRenderer>();
        r.mesh = mesh;
        var material = new Material(shader);
        material.Set("_Color", color);
        material.Set("_MainTex", texture);
        r.shared = [material];
        return r;
    }

    public static Camera Eye(Vector3 from, float metresHigh)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = from;
        camera.orthographic = true;
        camera.orthoSize = metresHigh / 2;
        return camera;
    }
}
