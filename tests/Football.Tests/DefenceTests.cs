/*
 * Plays short scenes of simulated matches through a Trainee, who acts as the user, and checks how
 * men defend: who is selected, how tackles, slides and presses end, and where team-mates run and
 * mark. Most tests call Defending, which gives the ball to the opponents (Sides[1]), and many then
 * call Duel, which ties up the other outfield men, so Duel needs a match whose ball has an owner.
 * The tests then write places, speeds and flights straight into the match, and those that take the
 * ball from its owner by hand call NewPath afterwards. Each test builds its own matches and shares
 * no state with the others. Where chance plays a part, a scene is repeated over several seeds and
 * judged by a count, a share or an average.
 */
using System.Numerics;

namespace Football.Tests;

/// <summary>Without the ball the user has the right man, and his keys and team-mates do what he expects.</summary>
public class DefenceTests
{
    /// <summary>An opponent has the ball at a place, seen by the user's side; everybody else is in his place.</summary>
    private static Trainee Defending(Vector2 at, int seed = 0)
    {
        var user = new Trainee(0.5f, (ulong)seed);
        user.Match.Restarts.GoOn(GameMode.Normal, user.Match.Sides[1], at);
        // One step is played before the scene is handed over. Callers read match.Owner straight
        // afterwards and rely on it not being null.
        user.Wait(1);
        return user;
    }

    /// <summary>The carrier stands still, and the user's man is alone with him so far away.</summary>
    private static Man Duel(Trainee user, Vector2 offset)
    {
        // The carrier is taken from the present owner before any waiting, so the ball must already
        // belong to somebody when Duel is called.
        var (match, carrier) = (user.Match, user.Match.Owner!);
        Assert.True(user.Until(() => user.Man is not null, 10));
        (carrier.NextThought, carrier.WayPace, carrier.Velocity, match.Ball.Velocity) = (int.MaxValue, 0, default, default);
        // Keepers are left free, which the tests that call the keeper out depend on. The others
        // are busy only until 1000 ticks from now, so a scene that must stay a duel has to end
        // before that, and a test that needs the mates again must reset BusyUntil.
        foreach (var man in match.Men.Where(m => m != carrier && m != user.Man && !m.IsKeeper)) man.BusyUntil = match.Now + 1000;
        // The offset is measured from the ball, not from the carrier, and its reverse is the way
        // he faces: with (-1.2, 0) he stands 1.2 on the low-x side and looks along +x at the ball.
        user.Man!.Put(match.Ball.Ground + offset, Calc.Angle(-offset));
        return user.Man;
    }

    [Fact]
    public void Over_whole_matches_the_right_man_is_selected_won_balls_stay_won_and_bodies_stay_apart()
    {
        // One drill takes in all four matches, so the limits below hold for the totals and one
        // poor match can be made up for by the others.
        var drill = new DefenceDrill();
        for (var seed = 0; seed < 4; seed++) drill.Play(0.6f, seed);
        // The limits grow with what was played: with 100 receptions fewer than 12 may end with the
        // wrong man, and four matches allow fewer than 36 flickers.
        Assert.True(drill.WrongMen < 0.12f * drill.Receptions && drill.Flickers < 9 * drill.Matches, drill.ToString());
        Assert.True(drill.Retaken < 0.18f * drill.Won && drill.Deepest < 0.1f, drill.ToString());
    }

    [Fact]
    public void Who_only_sprints_at_the_ball_and_presses_seldom_fouls_and_gets_no_card()
    {
        // The limits are for all 16 matches together: ten fouls from pressing are fewer than one a
        // match, while a single card fails the test.
        var matches = UserTrial.Play(new Options(["--matches", "16"]), UserStyle.Presses, 0.25f);
        Assert.InRange(matches.Sum(static m => m.PressingFouls), 0, 10);
        Assert.Equal(0, matches.Sum(static m => m.PressingCards));
    }

    [Fact]
    public void A_straight_sprint_seldom_gets_through_good_defenders() => Assert.InRange(DefenceDrill.Sprints(0.75f, 24), 0, 4);

    /// <summary>
    /// The limit is for the average over 16 matches, so one match may well have more solos than
    /// 2.2.
    /// </summary>
    [Fact]
    public void Nobody_sprints_through_a_whole_side_again_and_again_not_even_at_the_lowest_level() =>
        Assert.InRange(UserTrial.Play(new(["--matches", "16"]), UserStyle.Runs, 0).Average(static m => m.Solos[0]), 0, 2.2);

    [Fact]
    public void Men_who_run_at_each_other_do_not_get_inside_each_other()
    {
        var match = new Trainee(0.5f, 0).Match;
        Man[] men = [match.Sides[0].Men[9], match.Sides[1].Men[9]];
        men[0].Put(new(-15, 0), 0);
        men[1].Put(new(15, 0), Maths.Pi);
        // Both aim at the other's present place in each step, so they meet head on from 30 apart
        // and go on pushing. The distance is checked in every step, because a look at the end
        // alone would miss men who had passed through each other.
        for (var step = 0; step < 400; step++)
        {
            men[0].Cross(men[1].Position, 9);
            men[1].Cross(men[0].Position, 9);
            foreach (var man in men) Movement.Step(man, match.Now);
            // This comes after both have moved and before the check, so the distance that counts
            // is the one left once the bodies have been pushed apart.
            Movement.Separate(men, men[0], 0);
            Assert.True(Vector2.Distance(men[0].Position, men[1].Position) > 0.55f);
        }
    }

