/*
 * Stands a goal net in the scene, gives it knots of the football engine and checks where they end
 * up in the net's own mesh.
 */
namespace Game.Tests.Match.Field;

public sealed class FieldNetTests
{
    [Fact]
    public void A_net_takes_the_engines_knots_where_it_stands()
    {
        using var host = TestHost.Headless();
        var net = new SceneObject("net");
        net.Transform.Position = new(55, 0, 0);
        net.Transform.Rotation = Turn.Euler(0, 90, 0);
        var shown = net.Add<MeshRenderer>();
        var goal = net.Add<GoalNet>();
        new SceneObject("camera").Add<Camera>().Transform.Position = new(50, 1, -10);
        Camera.Main!.Transform.LookAt(new(55, 1, 0));
        host.Run(2);
        Assert.Equal(200, shown.mesh!.Vertices.Length);
        Assert.Equal(new Vector3(-3.65f, 2.5f, 0), shown.mesh.Vertices[75]);

        var engine = new Football.GoalNets();
        // The engine keeps both nets in one array, and the knots from 600 on are those of the net
        // at positive x.
        var right = engine.Vertices[600..].ToArray();
        goal.UpdateVertices(right);
        // the engine's net at rest hangs where this one was built
        Assert.Equal(0, Vector3.Distance(new(-3.65f, 2.5f, 0), shown.mesh.Vertices[75]), .1f);

        (right[0], right[1], right[2]) = (56, 1, 2);
        // The engine's order is x, z, height, so (56, 1, 2) lies (1, 2, 1) from the net at x 55,
        // and undoing its quarter turn gives (-1, 2, 1).
        goal.UpdateVertices(right);
        Assert.Equal(0, Vector3.Distance(new(-1, 2, 1), shown.mesh.Vertices[0]), 1e-4f);
    }
}
