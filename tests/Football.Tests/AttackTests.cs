/*
 * Plays short scenes in which a Trainee acts as the user: he gets the ball, men are put in place,
 * the stick and keys are worked, and the match runs on until something happens. Unopposed,
 * PassAhead and Arrives hold the common set-ups. Scenes use fixed seeds, so they can be repeated.
 * Until tells whether its condition came true within the given time, so a pass that never arrives
 * ends in a failed assertion. The user's side is Sides[0] and attacks towards positive x.
 */
using System.Numerics;

namespace Football.Tests;

/// <summary>The user has the ball.</summary>
public class AttackTests
{
    /// <summary>
    /// Gives him the ball at a chosen place with the opponents out of the way, so the outcome
    /// depends on his own side only.
    /// </summary>
    private static Trainee Unopposed(Vector2 at)
    {
        var trainee = new Trainee(0.5f, 1);
        trainee.GetBall(at);
        trainee.SendOpponentsAway();
        return trainee;
    }

    /// <summary>Plays the ball to a mate who stands so far ahead.</summary>
    private static Man PassAhead(Trainee trainee, InputFunction key, float metres)
    {
        var man = trainee.Man!;
        // Puts the others far back, spread by slot (slot 4 at y = 12), so that one mate alone is
        // left as a target ahead.
        foreach (var other in man.Side.Men.Where(m => m != man)) other.Put(new(-50, other.Slot * 3), 0);
        var mate = man.Side.Men.Last(m => m != man);
        // An angle of pi looks towards negative x, back at the passer.
        mate.Put(man.Position + new Vector2(metres, 0), MathF.PI);
        // The stick is set before the key so that the pass has a direction. It still points
        // forward when this method returns, and callers build on that.
        trainee.Steer(new(1, 0), 0);
        trainee.Press(key, 3);
        trainee.Release(key, 15);
        return mate;
    }

    /// <summary>
    /// Each measured lag must keep both limits; one slow kick fails the situation.
    /// </summary>
    [Theory]
    [InlineData("sprinting")]
    [InlineData("turning")]
    [InlineData("turning in a sprint")]
    [InlineData("just received")]
    public void The_leg_moves_at_once_and_the_ball_leaves_within_a_fifth_of_a_second(string situation) =>
        Assert.All(LagDrill.Measure(situation, 32), lag => Assert.True(lag is { Leg: <= 2, Ball: <= 20 }, $"{lag}"));

    [Theory]
    [InlineData(InputFunction.Shortpass, 14)]
    [InlineData(InputFunction.Highpass, 22)]
    [InlineData(InputFunction.Highpass, 35)]
    public void A_free_receiver_lets_the_ball_come_and_takes_it_where_the_stick_points(InputFunction key, float metres)
    {
        var trainee = Unopposed(new(-20, 0));
        var mate = PassAhead(trainee, key, metres);
        Assert.True(trainee.Until(() => trainee.Match.LastToucher == mate, 400));
        // Remembers where he first touched the ball. After the wait he must still own it and have
        // gone 2.5 to 8 metres forward, the way the stick points.
        var place = mate.Position;
        trainee.Wait(120);
        Assert.Equal(mate, trainee.Match.Owner);
        Assert.InRange(mate.Position.X - place.X, 2.5f, 8);
    }

    /// <summary>
    /// Rows without a third value use speed 0, an opponent who stands still. Chance plays a part,
    /// so at least 9 of 12 seeds must succeed.
    /// </summary>
    [Theory]
    [InlineData(InputFunction.Highpass, 2.2f)]
    [InlineData(InputFunction.Highpass, 2.2f, 4)]
    [InlineData(InputFunction.Highpass, 3.5f)]
    [InlineData(InputFunction.Longpass, 2.2f)]
    [InlineData(InputFunction.Longpass, 3.5f)]
    public void High_and_through_balls_get_past_an_opponent_close_before_the_passer(InputFunction key, float gap, float speed = 0) =>
        Assert.InRange(Enumerable.Range(1, 12).Count(seed => Arrives(key, gap, speed, (ulong)seed)), 9, 12);