    /// <summary>His side still has to see that the ball is free; or he has blocked it himself, in full run, and it lies behind him.</summary>
    [Theory]
    [InlineData(5, 0, false)]
    [InlineData(0.3f, 5, true)]
    public void A_mate_near_a_loose_ball_goes_and_gets_it_at_once(float gap, float speed, bool blocked)
    {
        var user = Defending(new(0, 0));
        var match = user.Match;
        foreach (var man in match.Men.Where(static m => !m.IsKeeper)) man.Put(new(-30 * man.Side.Direction, man.Slot * 5 - 30), 0);
        var mate = match.Sides[0].Men[5];
        mate.Put(match.Ball.Ground + new Vector2(gap, 0), 0);
        (mate.Velocity, mate.Target, mate.Pace, mate.Job) = (new(speed, 0), new(40, 0), speed, Job.Hold);
        (match.Owner, match.Ball.Velocity, match.Flight.Over) = (null, default, true);
        // In the second case the last touch was his own and has only just happened, so a rule that
        // keeps a man from touching the ball twice in a row must not hold him up here.
        if (blocked) (match.LastToucher, mate.LastTouch) = (mate, match.Now);
        // PlanAt lies 300 ahead while the wait below ends after 200, so he has to go for the ball
        // before that time comes.
        match.Sides[0].PlanAt = match.Now + 300;
        match.NewPath();
        // The wait ends with any owner at all, and only the next check demands that it is the
        // mate.
        Assert.True(user.Until(() => match.Owner is not null, 200));
        Assert.Equal(mate, match.Owner);
    }

    [Fact]
    public void Men_on_the_same_way_back_do_not_run_in_a_pack()
    {
        var match = new Trainee(0.5f, 0).Match;
        // Everybody is first lined up at x = -50, far from the way of the three men who are then
        // put at x = 30 with only 1 between neighbours.
        foreach (var man in match.Men) man.Put(new(-50, man.Index * 3 - 33), 0);
        var pack = match.Sides[0].Men[7..10];
        for (var i = 0; i < 3; i++) pack[i].Put(new(30, i), Maths.Pi);
        // The match itself is never stepped. Only Spread, Go and Movement.Step move the three, so
        // the result depends on them and not on tactics or the ball.
        for (var step = 0; step < 400; step++)
        {
            foreach (var man in pack)
            {
                man.Go(Movement.Spread(man, new(-30, 0)), 6);
                Movement.Step(man, match.Now);
            }
        }
        // The men start at x = 30 and are sent to x = -30. This range shows that they have really
        // run back, so that the gaps checked next are not gained by standing still.
        Assert.All(pack, man => Assert.InRange(man.Position.X, -5, 12));
        Assert.All(pack, man => Assert.DoesNotContain(pack, m => m != man && Vector2.Distance(m.Position, man.Position) < 3));
    }

    [Fact]
    public void A_man_whom_the_user_has_not_moved_yet_goes_on_to_the_ball_and_stays_selected()
    {
        var user = Defending(new(-20, 20));
        var (match, carrier, before) = (user.Match, user.Match.Owner!, user.Man);
        (carrier.NextThought, carrier.WayPace) = (int.MaxValue, 0);
        // The man selected at the start was noted before, so this waits for the automatic change
        // to another one. The user touches no key in the whole test.
        Assert.True(user.Until(() => user.Man != before, 100));
        var man = user.Man!;
        // The wait ends either when he has come within 1.5 of the ball or when the selection has
        // moved on. The check after it tells the two apart.
        Assert.True(user.Until(() => Vector2.Distance(man.Position, match.Ball.Ground) < 1.5f || user.Man != man, 400));
        Assert.Equal(man, user.Man);
    }

    /// <summary>Mates stand nearer to the goal, but he is the one who runs.</summary>
    [Fact]
    public void Who_chases_the_carrier_stays_the_users_man()
    {
        for (var seed = 0; seed < 8; seed++)
        {
            // The eight seeds spread the carrier over the width, from y = -25 to y = 24. He runs
            // towards +y in the first four and towards -y in the others.
            var user = Defending(new(-25, seed * 7 - 25), seed);
            var (match, carrier) = (user.Match, user.Match.Owner!);
            Assert.True(user.Until(() => user.Man is { IsKeeper: false }, 100));
            var man = user.Man!;
            (carrier.NextThought, carrier.Way, carrier.WayPace) = (int.MaxValue, new(0, seed < 4 ? 1 : -1), 5);
            // The user's man starts 5 behind the carrier as seen from the goal at low x, so mates
            // between the two may look like the better choice.
            man.Put(carrier.Position + new Vector2(5, 0), Maths.Pi);
            user.Press(InputFunction.Sprint, 0);
            // Each round plays the ten steps given to Steer, so the man is checked up to 25 times.
            // A lost ball or a stop in play ends the chase early, since there is then no carrier
            // to follow.
            for (var step = 0; step < 250 && match.Live && match.Owner == carrier; step += 10)
            {
                Assert.Equal(man, user.Man);
                user.Steer(Trainee.Arrows(match.Ball.Ground - man.Position), 10);
            }
        }
    }

    /// <summary>Against the same opponents a key held since long before wins the ball much more seldom.</summary>
    [Fact]
    public void A_tackle_pressed_when_the_ball_is_in_reach_wins_it_more_often_than_one_pressed_at_any_time()
    {
        // Gives the number of tries out of 30 in which the ball was won. Both ways of pressing use
        // the same seeds, so they meet the same scenes and differ only in the timing.
        int Won(bool timed)
        {
            var won = 0;
            for (var seed = 0; seed < 30; seed++)
            {
                var user = Defending(new(0, 0), seed);
                var man = Duel(user, new(-1.2f, 0));
                // For the untimed press the man is kept busy for 50 more ticks, so the key is
                // already down long before he is able to tackle.
                if (!timed) (man.BusyUntil, user.Match.Owner!.BusyUntil) = (user.Match.Now + 50, 0);
                user.Press(InputFunction.Pressure, 0);
                // A try without any tackle is not left out: it stays among the 30 and counts as
                // not won.
                if (!user.Until(() => man.Action == BodyAction.StandTackle, 400)) continue;
                // The look comes as soon as the tackle is seen, so a touch counts only if it has
                // happened by then, not one from a later scramble.
                if (user.Match.LastToucher == man || user.Match.Owner == man) won++;
            }
            return won;
        }
        var (timed, held) = (Won(timed: true), Won(timed: false));
        // The timed press must win 9 to 23 of 30, so it is neither useless nor certain. If it wins
        // 12, the held key may win 8 at most.
        Assert.True(timed is > 8 and < 24 && held < 0.75f * timed, $"{timed} and {held} of 30");
    }

