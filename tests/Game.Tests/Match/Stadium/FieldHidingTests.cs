namespace Game.Tests.Match.Stadium;

public sealed class FieldHidingTests
{
    [Theory]
    [InlineData(12, 20, 0)]
    [InlineData(12, 10, 1)]
    [InlineData(28, 60, 1)]
    [InlineData(12, 20, 1, true)]
    public void A_stand_gives_way_when_it_is_near_and_before_the_ball(float stand, float ball, float alpha, bool onlyItsCorner = false)
    {
        using var match = new FieldMatch();
        var wall = new SceneObject("wall").Add<MeshRenderer>();
        wall.mesh = new Mesh { Vertices = [new(-5, -5, stand), new(5, 5, stand + 1)] };
        wall.mesh.Changed();
        if (onlyItsCorner)
            wall.Owner.Add<MeshCollider>().mesh = new Mesh { Vertices = [new(-5, -5, stand), new(-5, 4, stand), new(4, -5, stand)], Subs = [[0, 1, 2]] };
        wall.shared = [new Material("Halvorine/Stadium Diffuse")];
        var hiding = new SceneObject("hiding").Add<HideByDistance>();
        var door = new SceneObject("door").Add<MeshRenderer>();
        door.shared = wall.shared;
        (hiding.camera, hiding.hideWhenOccluded, hiding.partsOfFirst) = (match.View, [wall], [door]);
        match.View.Transform.Position = Vector3.Zero;
        match.Ball.Position = new(0, 0, ball);
        hiding.OnUpdate(match);
        Assert.All([wall, door], part => Assert.Equal(alpha, part.Block.Has("_Color") ? part.Block.Vector("_Color").W : 1));

        match.Ball.Position = new(0, 0, -ball);
        hiding.OnUpdate(match);
        Assert.Equal(1, wall.Block.Has("_Color") ? wall.Block.Vector("_Color").W : 1);
    }

    [Fact]
    public void A_ball_that_flies_into_the_far_stand_leaves_it_in_the_picture()
    {
        using var match = new FieldMatch(mode: 1);
        var stadium = Assets.Load<SceneObject>("Assets/Models/stadium/Stadium")!.Clone();
        var hiding = stadium.Find("hiding")!.Get<HideByDistance>()!;
        hiding.camera = match.View;
        match.View.Transform.Position = new(-48, 17.5f, 25);
        match.Ball.Position = new(-28, 4.6f, 41);
        hiding.OnUpdate(match);
        var stand = stadium.Find("lower_far")!.Get<Renderer>()!;
        Assert.Equal(1, stand.Block.Has("_Color") ? stand.Block.Vector("_Color").W : 1);
    }
}
