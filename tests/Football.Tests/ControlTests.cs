using System.Numerics;

namespace Football.Tests;

/// <summary>A user at the keys, heard through messages alone.</summary>
public class ControlTests
{
    private static InputEvent Down(InputFunction key) => new() { Type = InputEventType.KeyDown, Func = key };

    private static InputEvent Up(InputFunction key) => new() { Type = InputEventType.KeyUp, Func = key };

    private static InputEvent[] Stick(Vector2 way) =>
    [
        new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = way.X * 0.5f },
        new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Vertical, Jaxisvalue = -way.Y * 0.5f },
    ];

    /// <summary>The user's man has the ball at his feet and nobody near him.</summary>
    private static FakeGame WithBall(string more = "", int after = 0)
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70, computerOnly: false, more));
        game.Ask(after);
        game.PlayUntil(() => game.Match.Live && game.Match.Owner is { } owner && owner == game.Match.User.Selected && game.Match.Pressure(owner) == 0);
        return game;
    }

    [Fact]
    public void A_stick_held_after_the_keepers_kick_does_not_lead_him_out_of_his_goal()
    {
        var game = WithBall();
        var keeper = game.Match.Owner!.Side.Keeper;
        var direction = keeper.Side.Direction;
        keeper.Put(new(-47 * direction, 0), 0);
        game.Match.Ball.Place(keeper.Position);
        game.Match.Keepers.Hold(keeper);
        game.Ask(60, Stick(new(direction, 0)));
        game.Ask(40, Down(InputFunction.Highpass));
        game.Ask(1, Up(InputFunction.Highpass));
        game.PlayUntil(() => game.Match.Flight is { Open: true } flight && flight.Kicker == keeper, 300);
        var from = keeper.Position.X * direction;
        game.PlayUntil(() => !game.Match.Flight.Open || game.Match.User.Selected != keeper, 400);
        Assert.InRange(keeper.Position.X * direction, -55, from + 1);
    }

    [Theory]
    [InlineData(InputFunction.Shortpass, OpCode.ScSfxShortPass)]
    [InlineData(InputFunction.Highpass, OpCode.ScSfxHighPass)]
    [InlineData(InputFunction.Longpass, OpCode.ScSfxLongPass)]
    [InlineData(InputFunction.Shot, OpCode.ScSfxShoot)]
    public void A_kick_starts_within_a_tenth_of_a_second_after_the_key_is_released(InputFunction key, OpCode cue)
    {
        var game = WithBall();
        var man = game.Match.Owner!;
        game.Ask(1, Stick(new(1, 0)));
        game.Ask(15, Down(key));
        Assert.False(man.Order.Waiting);
        var before = game.Messages.Count;
        game.Ask(10, Up(key));
        Assert.True(man.Action is BodyAction.InsidePass or BodyAction.Drive or BodyAction.Loft);
        game.PlayUntil(() => game.Match.Owner != man, 40);
        Assert.Contains(game.Messages[before..], m => m.Code == cue);
    }

    [Fact]
    public void The_ball_follows_the_stick_within_four_tenths_of_a_second()
    {
        foreach (var turn in new[] { 45, 90, 135 })
        {
            var game = WithBall();
            game.Ask(60, Stick(new(1, 0)));
            var man = game.Match.Owner!;
            var way = new Vector2(MathF.Cos(turn * MathF.PI / 180), MathF.Sin(turn * MathF.PI / 180));
            game.Ask(1, Stick(way));
            game.PlayUntil(() => Vector2.Dot(Vector2.Normalize(game.Match.Ball.GroundVelocity), way) > 0.9f, 40);
            Assert.Equal(man, game.Match.Owner);
        }
    }

    [Fact]
    public void Sliding_off_the_pass_button_makes_one_high_pass()
    {
        var game = WithBall();
        game.Ask(10, Down(InputFunction.Shortpass));
        game.Ask(10, Up(InputFunction.Shortpass), Down(InputFunction.Highpass));
        Assert.False(game.Match.Owner!.Order.Waiting);
        game.Ask(1, Up(InputFunction.Highpass));
        Assert.Equal(KickKind.Lofted, game.Match.Owner!.Order.Kind);
    }

    [Fact]
    public void The_receiver_is_selected_and_gets_the_ball_while_the_stick_rests()
    {
        var arrived = 0;
        for (var i = 0; i < 10; i++)
        {
            var game = WithBall();
            game.Ask(1 + i * 7);
            if (game.Match.Owner is not { } man) continue;
            var mate = man.Side.Men.Where(m => m != man && !m.IsKeeper).OrderBy(m => Vector2.Distance(m.Position, man.Position)).First();
            game.Ask(5, [.. Stick(Vector2.Normalize(mate.Position - man.Position)), Down(InputFunction.Shortpass)]);
            game.Ask(1, [.. Stick(Vector2.Normalize(mate.Position - man.Position)), Up(InputFunction.Shortpass)]);
            game.PlayUntil(() => game.Match.Flight.Kicker == man && game.Match.Flight.Kind == KickKind.Short, 60);
            game.Ask(35, Stick(default));
            Assert.Equal(game.Match.Flight.Receiver, game.Match.User.Selected);
            game.PlayUntil(() => !game.Match.Flight.Open || !game.Match.Live, 300);
            if (game.Match.Owner?.Side == man.Side) arrived++;
        }
        Assert.InRange(arrived, 7, 10);
    }

    /// <summary>The ball has sprung loose, and it isn't the user's man who gets to it.</summary>
    [Theory]
    [InlineData(InputFunction.Shortpass, 0, KickKind.Short)]
    [InlineData(InputFunction.Shot, 38, KickKind.Shot)]
    [InlineData(InputFunction.Shot, 0, KickKind.None)]
    internal void A_kick_asked_for_just_before_another_man_gets_the_ball_is_his(InputFunction key, float x, KickKind expected)
    {
        var user = new Trainee(0.5f, 1);
        user.GetBall(new(x, 0));
        var match = user.Match;
        user.SendOpponentsAway();
        match.Owner = null;
        match.Flight = new Flight { Kicker = match.Sides[1].Men[5], Kind = KickKind.Clear, Since = match.Now - 100, Deflected = true };
        match.Ball.Place(new(x, 0));
        match.NewPath();
        user.Press(key, 5);
        user.Release(key, 5);
        var mate = match.Sides[0].Men.First(m => m != user.Man && !m.IsKeeper);
        mate.Put(new(x, 0), 0);
        match.Touches.Take(mate);
        Assert.Equal(expected, mate.Order.Kind);
    }

    /// <summary>The stick that aimed the pass back is still held; a mate in the field runs on with it at once.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_stick_held_since_the_pass_does_not_lead_the_keeper_into_his_own_goal(bool keeper)
    {
        var game = WithBall();
        var (match, man) = (game.Match, game.Match.Owner!);
        var receiver = keeper ? man.Side.Keeper : man.Side.Men[2];
        foreach (var other in match.Men) other.Put(new(20, (other.Index - 11) * 3), 0);
        man.Put(new(-30, 0), Maths.Pi);
        receiver.Put(new(keeper ? -50 : -42, 0), 0);
        match.Ball.Place(new(-30.5f, 0));
        match.NewPath();
        game.Ask(5, [.. Stick(new(-1, 0)), Down(InputFunction.Shortpass)]);
        game.Ask(1, Up(InputFunction.Shortpass));
        game.PlayUntil(() => match.Owner == receiver, 400);
        var from = receiver.Position.X;
        game.Ask(keeper ? 200 : 60);
        Assert.Equal((true, receiver), (match.Live, match.Owner));
        if (!keeper)
        {
            Assert.True(receiver.Position.X < from - 1.5f, "he runs on");
            return;
        }
        Assert.InRange(receiver.Position.X, from - 1, from + 1);
        // Now it means him, also when it turns back.
        var aside = receiver.Position.Y;
        game.Ask(60, Stick(new(0, 1)));
        Assert.True(receiver.Position.Y > aside + 0.5f);
        var to = receiver.Position.X;
        game.Ask(60, Stick(new(-0.8f, 0.6f)));
        Assert.True(receiver.Position.X < to - 0.5f);
    }

    /// <summary>The user ran back with his stick held when his keeper got the ball, and plays it at once.</summary>
    [Theory]
    [InlineData(InputFunction.Shortpass)]
    [InlineData(InputFunction.Highpass)]
    [InlineData(InputFunction.Longpass)]
    [InlineData(InputFunction.Shot)]
    public void No_keeper_plays_the_ball_into_his_own_net(InputFunction key)
    {
        foreach (var caught in new[] { true, false })
            foreach (var x in new[] { -50, -40 })
            {
                var user = new Trainee(0.5f, 1);
                var (match, keeper) = (user.Match, user.Match.Sides[0].Keeper);
                GiveBall(user, keeper, new(x, 0.5f));
                if (caught) match.Keepers.Hold(keeper);
                user.Steer(default, 1);
                user.Steer(new(-1, 0), 5);
                user.Press(key, 30);
                user.Release(key);
                Assert.True(user.Until(() => match.Flight is { Open: true } flight && flight.Kicker == keeper, 300));
                user.Wait(400);
                Assert.Empty(match.Periods.Goals);
            }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_runs_into_his_own_net_with_the_ball(bool sprints)
    {
        var user = new Trainee(0.5f, 1);
        var (match, back) = (user.Match, user.Match.Sides[0].Men[2]);
        GiveBall(user, back, new(-40, 0.5f));
        match.Sides[0].Keeper.Put(new(-45, 15), 0);
        if (sprints) user.Press(InputFunction.Sprint, 1);
        user.Steer(new(-1, 0), 1);
        Assert.True(user.Until(() => back.Position.X < -51, 600));
        user.Wait(300);
        Assert.Empty(match.Periods.Goals);
    }

    private static void GiveBall(Trainee user, Man man, Vector2 at)
    {
        user.GetBall(new(-20, 0));
        user.SendOpponentsAway();
        man.Put(at, Maths.Pi);
        user.Match.Owner = null;
        user.Match.Ball.Place(at - new Vector2(0.3f, 0));
        user.Match.NewPath();
        user.Match.Touches.Take(man);
    }

    [Fact]
    public void A_keeper_runs_on_across_his_box_with_a_stick_held_since_the_pass()
    {
        var game = WithBall();
        var (match, man) = (game.Match, game.Match.Owner!);
        var keeper = man.Side.Keeper;
        foreach (var other in match.Men) other.Put(new(20, (other.Index - 11) * 3), 0);
        man.Put(new(-46, 18), -Maths.Pi / 2);
        keeper.Put(new(-47, 0), 0);
        match.Ball.Place(new(-46, 17.5f));
        match.NewPath();
        game.Ask(5, [.. Stick(new(0, -1)), Down(InputFunction.Shortpass)]);
        game.Ask(1, Up(InputFunction.Shortpass));
        game.PlayUntil(() => match.Owner == keeper, 400);
        var from = keeper.Position.Y;
        game.Ask(80);
        Assert.True(keeper.Position.Y < from - 1.5f);
    }

    [Fact]
    public void While_a_pass_is_charged_the_stick_aims_it_and_the_man_runs_on()
    {
        var game = WithBall();
        game.Ask(80, Stick(new(1, 0)));
        var man = game.Match.Owner!;
        game.Ask(40, [.. Stick(new(0, 1)), Down(InputFunction.Shortpass)]);
        Assert.True(man.Velocity.X > 4, $"{man.Velocity}");
        game.Ask(1, Up(InputFunction.Shortpass));
        Assert.True(man.Order.Target.Y > man.Position.Y + 2);
    }

    [Fact]
    public void A_pass_still_being_charged_gets_away_from_the_man_who_steps_in()
    {
        for (var i = 0; i < 8; i++)
        {
            var game = WithBall("\"match_difficulty\" \"0\"", i * 60);
            var (match, man) = (game.Match, game.Match.Owner!);
            var opponent = match.Sides[1].Men[9];
            opponent.Put(match.Ball.Ground + man.Front * 1.2f, Calc.Angle(-man.Front));
            opponent.Job = Job.Press;
            game.Ask(0, Down(InputFunction.Shortpass));
            game.PlayUntil(() => match.Owner != man, 1000);
            Assert.Equal((man, KickKind.Short), (match.Flight.Kicker, match.Flight.Kind));
        }
    }

    /// <summary>However long the key is held.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(45)]
    public void A_kick_off_without_a_direction_goes_to_the_man_beside_the_ball(int held)
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70, computerOnly: false));
        game.PlayUntil(() => game.Match.Restarts is { Stage: Stage.Ready, Kind: GameMode.KickOff });
        var taker = game.Match.User.Selected!;
        var partner = taker.Side.Men.Where(m => m != taker).MinBy(m => m.Position.Length());
        game.Ask(held, Down(InputFunction.Shortpass));
        game.Ask(1, Up(InputFunction.Shortpass));
        game.PlayUntil(() => game.Match.Live, 100);
        Assert.Equal((taker, partner), (game.Match.Flight.Kicker, game.Match.Flight.Receiver));
    }

    [Fact]
    public void A_simple_player_keeps_the_ball_and_gets_his_shots()
    {
        int shots = 0, passes = 0, completed = 0;
        for (var i = 0; i < 4; i++)
        {
            var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70, computerOnly: false, more: $"\"x\" \"{i}\""));
            var user = new ScriptedUser(game.Engine);
            while (!game.Match.Periods.Over) user.Play(2);
            var counts = game.Match.Sides[0].Counts;
            shots += counts.Shots;
            passes += counts.Passes;
            completed += counts.PassesCompleted;
        }
        Assert.InRange(shots, 2, 40);
        Assert.InRange(completed / (float)passes, 0.55f, 1);
    }

    [Fact]
    public void The_keys_are_always_those_for_the_side_that_has_the_ball()
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70, computerOnly: false));
        var user = new ScriptedUser(game.Engine);
        while (!game.Match.Periods.Over)
        {
            user.Play(20);
            if (game.Match is not { Live: true, Owner: { } owner }) continue;
            var told = game.Messages.FindLast(m => m.Code == OpCode.ScTeamOffDefTransition)!;
            Assert.Equal(owner.Side.Index == 0 ? 1 : 0, told.As<IntValues>().Values[1]);
        }
    }

    [Theory]
    [InlineData(0, 12)]
    [InlineData(1, 25)]
    public void Nobody_keeps_the_ball_by_standing_or_running_in_circles(float pace, int seconds)
    {
        for (var i = 0; i < 12; i++)
        {
            var game = WithBall($"\"x\" \"{i}\"", 500 + i * 40);
            var (match, kept) = (game.Match, 0);
            for (; match.Live && (match.Owner ?? match.Holder)?.Side != match.Sides[1]; kept++)
                game.Ask(1, Stick(pace * new Vector2(MathF.Cos(kept * 0.01f), MathF.Sin(kept * 0.01f))));
            Assert.InRange(kept, 0, seconds * 100);
        }
    }

    [Fact]
    public void A_drawn_free_kick_flies_through_the_point_with_its_bend()
    {
        var match = Kicked(0.8f);
        Assert.True(match.Ball.Spin.Z < 0, "bowed to the left it bends right");
        Assert.Equal(KickKind.Shot, match.Flight.Kind);
    }

    [Fact]
    public void A_free_kick_charged_longer_flies_faster() =>
        Assert.True(Kicked(0, 2.2f).Ball.Speed > Kicked(0, 0.3f).Ball.Speed + 2);

    private static Match Kicked(float angle, float height = 1.5f)
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70, computerOnly: false));
        game.Ask(400);
        game.Match.Restarts.Stop(GameMode.FreeKick, game.Match.Sides[0], new(34, 3));
        game.PlayUntil(() => game.Match.Restarts.Stage == Stage.Ready);
        Assert.Equal([game.Match.Restarts.Taker.EngineId], [game.Match.User.Selected!.EngineId]);
        game.Ask(300);
        Assert.Equal(Stage.Ready, game.Match.Restarts.Stage);
        game.Send(OpCode.CsHvInput, new HvInput { Func = InputFunction.Shot, Vec = { 55, -3, height, 0, 0, 1 }, Angle = angle });
        game.PlayUntil(() => game.Match.Live, 300);
        return game.Match;
    }
}