    /// <summary>The ball is too far away at first, or the carrier's body lies between.</summary>
    [Theory]
    [InlineData(-3)]
    [InlineData(2)]
    public void A_short_press_beside_the_carrier_always_brings_a_tackle(float x)
    {
        for (var seed = 0; seed < 8; seed++)
        {
            var user = Defending(new(0, 0), seed);
            var (match, carrier, man) = (user.Match, user.Match.Owner!, Duel(user, new(x, 0)));
            // With x = 2 the carrier stands 0.5 from the ball on the tackler's side, so his body
            // is in between. With x = -3 the way is clear, but the ball is 3 away.
            if (x > 0) carrier.Put(match.Ball.Ground + new Vector2(0.5f, 0), Maths.Pi);
            user.Press(InputFunction.Pressure, 8);
            user.Release(InputFunction.Pressure);
            Assert.True(user.Until(() => man.Action == BodyAction.StandTackle, 110), $"seed {seed}");
        }
    }

    /// <summary>
    /// The carrier stands 0.8 on the +x side of the ball and kicks towards -x. A man at 0.4 is in
    /// front of him and must stop the kick, whether or not it is the user's, while one at 1.4 is
    /// behind his back and must not.
    /// </summary>
    [Theory]
    [InlineData(0.4f, false, true)]
    [InlineData(0.4f, true, true)]
    [InlineData(1.4f, true, false)]
    public void Nobody_kicks_a_ball_through_the_man_who_stands_before_it(float from, bool byUser, bool stops)
    {
        var user = Defending(new(-10, 0));
        var (man, match) = (Duel(user, new(from, 0)), user.Match);
        var carrier = match.Owner!;
        carrier.Put(match.Ball.Ground + new Vector2(0.8f, 0), MathF.PI);
        // Decide and Strike are called one after the other with no step in between, so neither man
        // can move before the ball is struck.
        match.Kicks.Decide(carrier, new KickOrder { Kind = KickKind.Short, Target = new(-25, 0), ByUser = byUser });
        match.Kicks.Strike(carrier);
        Assert.Equal(stops ? man : carrier, match.LastToucher);
        // One flag sets both bounds: a stopped ball must be slower than 8, and one that got
        // through must have at least that speed.
        Assert.Equal(stops, match.Ball.Speed < 8);
    }

    /// <summary>The kick leaves while the leg is there: towards the tackler it comes back, away from him it goes.</summary>
    [Theory]
    [InlineData(-20, false, true)]
    [InlineData(-20, true, true)]
    [InlineData(20, false, false)]
    public void A_timed_tackle_stops_the_kick_that_leaves_towards_it(float target, bool decidesLate, bool stops)
    {
        int kicks = 0, stopped = 0;
        for (var seed = 0; seed < 20; seed++)
        {
            var user = Defending(new(0, 0), seed);
            var (match, carrier, man) = (user.Match, user.Match.Owner!, Duel(user, new(-1.2f, 0)));
            // It is a local function because the same order is given either before the tackle key
            // is pressed or just after it.
            void Decide() => match.Kicks.Decide(carrier, new KickOrder { Kind = KickKind.Short, Target = new(target, 0) });
            carrier.Heading = target < 0 ? Maths.Pi : 0;
            if (!decidesLate) Decide();
            user.Press(InputFunction.Pressure, 1);
            // After the press the carrier may already have lost the ball, and then there is no
            // kick left for him to decide.
            if (decidesLate && match.Owner == carrier) Decide();
            // Tries in which the tackler got the ball before any kick, or no kick came within 60
            // steps, say nothing about stopping kicks and are left out.
            if (match.LastToucher == man || !user.Until(() => match.Flight.Kicker == carrier && match.Owner is null, 60)) continue;
            kicks++;
            if (user.Until(() => match.LastToucher == man, 12)) stopped++;
        }
        // More than five kicks are needed, or a share of next to nothing could pass. Of 10 kicks
        // towards the tackler at least 8 must be stopped, and of those away from him none.
        Assert.True(kicks > 5 && (stops ? stopped > 0.7f * kicks : stopped == 0), $"{stopped} of {kicks}");
    }

    /// <summary>The game turns a press of this key just before the ball was won into a pass.</summary>
    [Theory]
    [InlineData(true, -15, false)]
    [InlineData(false, -15, false)]
    [InlineData(false, -1.5f, true)]
    public void The_key_that_called_the_keeper_out_does_not_pass_when_the_ball_is_won(bool keeper, float distance, bool passes)
    {
        var user = Defending(new(-35, 0));
        var match = user.Match;
        var (carrier, winner) = (match.Owner!, Duel(user, new(distance, 0)));
        user.Press(InputFunction.Keeperrush, 10);
        // For the keeper's case the man from the duel is replaced as winner, but the duel is still
        // needed to keep the others away.
        if (keeper) winner = match.Sides[0].Keeper;
        winner.Put(match.Ball.Ground, 0);
        // The old carrier is moved off, so he does not stand at the ball when the winner takes it.
        carrier.Put(new(0, 30), 0);
        if (keeper) match.Keepers.Hold(winner);
        else match.Touches.Take(winner);
        user.Release(InputFunction.Keeperrush, 5);
        user.Press(InputFunction.Shortpass, 5);
        user.Release(InputFunction.Shortpass, 0);
        Assert.Equal(passes, user.Until(() => match.Flight.Kicker == winner, 150));
    }

