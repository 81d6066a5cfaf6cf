namespace Platform.Tests.Graphics;

public class SkinnedRendererTests
{
    [Fact]
    public void A_baked_mesh_follows_bones_and_shapes()
    {
        // an upright pole: its lower end hangs on the root, its upper end on a joint one metre up
        var mesh = new Mesh
        {
            Vertices = [new(0, 0, 0), new(0, 2, 0), new(.1f, 2, 0)],
            Normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
            Subs = [[0, 1, 2]],
            Weights = [new(0, 0, 0, 0, 1, 0, 0, 0), new(1, 0, 0, 0, 1, 0, 0, 0), new(0, 1, 0, 0, .5f, .5f, 0, 0)],
            BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -1, 0)],
            Shapes = [new("taller", [default, new(0, 1, 0), default], [])],
        };
        mesh.Changed();
        var root = new SceneObject("root");
        var joint = new SceneObject("joint", root);
        joint.Transform.LocalPosition = new(0, 1, 0);
        var skin = root.Add<SkinnedRenderer>();
        (skin.mesh, skin.bones) = (mesh, [root, joint]);
        root.Transform.LocalPosition = new(5, 0, 0);
        joint.Transform.LocalEuler = new(90, 0, 0); // forward

        var baked = new Mesh();
        skin.Bake(baked);
        Near(new(0, 0, 0), baked.Vertices[0]);
        Near(new(0, 1, 1), baked.Vertices[1]);
        Near(new(.1f, 1.5f, .5f), baked.Vertices[2]);
        Near(-Vector3.UnitY, baked.Normals[1]);
        var box = skin.Bounds;
        Assert.All(baked.Vertices, v => Assert.Equal(box, box.With(Vector3.Transform(v, skin.Transform.World))));
        Assert.Equal(.1f, box.Size.X, 4); // no wider than the pole

        skin.SetBlend(0, 50);
        skin.Bake(baked);
        Near(new(0, 1, 1.5f), baked.Vertices[1]);
        Near(new(0, 2, 0), mesh.Vertices[1]); // the shared mesh stays
        Loop.Reset();
    }

    private static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{actual} in place of {expected}");
}
