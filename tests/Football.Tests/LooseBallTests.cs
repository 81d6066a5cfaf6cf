using System.Numerics;

namespace Football.Tests;

/// <summary>How the user's man comes to a ball that he doesn't have yet.</summary>
public class LooseBallTests
{
    private static readonly Vector2 East = new(1, 0);

    /// <summary>His man runs, and an opponent comes towards him for the same ball.</summary>
    private static (Trainee User, Man Man) Running(Vector2 ball, Vector2 velocity)
    {
        var user = new Trainee(0.5f, 1);
        user.GetBall(default);
        user.SendOpponentsAway();
        var (match, man) = (user.Match, user.Man!);
        match.Ball.Place(new(0, 30));
        match.Owner = null;
        match.Flight = default;
        foreach (var mate in man.Side.Men.Where(m => m != man)) mate.Put(new(-45, mate.Slot * 3 - 15), 0);
        man.Put(default, 0);
        user.Steer(East, 60);
        match.Ball.Place(man.Position + ball);
        match.Ball.Velocity = new(velocity, 0);
        match.NewPath();
        var opponent = match.Sides[1].Men[6];
        opponent.Put(man.Position + ball + new Vector2(5, 0), MathF.PI);
        opponent.BusyUntil = 0;
        return (user, man);
    }

    [Theory]
    [InlineData(1.5f, 1.2f, 0, 0, true)]
    [InlineData(1, -1.4f, 0, 0, true)]
    [InlineData(1.5f, 2.2f, 0, -3, true)]
    [InlineData(3, 1, -4, 0, true)]
    [InlineData(-1.5f, -0.8f, 0, 0, false)]
    public void A_loose_ball_within_a_step_is_taken_along_in_the_direction_held(float x, float y, float velocityX, float velocityY, bool expected)
    {
        var (user, man) = Running(new(x, y), new(velocityX, velocityY));
        var taken = user.Until(() => user.Match.Owner is not null, 80) && user.Match.Owner == man;
        Assert.Equal(expected, taken);
        if (!taken) return;
        user.SendOpponentsAway();
        user.Wait(60);
        Assert.Equal(man, user.Match.Owner);
        Assert.True(Vector2.Dot(Vector2.Normalize(man.Velocity), East) > 0.9f && man.Velocity.Length() > 3, $"{man.Velocity}");
    }

    /// <summary>An opponent's pass has nearly come to rest on his way.</summary>
    [Fact]
    public void Who_sprints_onto_a_slow_ball_takes_it_along_and_does_not_run_past_it()
    {
        var (user, man) = Running(new(0, 30), default);
        var match = user.Match;
        user.SendOpponentsAway();
        user.Press(InputFunction.Sprint, 0);
        var taken = 0;
        for (var i = 0; i < 40; i++)
        {
            man.Put(new(0, i % 10), 0);
            man.Velocity = new(7.5f, 0);
            match.Owner = null;
            match.LastToucher = match.Sides[1].Men[5];
            match.Flight = new Flight { Kicker = match.LastToucher, Kind = KickKind.Short, Since = match.Now - 100 };
            match.Ball.Place(man.Position + new Vector2(4, 0));
            match.Ball.Velocity = new(i % 4, 0, 0);
            match.NewPath();
            if (user.Until(() => match.LastToucher == man, 150) && match.Owner == man) taken++;
            user.Wait(40);
        }
        Assert.InRange(taken, 36, 40);
    }

    /// <summary>An opponent stands beside the mate for whom a through ball is meant; the stick stays where it pointed for the pass.</summary>
    [Fact]
    public void The_receiver_of_a_through_ball_takes_it_in_his_run_instead_of_coming_back()
    {
        var runs = Enumerable.Range(1, 16).Select(static seed => RunToThroughBall((ulong)seed)).OfType<float>().ToList();
        Assert.InRange(runs.Count, 4, 16);
        Assert.All(runs, static metres => Assert.InRange(metres, 0, 20));
        Assert.InRange(runs.Average(), 1, 20);
    }

    /// <summary>Null when the opponent is first at the ball.</summary>
    private static float? RunToThroughBall(ulong seed)
    {
        var user = new Trainee(0.5f, seed);
        user.GetBall(new(-5, 0));
        user.SendOpponentsAway();
        var (match, man) = (user.Match, user.Man!);
        foreach (var other in man.Side.Men.Where(m => m != man)) other.Put(new(-45, other.Slot * 3 - 15), 0);
        var mate = man.Side.Men.Last(m => m != man);
        mate.Put(man.Position + new Vector2(16, 2), 0);
        var opponent = match.Sides[1].Men[6];
        opponent.Put(mate.Position + new Vector2(0.9f, -1.8f), MathF.PI);
        opponent.BusyUntil = 0;
        user.Steer(East, 1);
        user.Press(InputFunction.Sprint, 1);
        user.Press(InputFunction.Longpass, 8);
        user.Release(InputFunction.Longpass);
        Assert.True(user.Until(() => match.Flight is { Open: true, Kind: KickKind.Through } pass && pass.Receiver == mate, 100));
        var from = mate.Position.X;
        return user.Until(() => match.Owner == mate, 300) ? mate.Position.X - from : null;
    }
}