    /// <summary>The ball is about halfway when an opponent gets a foot to it, and mates stand nearer to their goal.</summary>
    [Theory]
    [InlineData(3, 2)]
    [InlineData(3, -2)]
    [InlineData(2, 4)]
    [InlineData(0, 3)]
    public void The_receiver_of_a_pass_that_springs_off_an_opponent_stays_the_users_man(float x, float y)
    {
        var user = new Trainee(0.25f, 1);
        user.GetBall(new(-10, 0));
        var (match, man) = (user.Match, user.Man!);
        // The user may have got either of the two forwards, so the mate is whichever of them he is
        // not.
        var (mate, blocker) = (man.Side.Men[9] == man ? man.Side.Men[10] : man.Side.Men[9], match.Sides[1].Men[6]);
        user.SendOpponentsAway();
        mate.Put(new(8, 0), Maths.Pi);
        user.Steer(new(1, 0), 0);
        user.Press(InputFunction.Shortpass, 3);
        user.Release(InputFunction.Shortpass);
        // The pass goes from x = -10 to x = 8, so x = -2 is a little before the middle. The user's
        // man must already have changed to the receiver, or there would be nothing to keep.
        Assert.True(user.Until(() => user.Man == mate && match.Ball.Position.X > -2, 200));
        blocker.Put(match.Ball.Ground, 0);
        (blocker.BusyUntil, blocker.LastTouch, match.LastToucher) = (0, match.Now, blocker);
        // The deflection is staged by hand: the blocker is at the ball and is its last toucher,
        // then the speed changes, the referee is told and the receiver is cleared. NewPath comes
        // last, when the new speed is set.
        match.Ball.Velocity = new(x, y, 0);
        match.Referee.OnDeflection();
        match.Flight.Receiver = null;
        match.NewPath();
        user.Steer(default, 0);
        // The step is played in the loop's own increment, so the selection is checked before each
        // one and no longer once somebody has the ball.
        for (var step = 0; step < 100 && match.Owner is null; step++, user.Wait(1)) Assert.Equal(mate, user.Man);
    }

    [Fact]
    public void Forwards_stay_up_when_the_ball_is_won_before_the_own_goal()
    {
        var user = Defending(new(-32, 0));
        var match = user.Match;
        var forwards = match.Sides[0].Men.Where(m => m is { Off: false, IsForward: true }).ToList();
        foreach (var man in forwards) man.Put(new(22, man.Position.Y), Maths.Pi);
        // The range takes in men 1 to 4, who stand at x = 26, four beyond the forwards, and are
        // held there for good.
        foreach (var back in match.Sides[1].Men[1..5])
        {
            back.Put(new(26, back.Position.Y), 0);
            back.BusyUntil = int.MaxValue;
        }
        var winner = match.Sides[0].Men[3];
        // Only opponents within 12 of the ball are tied up here. The backs at x = 26 are 58 away
        // from it, so their endless BusyUntil is not shortened.
        foreach (var man in match.Sides[1].Men.Where(m => Vector2.Distance(m.Position, match.Ball.Ground) < 12)) man.BusyUntil = match.Now + 1000;
        winner.Put(match.Ball.Ground, 0);
        match.Touches.Take(winner);
        user.Wait(150);
        // The forwards start at x = 22, so in 150 steps they may drop back by 3 at most, and they
        // may not go beyond the line of the backs.
        Assert.All(forwards, man => Assert.InRange(man.Position.X, 19, 26));
    }

    /// <summary>The kick has sprung back to an opponent, and those who were on their way into the attack are behind him.</summary>
    [Fact]
    public void The_users_mates_run_back_before_an_opponent_has_got_the_ball_that_sprang_loose()
    {
        var user = new Trainee(0.25f, 1);
        user.GetBall(new(-30, -10));
        var (match, man, striker) = (user.Match, user.Man!, user.Match.Sides[1].Men[10]);
        user.Wait(100);
        user.SendOpponentsAway();
        man.Put(new(-24, -18), 0);
        striker.Put(new(-26, -6), Maths.Pi);
        match.Owner = null;
        // The flight is dated 50 ticks back, aimed far up the pitch and marked as deflected, so
        // the side is in the state of a long kick that has just failed.
        match.Flight = new Flight { Kicker = man, Kind = KickKind.Lofted, Since = match.Now - 50, Target = new(20, 0), Deflected = true };
        match.LastToucher = striker;
        match.Ball.Place(new(-30, -6));
        // The ball rolls away from the striker, who starts 4 behind it. That gives the mates time
        // to turn before he becomes the owner.
        match.Ball.Velocity = new(-2, 0, 0);
        match.NewPath();
        Assert.True(user.Until(() => match.Owner == striker, 300));
        var near = man.Side.Men.Where(m => !m.IsKeeper && Vector2.Distance(m.Position, match.Ball.Ground) < 18).ToList();
        // This also shows that the list is not empty, since a check of all men in an empty list
        // would pass without saying anything.
        Assert.Contains(man, near);
        Assert.All(near, m => Assert.InRange(m.Velocity.Length(), 1.5f, 10));
    }

    [Fact]
    public void A_slide_roughly_at_the_ball_hits_it()
    {
        var user = Defending(new(0, 0));
        // The ball lies about 21 degrees off the direction that is steered next (0.9 aside over
        // 2.3 ahead), so the slide is aimed only roughly.
        var man = Duel(user, new(-2.3f, -0.9f));
        user.Steer(new(1, 0), 0);
        user.Press(InputFunction.Sliding, 1);
        Assert.True(user.Until(() => user.Match.LastToucher == man, 45));
        // The slide must only knock the ball loose: nobody may own it at the moment of the touch.
        Assert.Null(user.Match.Owner);
    }

    [Theory]
    [InlineData(15, BodyAction.None)]
    [InlineData(60, BodyAction.Slide)]
    public void A_slide_just_after_an_automatic_switch_was_meant_for_the_man_before(int later, BodyAction action)
    {
        var user = Defending(new(-20, 20));
        var before = user.Man;
        Assert.True(user.Until(() => user.Man != before, 100));
        var man = user.Man!;
        man.Put(user.Match.Ball.Ground + new Vector2(-12, 0), 0);
        user.Wait(later);
        // He and the ball may both have moved during the wait, so he is put back to the same 12
        // behind it. Both cases then differ only in the time since the switch.
        man.Put(user.Match.Ball.Ground + new Vector2(-12, 0), 0);
        user.Press(InputFunction.Sliding, 1);
        // Both parts count: the selection must not have changed, and he must have started the
        // slide only when the press came late enough.
        Assert.Equal((man, action), (user.Man, man.Action));
    }

