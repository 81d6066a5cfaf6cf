namespace Platform.Tests.Physics;

public sealed class PhysicsTests : IDisposable
{
    private readonly TestHost host = TestHost.Headless();
    private readonly List<Hit> hits = [];

    public void Dispose() => host.Dispose();

    private static T Shape<T>(string name, Vector3 at = default, Vector3 euler = default, float scale = 1) where T : Collider, new()
    {
        var o = new SceneObject(name);
        (o.Transform.Position, o.Transform.Euler, o.Transform.LocalScale) = (at, euler, new(scale));
        return o.Add<T>();
    }

    private static Body Ball(Vector3 at, Vector3 velocity, float bounce = .6f)
    {
        var shape = Shape<SphereCollider>("ball", at);
        shape.radius = .11f;
        var body = shape.Owner.Add<Body>();
        (body.velocity, body.bounce) = (velocity, bounce);
        return body;
    }

    [Fact]
    public void A_ray_meets_every_shape_from_outside_nearest_first()
    {
        Shape<PlaneCollider>("ground");
        Shape<SphereCollider>("sphere", new(0, 8, 0));
        Shape<BoxCollider>("box", new(0, 6, 0), new(0, 45, 0), scale: 2);
        var rod = Shape<CapsuleCollider>("rod", new(0, 3, 0));
        (rod.from, rod.to, rod.radius) = (new(-1, 0, 0), new(1, 0, 0), .25f);
        var mesh = Shape<MeshCollider>("mesh", new(0, 1, 0));
        mesh.mesh = new Mesh { Vertices = [new(-1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(1, 0, -1)], Subs = [[0, 1, 2, 0, 2, 3]] };
        mesh.mesh.Changed();

        Platform.Physics.Ray(new(new(.3f, 10, 0), -Vector3.UnitY), 100, -1, hits);
        Assert.Equal(["sphere", "box", "rod", "mesh", "ground"], hits.Select(h => h.Object.Name));
        Assert.Equal([1.6f, 3, 6.75f, 9, 10], hits.Select(h => h.Distance), (a, b) => MathF.Abs(a - b) < .001f);
        Assert.All(hits, h => Assert.True(h.Normal.Y > .7f));
        Assert.Equal(.6f, hits[0].Normal.X, 3);

        rod.Owner.Layer = 3;
        Platform.Physics.Ray(new(new(0, 6, 0), -Vector3.UnitY), 5.5f, 1 << 3 | 1, hits); // begins within the box, ends above the ground
        Assert.Equal(["rod", "mesh"], hits.Select(h => h.Object.Name));
        Platform.Physics.Ray(new(new(0, 6, 0), -Vector3.UnitY), 5.5f, 1 << 3, hits);
        Assert.Equal("rod", hits.Single().Object.Name);
        Platform.Physics.Ray(new(new(0, -1, 0), Vector3.UnitY), 1.5f, -1, hits); // from behind
        Assert.Empty(hits);
    }

    [Theory]
    [InlineData(.8f, 1, 1.28)]
    [InlineData(.5f, 1, .5)]
    [InlineData(.8f, .5f, .32)]
    [InlineData(.8f, 0, 0)]
    public void A_dropped_ball_springs_back_as_high_as_both_surfaces_say(float bounce, float ground, double height)
    {
        Shape<PlaneCollider>("ground").bounce = ground;
        var ball = Ball(new(0, 2.11f, 0), Vector3.Zero, bounce);
        host.Until(() => ball.velocity.Y >= 0 && Clock.Now > .5f);
        var top = 0f;
        for (var i = 0; i < 70; i++)
        {
            host.Run(1);
            top = MathF.Max(top, ball.Transform.Position.Y - .11f);
        }
        Assert.Equal(height, top, .12);
    }

    [Fact]
    public void A_fast_ball_does_not_pass_through_a_thin_post()
    {
        var post = Shape<CapsuleCollider>("post", new(10, 0, 0));
        (post.to, post.radius) = (new(0, 2.4f, 0), .06f);
        var ball = Ball(new(0, 1, 0), new(35, 1, 0));
        host.Run(30);
        Assert.InRange(ball.velocity.X, -22, -20);
        Assert.InRange(ball.Transform.Position.X, 3, 9.9f);
    }

    [Fact]
    public void A_rolling_ball_comes_to_rest_on_the_ground()
    {
        Shape<PlaneCollider>("ground");
        var ball = Ball(new(0, .11f, 0), new(3, 0, 0));
        host.Run(60);
        Assert.InRange(ball.velocity.X, 1.5f, 2.5f);
        Assert.NotEqual(Quaternion.Identity, ball.Transform.Rotation);
        host.Run(240);
        Assert.Equal((0, .11), (Math.Round(ball.velocity.Length(), 2), Math.Round(ball.Transform.Position.Y, 2)));
    }

    [Fact]
    public void Balls_rest_without_losing_their_place()
    {
        Shape<PlaneCollider>("ground");
        Shape<BoxCollider>("wall", new(15, 0, 0)).size = new(1, 40, 400);
        var dice = new Rng(7);
        var balls = Enumerable.Range(0, 60).Select(i => Ball(new(0, .11f, i), new(dice.Range(-9f, 9f), dice.Range(0f, 5f), dice.Range(-9f, 9f)))).ToArray();
        for (var i = 0; i < 120; i++)
        {
            host.Run(5);
            Assert.All(balls, static b => Assert.True(float.IsFinite(b.Transform.Position.LengthSquared() + b.Transform.Rotation.LengthSquared())));
        }
    }

    [Fact]
    public void Kinematic_and_frozen_bodies_stay()
    {
        var (held, frozen) = (Ball(new(0, 5, 0), new(1, 2, 3)), Ball(new(9, 5, 0), new(1, 2, 3)));
        held.kinematic = true;
        (frozen.freeze, frozen.gravity) = (Freeze.Y | Freeze.Tilt, false);
        host.Run(60);
        Assert.Equal((new Vector3(0, 5, 0), new Vector3(1, 2, 3)), (held.Transform.Position, held.velocity));
        Assert.Equal(5, frozen.Transform.Position.Y);
        Assert.InRange(frozen.Transform.Position.X, 9.9f, 10.1f);
    }
}
