using System.Numerics;

namespace Football.Tests;

/// <summary>With the ball the user's men do what he means.</summary>
public class PlayTests
{
    [Fact]
    public void A_runner_takes_a_through_ball_in_the_space_before_him()
    {
        var reached = 0;
        for (var i = 0; i < 12; i++)
        {
            var user = new Trainee(0.5f, (ulong)i);
            user.GetBall(new(0, i - 6));
            var (man, match) = (user.Man!, user.Match);
            user.Steer(new(1, 0), 60);
            foreach (var other in man.Side.Other.Men) other.BusyUntil = int.MaxValue;
            user.Press(InputFunction.Longpass, 12);
            user.Release(InputFunction.Longpass);
            Assert.True(user.Until(() => match.Flight.Kicker == man, 60));
            var (runner, start) = (match.Flight.Receiver!, match.Flight.Receiver!.Position.X);
            user.Until(() => match.Flight.Over || !match.Live, 400);
            if (match.Owner == runner && runner.Position.X > start + 4) reached++;
        }
        Assert.InRange(reached, 10, 12);
    }

    [Fact]
    public void A_key_pressed_while_the_pass_is_under_way_is_obeyed_at_the_first_touch()
    {
        var user = new Trainee(0.5f, 1);
        user.GetBall(new(-20, 0));
        var (man, match) = (user.Man!, user.Match);
        user.SendOpponentsAway();
        var mate = man.Side.Men.Where(m => m != man && !m.IsKeeper)
            .MaxBy(m => match.Runs.Room(m) - 0.2f * MathF.Abs(Vector2.Distance(m.Position, man.Position) - 22))!;
        // The pass back has one addressee only.
        foreach (var other in man.Side.Men.Where(m => m != man && m != mate)) other.Put(new(-50, other.Slot * 3), 0);
        user.Steer(Vector2.Normalize(mate.Position - man.Position), 5);
        user.Press(InputFunction.Shortpass, 10);
        user.Release(InputFunction.Shortpass);
        Assert.True(user.Until(() => match.Flight.Kicker == man, 60));
        var receiver = match.Flight.Receiver!;
        user.Steer(Vector2.Normalize(man.Position - receiver.Position), 1);
        user.Press(InputFunction.Shortpass, 10);
        user.Release(InputFunction.Shortpass);
        Assert.True(receiver.BallTime > 0.6f, "the ball is still far away");
        Assert.True(user.Until(() => match.Flight.Kicker == receiver, 400));
        Assert.Equal(man, match.Flight.Receiver);
        Assert.True(match.Now - receiver.LastTouch < 2, "he plays it without stopping it");
    }

    [Fact]
    public void A_sprinter_turns_with_the_ball_within_a_second_and_a_half()
    {
        foreach (var degrees in new[] { 45, 90, 135, 180 })
        {
            var user = new Trainee(0, 3);
            user.GetBall(new(-30, 0));
            var man = user.Man!;
            foreach (var other in man.Side.Other.Men) other.BusyUntil = int.MaxValue;
            user.Press(InputFunction.Sprint, 0);
            user.Steer(new(1, 0), 210);
            var way = Calc.Direction(degrees * MathF.PI / 180);
            user.Steer(way, 150);
            Assert.Equal(man, user.Match.Owner);
            Assert.True(Vector2.Dot(man.Velocity, way) > 2.5f, $"after {degrees} degrees he runs {man.Velocity}");
        }
    }

    /// <summary>Two mates run up behind him: who taps the key means the near one, though the stick points a little closer to the other.</summary>
    [Theory]
    [InlineData(-6, 1, 4, 4, -17, 4)]
    [InlineData(-6, 4, 5, 0, -27, -4)]
    public void A_tap_passes_to_the_near_man(float x, float y, float runX, float runY, float farX, float farY)
    {
        var (match, man, mates) = Between(new(x, y), new(farX, farY));
        (mates[0].Velocity, mates[1].Velocity) = (new(runX, runY), new(6, 2));
        var order = new UserKicks(match).Make(man, InputFunction.Shortpass, 0.14f, new(new(-1, 0)), default);
        Assert.Equal(mates[0], order.Receiver);
        Assert.True(Vector2.Distance(order.Target, man.Position) > 2, $"{order.Target - man.Position}");
    }

    [Fact]
    public void A_short_pass_that_a_leg_keeps_from_its_man_goes_to_another_one_nearby()
    {
        var (match, man, mates) = Between(new(8, 0), new(3, 6.6f), new(14, -24));
        match.Sides[1].Men[5].Put(match.Ball.Ground + new Vector2(0.5f, 0), 0);
        var order = new KickOrder { Kind = KickKind.Short, Receiver = mates[0], Target = mates[0].Position, ByUser = true };
        Assert.Equal(mates[1], new UserKicks(match).PastLegs(man, order).Receiver);
    }

    /// <summary>The user's man has the ball, and there are only these mates, seen from him.</summary>
    private static (Match Match, Man Man, Man[] Mates) Between(params Vector2[] places)
    {
        var user = new Trainee(0.5f, 0);
        user.GetBall(default);
        user.SendOpponentsAway();
        var (match, man) = (user.Match, user.Man!);
        var mates = man.Side.Men.Where(m => m != man && !m.IsKeeper).ToArray();
        foreach (var mate in mates) mate.Put(new(-50, mate.Slot * 3 - 18), 0);
        for (var i = 0; i < places.Length; i++) mates[i].Put(man.Position + places[i], 0);
        return (match, man, mates);
    }
}