    [Fact]
    public void The_keeper_comes_all_the_way_to_the_ball_when_he_is_called()
    {
        var user = Defending(new(-40, 5));
        // The man it returns is not needed. The call keeps the carrier still and ties up the other
        // outfield men, but not the keeper, who has to run.
        Duel(user, new(10, 0));
        user.Press(InputFunction.Keeperrush, 0);
        Assert.True(user.Until(() => Vector2.Distance(user.Match.Sides[0].Keeper.Position, user.Match.Ball.Ground) < 2, 350));
    }

    /// <summary>It was meant for the man before, but a key that seems dead is worse than one man too many.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(11, false)]
    public void A_switch_just_after_the_automatic_one_keeps_the_man_only_if_he_is_clearly_the_best(float gap, bool stays)
    {
        var user = Defending(new(-20, 20));
        var before = user.Man;
        Assert.True(user.Until(() => user.Man != before, 100));
        var (man, match) = (user.Man!, user.Match);
        // The mates form a row 10 behind the ball, one apart. With a gap of 2 the man stands well
        // in front of the row and stays, and with 11 he is behind it and must be given up.
        foreach (var mate in man.Side.Men.Where(m => !m.IsKeeper)) mate.Put(match.Ball.Ground + new Vector2(-10, mate.Slot - 4), 0);
        man.Put(match.Ball.Ground + new Vector2(-gap, 0), 0);
        user.Press(InputFunction.Switch, 3);
        Assert.Equal(stays, user.Man == man);
    }

    [Theory]
    [InlineData(9, 3)]
    [InlineData(35, 2)]
    public void Presses_of_the_switch_key_go_through_all_men_near_the_ball(float third, int expected)
    {
        var user = Defending(new(10, 0));
        var (man, match) = (Duel(user, new(-5, 0)), user.Match);
        var mates = man.Side.Men.Where(m => m != man && !m.IsKeeper).ToList();
        // Duel has made the mates busy, so they are freed here to be fit for selection, and moved
        // far away so that only the two placed next are near.
        foreach (var mate in mates) (mate.BusyUntil, mate.Position) = (0, new(50, mate.Index * 2 - 22));
        mates[0].Put(match.Ball.Ground + new Vector2(-5, 5), 0);
        mates[1].Put(match.Ball.Ground + new Vector2(-third, -3), 0);
        user.Wait(30);
        var men = new List<Man?> { user.Man };
        for (var i = 0; i < 2; i++)
        {
            user.Press(InputFunction.Switch, 30);
            men.Add(user.Man);
        }
        // The list holds the man at the start and after each of two presses. With the third man 9
        // away all three differ, and with him 35 away the presses go to and fro between two.
        Assert.Equal(expected, men.Distinct().Count());
    }

    /// <summary>The first press is still meant for the man before, but who sees the wrong one gets another at once.</summary>
    [Fact]
    public void A_second_press_just_after_an_automatic_switch_gives_the_next_man()
    {
        var user = Defending(new(-20, 20));
        var before = user.Man;
        Assert.True(user.Until(() => user.Man != before, 100));
        var given = user.Man;
        user.Press(InputFunction.Switch, 8);
        user.Press(InputFunction.Switch, 2);
        // Only the result of both presses counts: the first one may or may not have changed the
        // man by itself.
        Assert.NotEqual(given, user.Man);
    }

    /// <summary>He goes on with the ball while nobody holds the stick, away from those around him, and stops when he has had time to be led.</summary>
    [Fact]
    public void Who_has_won_the_ball_by_a_tackle_does_not_stand_still_with_it()
    {
        var won = 0;
        for (var seed = 0; seed < 20; seed++)
        {
            var user = Defending(new(0, 0), seed);
            var (match, man) = (user.Match, Duel(user, new(-1.2f, 0)));
            var carrier = match.Owner!;
            user.Press(InputFunction.Pressure, 5);
            user.Release(InputFunction.Pressure);
            // Tackles that fail are skipped, since the test is about what follows a won ball.
            if (!user.Until(() => match.Owner == man, 30)) continue;
            won++;
            var from = man.Position;
            user.Wait(90);
            Assert.Equal(man, match.Owner);
            // Nobody steers, so these 90 steps are his own run: more than 1.2, so he has not stood
            // still, and at most 5, so he has not run off.
            Assert.InRange(Vector2.Distance(man.Position, from), 1.2f, 5);
            Assert.True(Vector2.Distance(man.Position, carrier.Position) > 2, $"seed {seed} {from} {man.Position} {carrier.Position} {man.Way}");
            user.Wait(100);
            Assert.InRange(man.Velocity.Length(), 0, 0.5f);
        }
        // At least 4 of the 20 tackles must win the ball, or the checks inside the loop would
        // hardly have been made.
        Assert.InRange(won, 4, 20);
    }

    [Theory]
    [InlineData(0, 24, 0)]
    [InlineData(5, 18, 1)]
    [InlineData(8, 24, 1)]
    [InlineData(8, 13, 1)]
    public void The_switch_gives_a_man_near_the_ball_unless_its_carrier_runs_away_from_him_towards_another(float pace, float ahead, int expected)
    {
        var user = Defending(new(-10, 0));
        var (before, match) = (Duel(user, new(4, 0)), user.Match);
        var mates = match.Sides[0].Men.Where(m => m != before && !m.IsKeeper).ToList();
        foreach (var man in mates) man.Put(new(30, man.Index * 2 - 22), 0);
        // He is 5.8 from the ball, on the side the carrier runs away from. The other one stands
        // straight ahead of the carrier, so he is the right choice only when the carrier really
        // runs at him.
        mates[0].Put(match.Ball.Ground + new Vector2(3, 5), 0);
        mates[1].Put(match.Ball.Ground + new Vector2(-ahead, 0), 0);
        match.Owner!.Velocity = new(-pace, 0);
        // Watch is called 200 times without a step of the match, so it sees the same places and
        // the same speed of the carrier throughout.
        for (var i = 0; i < 200; i++) match.Pressing.Watch();
        Assert.Same(mates[expected], new Switching(match).Next(before.Side, before, null, default));
    }

