using System.Numerics;

namespace Football.Tests;

public class NetsTests
{
    private const int Left = 75, Back = 125, OtherNet = 200;

    [Theory]
    [InlineData(0, -55)]
    [InlineData(OtherNet, 55)]
    public void Corners_stand_where_the_goal_is(int net, float line)
    {
        // The left wall is on the left of whoever shoots at this goal.
        var nets = new GoalNets();
        var outwards = MathF.Sign(line);
        Assert.Equal(new Vector3(line, outwards * 3.65f, 2.5f), At(nets, net + Left));
        Assert.Equal(new Vector3(line + outwards * 2.3f, outwards * 3.65f, 2.5f), At(nets, net + Back), Near);
        Assert.Equal(new Vector3(line + outwards * 2.3f, -outwards * 3.65f, 0), At(nets, net + OtherNet - 1), Near);
    }

    [Fact]
    public void A_shot_bulges_its_own_net_which_then_hangs_still_again()
    {
        var nets = new GoalNets();
        var before = nets.Vertices.ToArray();
        var (touched, farthest) = (false, 0f);
        var ball = new Vector3(50, 0, 1.2f);
        for (var step = 0; step < 700; step++)
        {
            // The ball flies into the back of the net, drops there and lies still.
            var flying = ball.X < 57.1f;
            var velocity = flying ? new Vector3(25, 0, 0) : Vector3.Zero;
            ball += velocity * 0.01f;
            if (!flying) ball.Z = 0.13f;
            touched |= nets.Step(ball, velocity);
            for (var i = OtherNet; i < 2 * OtherNet; i++) farthest = Math.Max(farthest, nets.Vertices[i * 3]);
        }
        Assert.True(touched);
        Assert.InRange(farthest, 57.5f, 58.3f);
        Assert.Equal(before[..(3 * OtherNet)], nets.Vertices[..(3 * OtherNet)].ToArray());

        var calm = nets.Vertices.ToArray();
        nets.Step(ball, Vector3.Zero);
        Assert.Equal(calm, nets.Vertices.ToArray());
        for (var i = 3 * OtherNet; i < calm.Length; i++) Assert.Equal(before[i], calm[i], 0.1f);
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;

    private static Vector3 At(GoalNets nets, int vertex) =>
        new(nets.Vertices[vertex * 3], nets.Vertices[vertex * 3 + 1], nets.Vertices[vertex * 3 + 2]);
}
