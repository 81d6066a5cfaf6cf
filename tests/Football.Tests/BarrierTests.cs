using System.Numerics;

namespace Football.Tests;

/// <summary>Nobody runs through nets, posts and boards.</summary>
public class BarrierTests
{
    private const float Back = Pitch.HalfLength + Pitch.GoalDepth;

    private static Man Somebody() => new Match(new MatchSetup(SampleMatch.Config(5, 70, 70), 1)).Sides[0].Men[6];

    /// <summary>How near his middle comes to posts and nets.</summary>
    private static float Gap(Vector2 place)
    {
        place = Vector2.Abs(place);
        var side = Calc.DistanceToStretch(place, new(Pitch.HalfLength, Pitch.GoalHalfWidth), new(Back, Pitch.GoalHalfWidth), out _);
        return MathF.Min(side, Calc.DistanceToStretch(place, new(Back, 0), new(Back, Pitch.GoalHalfWidth), out _));
    }

    /// <summary>Out of the goal, into it, and round it from each side to each.</summary>
    [Fact]
    public void A_man_finds_his_way_round_the_net()
    {
        Vector2[] places =
        [
            new(56, 0), new(56.5f, 2.8f), new(58.3f, 0), new(58.2f, -3), new(56, 5),
            new(56.5f, -4.6f), new(54, 1), new(54.6f, 4.5f), new(45, 3), new(54, -9),
        ];
        foreach (var end in new[] { 1, -1 })
            foreach (var from in places)
                foreach (var to in places)
                {
                    var man = Somebody();
                    man.Put(from * end, 0);
                    var steps = 0;
                    for (; Vector2.Distance(man.Position, to * end) > 0.3f; steps++)
                    {
                        Assert.True(steps < 700, $"from {from} to {to} he is stuck at {man.Position}");
                        man.Go(to * end, 7);
                        Movement.Step(man, steps);
                        Assert.True(Gap(man.Position) > 0.2f, $"from {from} to {to} he is in the net at {man.Position}");
                    }
                }
    }

    /// <summary>A ball out of play, from the edge of the pitch.</summary>
    [Theory]
    [InlineData(55, 10, 20, 2, 1, false)]
    [InlineData(-55, -8, -25, 0, 0, false)]
    [InlineData(10, 36, 3, 15, 1, false)]
    [InlineData(50, 36, 12, 12, 2, false)] // where the boards cut the corner
    [InlineData(30, -36, 0, -12, 0, false)]
    [InlineData(0, -36, 0, -12, 0, true)] // before the benches
    [InlineData(55, 10, 20, 2, 8, true)] // over them
    public void A_low_ball_comes_back_from_the_boards(float x, float y, float wayX, float wayY, float up, bool passes)
    {
        var ball = new Ball(new(x, y), Ball.AirRadius) { Velocity = new(wayX, wayY, up) };
        for (var i = 0; i < 300; i++)
        {
            var before = ball.Position;
            ball.Advance();
            Barriers.Hold(ref ball, before);
        }
        var (endwards, sidewards) = (MathF.Abs(ball.Position.X), MathF.Abs(ball.Position.Y));
        Assert.Equal(passes, endwards > 59 || sidewards > 39.4f || endwards + sidewards > 96.5f);
    }

    /// <summary>He is told again and again to run on, as by a stick that is held.</summary>
    [Theory]
    [InlineData(40, 1, 1, 0, 56, 57, 0, 2)] // into the goal
    [InlineData(50, -4, 1, 1, 56, 57, 2, 3.5f)] // into its corner
    [InlineData(50, 10, 1, 0, 58, 59, 9, 11)]
    [InlineData(-50, 10, -1, 0.1f, -59, -58, 9, 14)]
    [InlineData(0, 20, 0, 1, -1, 1, 38, 39.4f)]
    [InlineData(40, -20, 1, -1, 54, 59, -39.4f, -36)] // where the boards cut the corner
    public void Who_runs_on_stops_at_net_and_boards(float x, float y, float wayX, float wayY, float left, float right, float low, float high)
    {
        var man = Somebody();
        man.Put(new(x, y), 0);
        for (var i = 0; i < 600; i++)
        {
            man.Go(man.Position + Vector2.Normalize(new(wayX, wayY)) * 9, 9);
            Movement.Step(man, i);
            Assert.True(Gap(man.Position) > 0.2f, $"he is in the net at {man.Position}");
        }
        Assert.InRange(man.Position.X, left, right);
        Assert.InRange(man.Position.Y, low, high);
    }

    [Theory]
    [InlineData(57, 50, 1)]
    [InlineData(55.5f, 59, 1)]
    [InlineData(57, 50, -1)]
    public void Who_stands_close_beside_the_net_does_not_set_out_the_wrong_way(float from, float to, int side)
    {
        var man = Somebody();
        man.Put(new(from, (Pitch.GoalHalfWidth + 0.4f) * side), 0);
        for (var i = 0; i < 40; i++)
        {
            man.Go(new(to, 0), 7);
            Movement.Step(man, i);
            Assert.True((man.Position.X - from) * (to - from) >= 0, $"he goes to {man.Position}");
        }
    }

    [Fact]
    public void In_whole_matches_nobody_is_ever_in_a_net_or_beyond_the_boards()
    {
        for (var seed = 1UL; seed <= 3; seed++)
        {
            var match = new Match(new MatchSetup(SampleMatch.Config(5, 70, 70), seed));
            while (!match.Periods.Over)
            {
                match.Events.Clear();
                match.Step();
                foreach (var man in match.Men)
                {
                    if (man.Off) continue;
                    Assert.True(Gap(man.Position) > 0.1f, $"match {seed}, step {match.Now}: {man.Position}");
                    Assert.True(MathF.Abs(man.Position.X) < 59 && MathF.Abs(man.Position.Y) < 39.4f, $"match {seed}, step {match.Now}: {man.Position}");
                }
            }
        }
    }
}