    /// <summary>
    /// The stick still leads the present man, and nobody knows yet where the receiver will run: who stands near him counts, also when
    /// others are in time for a high ball.
    /// </summary>
    [Theory]
    [InlineData(5, -7, 0, 5, -7, 0, -2, -7, -12, 0)]
    [InlineData(-1, 9, 0, -1, 4, 4.6f, 5, -2, -10, 11)]
    [InlineData(14, -12, 11, 27, -24, 0, 24, -22, 25, -27)]
    public void The_switch_during_a_pass_gives_a_man_near_its_receiver(
        float x, float y, float z, float toX, float toY, float run, float nearX, float nearY, float farX, float farY)
    {
        var user = Defending(new(-10, 10));
        var (before, match) = (Duel(user, new(-7, 2)), user.Match);
        var (passer, receiver) = (match.Owner!, match.Sides[1].Men.Last(m => m != match.Owner));
        var mates = match.Sides[0].Men.Where(m => m != before && !m.IsKeeper).ToList();
        // Duel has made these men busy and some may be offside, and either could take them out of
        // the choice. So both are cleared before the places are set.
        foreach (var man in match.Men.Where(m => m != before && m != passer)) (man.BusyUntil, man.Offside) = (0, false);
        foreach (var man in match.Men.Where(m => m != before)) man.Put(new(50, man.Index * 2 - 22), 0);
        receiver.Put(match.Ball.Ground + new Vector2(toX, toY), 0);
        // The direction has a length of about 0.99, so a run of 4.6 gives nearly that speed. The
        // other two cases use 0, and the receiver stands.
        receiver.Velocity = new Vector2(-0.5f, 0.85f) * run;
        mates[0].Put(match.Ball.Ground + new Vector2(farX, farY), 0);
        mates[1].Put(match.Ball.Ground + new Vector2(nearX, nearY), 0);
        match.Owner = null;
        match.Ball.Velocity = new(x, y, z);
        // The target is read from the receiver, so he must have been put in his place before. In
        // the first case the near man is 7 from him and the far one about 18.
        match.Flight = new Flight { Kicker = passer, Receiver = receiver, Kind = KickKind.Short, Since = match.Now, Target = receiver.Position };
        match.NewPath();
        Assert.Same(mates[1], new Switching(match).Next(before.Side, before, null, new(-1, 0)));
    }

    [Fact]
    public void Who_has_just_poked_the_ball_away_stays_the_users_man()
    {
        var user = Defending(new(-20, 20));
        var (man, match) = (Duel(user, new(2.5f, 0)), user.Match);
        man.BusyUntil = match.Owner!.BusyUntil = match.Now + 50;
        // A mate stands 1 from the ball while the user's man is 2.5 away, so distance alone would
        // speak for a switch.
        match.Sides[0].Men.First(m => m != man && !m.IsKeeper).Put(match.Ball.Ground + new Vector2(0, 1), 0);
        match.Owner = null;
        match.Flight.Over = true;
        match.NewPath();
        // Null means that there is no successor and the present man stays.
        Assert.Null(new Switching(match).Successor(man.Side, man, engaged: false, passed: false));
    }

    [Fact]
    public void Nobody_strikes_a_ball_that_an_opponent_has_headed_just_before_him()
    {
        var user = new Trainee(0.5f, 1);
        user.GetBall(new(40, 0));
        var (match, man, defender) = (user.Match, user.Match.Owner!, user.Match.Sides[1].Men[2]);
        foreach (var other in match.Men.Where(m => m != man)) other.Put(new(-40, other.Index * 2 - 22), 0);
        match.Owner = null;
        match.LastToucher = defender;
        man.LastTouch = 0;
        match.Flight = new Flight { Kicker = defender, Kind = KickKind.Clear, Since = match.Now, Headed = true };
        match.Ball.Place(man.Position + man.Front * 0.3f);
        // Place comes first and the height is written afterwards, so the ball hangs at 1.8 just in
        // front of the man.
        match.Ball.Position.Z = 1.8f;
        match.NewPath();
        // The order was given 30 ticks ago, so it was already waiting when the defender headed the
        // ball.
        man.Order = new KickOrder { Kind = KickKind.Shot, Target = new(55, 0), Since = match.Now - 30 };
        for (var i = 0; i < 10; i++) match.Step();
        // A strike would put the man into the flight as its kicker, so the defender must still be
        // there after ten steps.
        Assert.Same(defender, match.Flight.Kicker);
    }

    [Theory]
    [InlineData(BodyAction.FallForward, 0.1f, true)]
    [InlineData(BodyAction.FallForward, 1, false)]
    [InlineData(BodyAction.Stumble, 1, true)]
    internal void A_man_who_lies_or_stumbles_stops_a_ball_that_runs_against_him(BodyAction action, float height, bool stops)
    {
        var user = new Trainee(0.5f, 1);
        user.GetBall(default);
        var match = user.Match;
        // Everybody else is far off at x = -40, so the body put at x = 3 is the only one in the
        // way of the ball.
        foreach (var man in match.Men) man.Put(new(-40, man.Index * 2 - 22), 0);
        var body = match.Sides[1].Men[9];
        body.Put(new(3, 0), 0);
        body.BusyUntil = match.Now + 200;
        body.Act(action, 1, 200, default);
        match.Owner = null;
        match.Flight = new Flight { Kicker = match.Sides[0].Men[9], Kind = KickKind.Short, Since = match.Now };
        match.Ball.Place(default);
        match.Ball.Position.Z = height;
        // The higher ball also rises a little, so it does not simply drop onto the body. A man who
        // has fallen stops it at 0.1 but not at 1, while one who stumbles still stops it at 1.
        match.Ball.Velocity = new(15, 0, height > 0.5f ? 1 : 0);
        match.NewPath();
        for (var i = 0; i < 40; i++) match.Step();
        Assert.Equal(stops, match.LastToucher == body);
    }

    /// <summary>The arrow that was held for the way to him is still down; another one leads the man away.</summary>
    [Theory]
    [InlineData(60, false)]
    [InlineData(120, false)]
    [InlineData(180, false)]
    [InlineData(180, true)]
    public void Who_sprints_up_to_a_carrier_stays_with_him_when_he_turns(int degrees, bool leaves) =>
        Assert.InRange(Enumerable.Range(0, 8).Count(seed => GetsAway(seed, degrees, leaves) == leaves), 6, 8);