    /// <summary>
    /// Tells whether the mate 25 metres ahead is the next to touch the ball after the passer, with
    /// an opponent set down just before the kick.
    /// </summary>
    private static bool Arrives(InputFunction key, float gap, float speed, ulong seed)
    {
        var trainee = new Trainee(0.5f, seed);
        trainee.GetBall(new(-20, 0));
        trainee.SendOpponentsAway();
        var (match, man) = (trainee.Match, trainee.Man!);
        foreach (var other in man.Side.Men.Where(m => m != man)) other.Put(new(-50, other.Slot * 3), 0);
        var mate = man.Side.Men.Last(m => m != man);
        mate.Put(man.Position + new Vector2(25, 0), 0);
        trainee.Steer(new(1, 0), 0);
        trainee.Press(key, 15);
        // Placed only after the key has been held, because the ball moves meanwhile and the gap is
        // measured from where it is now.
        var opponent = match.Sides[1].Men.Last();
        opponent.Put(match.Ball.Ground + new Vector2(gap, 0), MathF.PI);
        opponent.Velocity = new(-speed, 0);
        // BusyUntil is a time of the match, so 0 is over and he may act at once.
        opponent.BusyUntil = 0;
        trainee.Release(key);
        // The result needs no check: if time runs out the passer is still the last toucher, and
        // the comparison below gives false.
        trainee.Until(() => match.LastToucher != man, 600);
        return match.LastToucher == mate;
    }

    [Fact]
    public void A_pass_to_a_man_who_is_running_back_stops_him()
    {
        var trainee = Unopposed(new(0, 0));
        var (match, man) = (trainee.Match, trainee.Man!);
        var mate = man.Side.Men.Last(m => m != man);
        mate.Put(new(0, 20), MathF.PI);
        mate.Velocity = new(-7, 0);
        // Asks for the order directly without running the match, so only the choice of receiver
        // and target is tested.
        var order = new UserKicks(match).Make(man, InputFunction.Shortpass, 0.5f, new(new(0, 1)), default);
        Assert.Equal(mate, order.Receiver);
        // He runs at 7 metres a second towards negative x. A target that led him for a whole
        // second would lie near -7; this one must stay within 3 metres of him.
        Assert.InRange(order.Target.X, -3, 0);
    }

    /// <summary>He has run to the touchline and let go of the arrows; both mates stand behind his back, the nearer one beside an opponent.</summary>
    [Fact]
    public void A_pass_without_an_arrow_goes_to_a_free_mate_instead_of_into_touch()
    {
        var trainee = Unopposed(new(0, 25));
        var (match, man) = (trainee.Match, trainee.Man!);
        foreach (var other in man.Side.Men.Where(m => m != man)) other.Put(new(-50, other.Slot * 3 - 15), 0);
        var (marked, free) = (man.Side.Men[^1], man.Side.Men[^2]);
        // Runs him to the line first, since the mates are then placed relative to where he ends
        // up.
        trainee.Steer(new(0, 1), 40);
        marked.Put(man.Position + new Vector2(-2, -9), 0);
        free.Put(man.Position + new Vector2(6, -12), 0);
        // The marked mate is about 9.2 metres away and the free one 13.4. This opponent stands 3
        // metres from the nearer mate and close to the line of a pass to him, so distance alone
        // must not decide.
        match.Sides[1].Men[5].Put(man.Position + new Vector2(-1.5f, -6), 0);
        match.Sides[1].Men[5].BusyUntil = 0;
        trainee.Steer(default, 5);
        trainee.Press(InputFunction.Shortpass, 5);
        trainee.Release(InputFunction.Shortpass);
        Assert.True(trainee.Until(() => match.Flight.Kicker == man, 60));
        // Checks whom the pass was meant for; the next line checks that he also gets it.
        Assert.Equal(free, match.Flight.Receiver);
        Assert.True(trainee.Until(() => match.LastToucher == free, 300));
    }

    [Fact]
    public void A_tapped_through_ball_of_the_foremost_man_still_means_a_mate_and_gets_there()
    {
        var trainee = Unopposed(new(0, 0));
        var (match, man) = (trainee.Match, trainee.Man!);
        foreach (var other in man.Side.Men.Where(m => m != man)) other.Put(new(-50, other.Slot * 3), 0);
        var mate = man.Side.Men.Last(m => m != man);
        // Six metres behind the passer while the stick points forward, so nobody stands in the
        // direction of the pass.
        mate.Put(new(-6, 10), 0);
        trainee.Steer(new(1, 0), 0);
        trainee.Press(InputFunction.Longpass, 1);
        trainee.Release(InputFunction.Longpass);
        Assert.True(trainee.Until(() => match.Owner == mate, 400));
    }

    [Fact]
    public void A_keeper_waits_until_the_man_before_him_has_gone_away()
    {
        var trainee = Unopposed(new(0, 0));
        var (match, keeper) = (trainee.Match, trainee.Match.Sides[0].Keeper);
        match.Keepers.Hold(keeper);
        var mate = keeper.Side.Men.Last(m => m != keeper);
        mate.Put(keeper.Position + new Vector2(1, 0), 0);
        // Keeps the mate in the keeper's way for 60 steps. The key presses below take 45, so the
        // keeper must still hold the ball after them.
        mate.BusyUntil = match.Now + 60;
        trainee.Steer(new(1, 0), 0);
        trainee.Press(InputFunction.Shortpass, 5);
        trainee.Release(InputFunction.Shortpass, 40);
        Assert.Equal(keeper, match.Holder);
        Assert.True(trainee.Until(() => match.Flight is { Open: true, FromHands: true }, 150));
        trainee.Wait(40);
        // Some time after the throw or kick nobody else has touched the ball, so it did not hit
        // the man in front.
        Assert.Equal(keeper, match.LastToucher);
    }

