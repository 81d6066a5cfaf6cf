using System.Numerics;

namespace Football.Tests;

/// <summary>Neither men nor the ball pass through somebody.</summary>
public class BodyTests
{
    /// <summary>Alone on the way to the goal, but for an opponent who stands or lies there.</summary>
    private static (Trainee User, Man Carrier, Man Body) Meeting(int side)
    {
        var user = new Trainee(0.5f, 1);
        var match = user.Match;
        match.Restarts.GoOn(GameMode.Normal, match.Sides[side], default);
        user.Wait(1);
        var carrier = match.Owner!;
        var body = match.Sides[1 - side].Men[5];
        foreach (var man in match.Men.Where(m => m != carrier && m != body))
        {
            man.Put(new(-50 * carrier.Side.Direction, man.Index * 2 - 22), 0);
            man.BusyUntil = int.MaxValue;
        }
        body.Put(carrier.Position + new Vector2(5 * carrier.Side.Direction, 0.1f), 1);
        body.BusyUntil = match.Now + 300;
        return (user, carrier, body);
    }

    [Theory]
    [InlineData(0, BodyAction.Slide)]
    [InlineData(0, BodyAction.Stumble)]
    [InlineData(1, BodyAction.Slide)]
    [InlineData(1, BodyAction.FallForward)]
    internal void Nobody_leads_the_ball_through_a_man_who_lies_or_stumbles(int side, BodyAction action)
    {
        var (user, carrier, body) = Meeting(side);
        var match = user.Match;
        body.Act(action, 1, 300, default);
        carrier.Way = new(carrier.Side.Direction, 0);
        var nearest = 9f;
        for (var step = 0; step < 250; step++)
        {
            (carrier.NextThought, carrier.WayPace) = (int.MaxValue, 6);
            if (side == 0) user.Steer(new(1, 0), 1);
            else user.Wait(1);
            var gap = match.Ball.Ground - body.Position;
            if (action != BodyAction.Stumble) gap -= body.Front * Math.Clamp(Vector2.Dot(gap, body.Front), -0.5f, 0.5f);
            nearest = MathF.Min(nearest, gap.Length());
        }
        Assert.InRange(nearest, 0.2f, 2);
        if (side == 1) Assert.True(match.Owner == carrier && carrier.Position.X * carrier.Side.Direction > 7, $"{carrier.Position}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ball_against_the_middle_of_a_body_does_not_come_out_behind_it(bool shot)
    {
        var bounced = 0;
        for (var i = 0; i < 12; i++)
        {
            var (user, carrier, body) = Meeting(0);
            var match = user.Match;
            body.BusyUntil = 0;
            match.Owner = null;
            match.Ball.Place(body.Position - new Vector2(3, 0));
            match.Ball.Velocity = new(22 + 0.2f * i, 0, 0);
            match.Flight = new Flight { Kicker = carrier, Kind = shot ? KickKind.Shot : KickKind.Short, Since = match.Now - 100, Target = new(30, 0) };
            match.NewPath();
            if (!user.Until(() => match.LastToucher == body, 60) || match.Owner == body) continue;
            bounced++;
            Assert.True(match.Ball.Velocity.X < 0, $"{match.Ball.Velocity}");
        }
        Assert.True(bounced > 3, $"{bounced}");
    }

    /// <summary>The carrier waits for him with the ball at his feet, or runs straight at him and loses it.</summary>
    [Theory]
    [InlineData(200)]
    [InlineData(800)]
    public void Two_men_at_the_ball_do_not_go_on_standing_in_each_other(int run)
    {
        var (together, met) = (0, 0);
        for (var seed = 0ul; seed < 16; seed++)
        {
            var user = new Trainee(0.25f, seed);
            var match = user.Match;
            user.GetBall(new(-5, 0));
            for (var (step, now, longest) = (0, 0, 0); step < 800 && match.Live && user.Man is { } man; step++)
            {
                user.Steer(step < run ? new(match.Sides[0].Direction, 0) : default, 1);
                var near = match.Sides[1].Men.MinBy(m => Vector2.Distance(m.Position, man.Position))!;
                var gap = Vector2.Distance(near.Position, man.Position);
                if (gap < 1.4f) met++;
                var atBall = Vector2.Distance(match.Ball.Ground, man.Position) < 0.7f;
                now = atBall && gap < 0.68f && near.Velocity.Length() + man.Velocity.Length() < 2 ? now + 1 : 0;
                together += Math.Max(now - longest, 0);
                longest = Math.Max(now, longest);
            }
        }
        Assert.True(met > 1000 && together < 300, $"{together} of {met}");
    }

    /// <summary>He stands in the way of a keeper who carries the ball forward, or runs at him.</summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(6, 8)]
    public void Keepers_with_the_ball_in_hand_and_opponents_keep_clear_of_each_other(float ahead, float pace)
    {
        var (user, _, _) = Meeting(0);
        var match = user.Match;
        var (keeper, opponent) = (match.Sides[1].Keeper, match.Sides[0].Men[10]);
        var forward = new Vector2(keeper.Side.Direction, 0);
        keeper.Put(keeper.Side.OwnGoal + forward * 3, Calc.Angle(forward));
        opponent.Put(keeper.Position + forward * ahead, Calc.Angle(-forward));
        opponent.Velocity = forward * -pace;
        match.Owner = null;
        match.Ball.Place(keeper.Position);
        match.Keepers.Hold(keeper);
        var nearest = 9f;
        for (var step = 0; step < 350 && match.Holder == keeper; step++)
        {
            if (pace > 0) opponent.Cross(keeper.Position, pace);
            else opponent.Go(opponent.Position, 0);
            match.Step();
            nearest = MathF.Min(nearest, Vector2.Distance(opponent.Position, keeper.Position));
        }
        Assert.InRange(nearest, 0.9f, 2);
    }
}