    /// <summary>
    /// Tells whether the carrier got more than 5 away from the user's man at any time after he
    /// turned. The caller wants the expected answer from at least 6 of 8 seeds, so one or two odd
    /// runs are allowed.
    /// </summary>
    private static bool GetsAway(int seed, int degrees, bool steersAway)
    {
        var user = Defending(new(20, 0), seed);
        var (man, match) = (Duel(user, new(4, 1)), user.Match);
        var carrier = match.Owner!;
        man.Velocity = new(-6, 0);
        user.Press(InputFunction.Sprint, 0);
        user.Steer(new(-1, 0), 0);
        var farthest = 0f;
        for (var i = 0; i < 300 && match.Owner == carrier; i++)
        {
            (carrier.Way, carrier.WayPace) = (Calc.Direction(Maths.Pi + (i < 100 ? 0 : degrees * Maths.Pi / 180)), 5);
            // The carrier turns at step 100. If the user leads his man away, he does so only 50
            // steps later, and otherwise the arrow towards -x stays held to the end.
            if (i == 150 && steersAway) user.Steer(new(0, 1), 0);
            user.Wait(1);
            // The run before the turn is left out, because the man is still catching up then and
            // his distance says nothing about the turn.
            if (i > 100) farthest = MathF.Max(farthest, Vector2.Distance(man.Position, carrier.Position));
        }
        Assert.Equal(man, user.Man);
        return farthest > 5;
    }

    [Theory]
    [InlineData(0.9f, 0, BodyAction.StandTackle)]
    [InlineData(0.9f, Maths.Pi, BodyAction.None)]
    [InlineData(1.8f, 0, BodyAction.None)]
    internal void Who_sees_a_pass_roll_by_beside_him_puts_his_leg_out_for_it(float aside, float heading, BodyAction action)
    {
        var user = new Trainee(0.5f, 1);
        user.GetBall(default);
        var match = user.Match;
        foreach (var other in match.Men) other.Put(new(-40, other.Index * 2 - 22), 0);
        var man = match.Sides[1].Men[9];
        // The ball will roll along x = 8 from y = -9, so aside is the man's distance from its
        // line. He faces the line with heading 0 and turns his back to it with Pi.
        man.Put(new(8 - aside, 0), heading);
        match.Owner = null;
        match.Flight = new Flight { Kicker = match.Sides[0].Men[9], Kind = KickKind.Short, Since = match.Now };
        match.Ball.Place(new(8, -9));
        match.Ball.Velocity = new(0, 14, 0);
        match.NewPath();
        for (var i = 0; i < 85; i++)
        {
            // He is put back in every step, so he cannot run to the ball and only a leg put out
            // from where he stands can reach it.
            man.Put(man.Position, heading);
            match.Step();
            // The loop stops at his first action, so that it is still there to be checked and has
            // not ended in the meantime.
            if (man.Action != BodyAction.None) break;
        }
        Assert.Equal(action, man.Action);
    }

    [Fact]
    public void Midfielders_come_back_to_free_men_in_their_box_while_a_winger_has_the_ball()
    {
        var free = 0;
        const int tries = 10;
        for (var seed = 0; seed < tries; seed++)
        {
            var match = Defending(new(-36, -30), seed).Match;
            var (carrier, defenders) = (match.Owner!, match.Sides[0].Men.Where(m => !m.IsKeeper).ToArray());
            var attackers = match.Sides[1].Men.Where(m => m != carrier && !m.IsKeeper).Take(4).ToArray();
            // The four stand in a row before the goal at y = 6, 2, -2 and -6.
            for (var i = 0; i < attackers.Length; i++) attackers[i].Put(new(-43, 6 - 4 * i), Maths.Pi);
            // Whoever is no back starts at x = -31 or farther out, so he has to come back to reach
            // the attackers at x = -43.
            foreach (var man in defenders.Where(m => !m.IsBack)) man.Put(new(MathF.Max(man.Position.X, -31), man.Position.Y), Maths.Pi);
            for (var step = 0; step < 300; step++)
            {
                (carrier.NextThought, carrier.WayPace) = (int.MaxValue, 0);
                foreach (var man in attackers) man.BusyUntil = match.Now + 10;
                match.Step();
            }
            // An attacker is free if every outfield defender is more than 3.5 away at the end. Ten
            // seeds with four attackers give 40, of whom 4 may be free.
            free += attackers.Count(a => defenders.All(d => Vector2.Distance(d.Position, a.Position) > 3.5f));
        }
        Assert.InRange(free, 0, 4);
    }

    /// <summary>The other side keeps the ball there, or the two at the flag take it from each other again and again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_men_before_the_goal_are_marked_while_the_ball_stays_at_the_flag(bool contested)
    {
        int free = 0, looks = 0;
        for (var seed = 0; seed < 10; seed++)
        {
            var flag = new Vector2(-51, seed % 2 == 0 ? 32 : -32);
            var match = Defending(flag, seed).Match;
            var (carrier, defenders) = (match.Owner!, match.Sides[0].Men.Where(m => !m.IsKeeper).ToArray());
            var rival = defenders.MinBy(m => Vector2.Distance(m.Position, flag))!;
            var attackers = match.Sides[1].Men.Where(m => m != carrier && !m.IsKeeper).TakeLast(2).ToArray();
            attackers[0].Put(new(-49, 1), Maths.Pi);
            attackers[1].Put(new(-44, -2), Maths.Pi);
            for (var step = 0; step < 600 && match.Live; step++)
            {
                if (contested) rival.Put(flag + new Vector2(1, 0), Maths.Pi);
                // The rival takes the ball at steps 0, 200 and 400 and the carrier at 100, 300 and
                // 500, so possession changes every 100 steps.
                if (contested && step % 100 == 0) match.Touches.Take(step % 200 == 0 ? rival : carrier);
                (carrier.NextThought, carrier.WayPace, rival.NextThought, rival.WayPace) = (int.MaxValue, 0, int.MaxValue, 0);
                foreach (var man in attackers) man.BusyUntil = match.Now + 10;
                match.Step();
                // The first 250 steps give the defenders time to sort themselves out. Later steps
                // count only while the carrier has the ball, so in the contested case these are at
                // most steps 300 to 399 and 500 to 599.
                if (step < 250 || match.Owner != carrier) continue;
                looks += attackers.Length;
                free += attackers.Count(a => defenders.All(d => Vector2.Distance(d.Position, a.Position) > 3));
            }
        }
        // Two attackers are looked at in each counted step, which gives up to 4000 looks in the
        // contested case. More than 1000 are needed, so play that stops early cannot make the
        // share look good.
        Assert.True(looks > 1000 && free < 0.05f * looks, $"{free} of {looks}");
    }

