namespace Game.Tests.Match.Stadium;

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
        new SceneObject("camera").Add<Platform.Camera>().Transform.Position = new(50, 1, -10);
        Platform.Camera.Main!.Transform.LookAt(new(55, 1, 0));
        host.Run(2);
        Assert.Equal(200, shown.mesh!.Vertices.Length);
        Assert.Equal(new Vector3(-3.65f, 2.5f, 0), shown.mesh.Vertices[75]);

        var engine = new Football.GoalNets();
        var right = engine.Vertices[600..].ToArray();
        goal.UpdateVertices(right);
        // the engine's net at rest hangs where this one was built
        Assert.Equal(0, Vector3.Distance(new(-3.65f, 2.5f, 0), shown.mesh.Vertices[75]), .1f);

        (right[0], right[1], right[2]) = (56, 1, 2);
        goal.UpdateVertices(right);
        Assert.Equal(0, Vector3.Distance(new(-1, 2, 1), shown.mesh.Vertices[0]), 1e-4f);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Without_the_engine_a_ball_pushes_the_back_out_only_from_inside_and_the_frame_holds(bool isInGoal, bool bulges)
    {
        using var host = TestHost.Headless();
        var net = new SceneObject("net");
        var shown = net.Add<MeshRenderer>();
        var goal = net.Add<GoalNet>();
        var (knots, atRest) = (shown.mesh!.Vertices, shown.mesh.Vertices.ToArray());
        for (var step = 0; step < 5; step++) goal.Simulate(new(0, 1.25f, 3), default, .02f, ballTouchesNet: true, isInGoal);

        const int middleOfBack = 125 + 2 * 15 + 7;
        Assert.Equal(bulges, knots[middleOfBack].Z > 2.6f);
        // crossbar, the left post and the ground behind
        Assert.All([.. Enumerable.Range(60, 15), 75, 80, 85, 90, .. Enumerable.Range(185, 15)], i => Assert.Equal(atRest[i], knots[i]));
    }
}