    [Fact]
    public void A_high_ball_is_shot_even_if_the_key_is_still_held()
    {
        var trainee = Unopposed(new(20, 0));
        var mate = PassAhead(trainee, InputFunction.Highpass, 22);
        // The key goes down while the ball is in the air and is never released, yet the mate's
        // first touch must be a shot.
        trainee.Press(InputFunction.Shot, 1);
        Assert.True(trainee.Until(() => trainee.Match.LastToucher == mate, 400));
        Assert.Equal(KickKind.Shot, trainee.Match.Flight.Kind);
    }

    [Fact]
    public void A_pass_asked_for_while_he_runs_after_the_ball_is_played_when_he_gets_there()
    {
        var trainee = Unopposed(new(0, 0));
        var (match, man) = (trainee.Match, trainee.Man!);
        // Makes the ball free in a fixed order: no owner, the new place, a path from there, and
        // then a plan of the side based on that path.
        match.Owner = null;
        match.Ball.Place(new(4, 0));
        match.NewPath();
        match.Tactics.Replan(man.Side);
        trainee.Wait(5);
        // The stick points aside and not at the ball, yet he must still reach it and play the
        // pass.
        trainee.Steer(new(0, 1), 0);
        trainee.Press(InputFunction.Shortpass, 8);
        trainee.Release(InputFunction.Shortpass);
        Assert.True(trainee.Until(() => match.Flight.Open && match.Flight.Kicker == man, 200));
    }

    [Fact]
    public void Somebody_else_goes_for_a_free_ball_from_which_the_user_leads_his_man_away()
    {
        var trainee = Unopposed(new(0, 0));
        var (match, man) = (trainee.Match, trainee.Man!);
        match.Owner = null;
        match.Ball.Place(new(5, 0));
        match.NewPath();
        match.Tactics.Replan(man.Side);
        trainee.Steer(new(-1, 0), 0);
        // The pattern also rules out a ball without an owner, so a mate must really have taken it.
        Assert.True(trainee.Until(() => match.Owner is { } owner && owner != man, 230));
    }

    [Fact]
    public void Forwards_keep_up_with_a_break()
    {
        var trainee = Unopposed(new(0, 28));
        var man = trainee.Man!;
        // Sprint is pressed and not released, so he runs at full pace down the wing.
        trainee.Press(InputFunction.Sprint, 0);
        trainee.Steer(new(1, 0), 1);
        Assert.True(trainee.Until(() => man.Position.X > 46, 900));
        Assert.InRange(man.Side.Men.Count(m => Pitch.InBox(m.Position, 1)), 2, 4);
    }

    [Theory]
    [InlineData(24)]
    [InlineData(-24)]
    public void Mates_come_for_the_cross_and_the_cut_back_while_he_waits_near_the_goal_line(float y)
    {
        var trainee = new Trainee(0.5f, 1);
        trainee.GetBall(new(49, y));
        trainee.SendOpponentsAway();
        trainee.Wait(600);
        // Mirrors the spots to the side of the ball: for y = -24 they are (49.5, -3.5), (43.5, -1)
        // and (48.5, 5).
        var near = MathF.Sign(y);
        var mates = trainee.Man!.Side.Men;
        Assert.All(new Vector2[] { new(49.5f, 3.5f * near), new(43.5f, near), new(48.5f, -5 * near) },
            spot => Assert.Contains(mates, m => Vector2.Distance(m.Position, spot) < 3));
        // Nobody may crowd him while he waits; he himself is left out because his distance is 0.
        Assert.DoesNotContain(mates, m => m != trainee.Man && Vector2.Distance(m.Position, trainee.Man.Position) < 5);
    }

    [Fact]
    public void A_runner_meets_a_through_ball_at_full_speed()
    {
        var trainee = new Trainee(0.5f, 1);
        trainee.GetBall(new(-5, 0));
        trainee.SendOpponentsAway();
        var mate = PassAhead(trainee, InputFunction.Longpass, 14);
        Assert.True(trainee.Until(() => trainee.Match.LastToucher == mate, 500));
        // PassAhead sets the mate down facing the passer, so he must turn and gather speed before
        // the ball reaches him.
        Assert.InRange(mate.Velocity.X, 5, 10);
    }
}