    [Fact]
    public void Somebody_else_marks_the_man_of_a_defender_who_has_left_the_pitch()
    {
        var user = Defending(new(-51, 32));
        var (match, carrier) = (user.Match, user.Match.Owner!);
        var attacker = match.Sides[1].Men.Last(m => m != carrier);
        // Besides answering, it puts the attacker back and keeps the carrier still. As the
        // condition of the wait it is asked again and again, so the scene holds while time passes.
        bool IsMarked()
        {
            attacker.Put(new(-46, 0), Maths.Pi);
            (carrier.NextThought, carrier.WayPace) = (int.MaxValue, 0);
            return match.Sides[0].Men.Any(m => !m.Off && m.Marks == attacker);
        }
        Assert.True(user.Until(IsMarked, 200));
        match.TakeOff(match.Sides[0].Men.First(m => m.Marks == attacker).EngineId);
        // The man taken off no longer counts in IsMarked, even if he still names the attacker, so
        // this can only come true through another defender.
        Assert.True(user.Until(IsMarked, 200));
    }

    [Fact]
    public void A_back_goes_along_with_a_man_who_runs_through_the_line()
    {
        var gaps = new List<float>();
        for (var seed = 0; seed < 12; seed++)
        {
            var match = Defending(new(-32, 18), seed).Match;
            var (carrier, run) = (match.Owner!, new Vector2(-7.5f, 0));
            var runner = match.Sides[1].Men.Last(m => m != carrier);
            for (var step = 0; step < 350; step++)
            {
                (carrier.NextThought, carrier.WayPace) = (int.MaxValue, 0);
                // The runner's place is written in every step and overrides whatever the match
                // does with him. He stands until step 150 and then moves at 7.5 a second along -x,
                // starting from y = -8 to 3 depending on the seed.
                runner.Position = new Vector2(-32, seed - 8) + run * (MathF.Max(step - 150, 0) * Ball.Step);
                runner.Velocity = step > 150 ? run : default;
                match.Step();
            }
            // Only the nearest outfield man at the end is taken, and the average over 12 runs must
            // be at most 2, so a single late back does not fail the test.
            gaps.Add(match.Sides[0].Men.Where(m => !m.IsKeeper).Min(m => Vector2.Distance(m.Position, runner.Position)));
        }
        Assert.InRange(gaps.Average(), 0, 2);
    }

    [Fact]
    public void A_back_who_is_late_at_a_pass_before_his_goal_comes_up_to_it_without_running_past()
    {
        var match = Defending(new(-12, 12)).Match;
        var (passer, receiver) = (match.Owner!, match.Sides[1].Men[10]);
        // A man steered by the user is left out, because this is about what a back does by
        // himself.
        var back = match.Sides[0].Men.First(m => m is { IsBack: true, IsKeeper: false } && !match.User.Steers(m));
        var ball = new Vector2(-30, 0);
        match.Owner = null;
        match.Flight = new Flight { Kicker = passer, Kind = KickKind.Short, Since = match.Now };
        match.Ball.Place(ball);
        receiver.Put(new(-29, 0), Maths.Pi);
        back.Put(new(-35, 0), 0);
        back.Velocity = new(7, 0);
        match.NewPath();
        var furthest = back.Position.X;
        for (var step = 0; step < 100; step++)
        {
            // The clock is moved by hand and only this back is led and moved. So neither the
            // receiver nor anybody else can take the ball, and it stays where it is.
            match.Now++;
            match.Tactics.GoToBall(back);
            Movement.Step(back, match.Now);
            furthest = MathF.Max(furthest, back.Position.X);
        }
        // He starts at x = -35 with a speed of 7 towards the ball at x = -30. At his farthest he
        // must have come within 1.5 of it, to -31.5 or nearer, without passing it.
        Assert.InRange(furthest, ball.X - 1.5f, ball.X);
    }

    [Fact]
    public void Nobody_covers_from_inside_the_goal()
    {
        var match = Defending(new(-49, 1)).Match;
        var (carrier, covers) = (match.Owner!, 0);
        for (var step = 0; step < 200 && match.Live; step++)
        {
            (carrier.NextThought, carrier.WayPace) = (int.MaxValue, 0);
            match.Step();
            foreach (var man in match.Sides[0].Men.Where(m => m.Job == Job.Cover))
            {
                covers++;
                Assert.True(man.JobPoint.X > -Pitch.HalfLength, $"{man.JobPoint}");
            }
        }
        // If nobody had the job of covering, the check in the loop would never run, so at least
        // one look is required.
        Assert.True(covers > 0, "nobody covers at all");
    }

    [Fact]
    public void A_man_may_play_his_own_ball_again_when_it_has_died()
    {
        var user = new Trainee(0.5f, 0);
        user.GetBall(new(0, 0));
        var (man, match) = (user.Man!, user.Match);
        foreach (var other in match.Men.Where(m => m != man)) other.BusyUntil = match.Now + 1000;
        user.Press(InputFunction.Shot, 10);
        user.Release(InputFunction.Shot);
        // The flight must first be his own kick, since the test asks whether the man who struck
        // the ball last may take it again.
        Assert.True(user.Until(() => match.Flight.Kicker == man, 60));
        // The shot is cut down to a slow roll without spin, so that he can catch up with it. All
        // others are still busy, and the wait of 400 is well inside their 1000.
        match.Ball.Velocity = new(2, 0, 0);
        match.Ball.Spin = default;
        match.NewPath();
        Assert.True(user.Until(() => match.Owner == man, 400));
    }
}
