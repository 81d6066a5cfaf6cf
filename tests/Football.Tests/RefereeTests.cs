using System.Numerics;

namespace Football.Tests;

/// <summary>Team 0 attacks towards positive x.</summary>
public class RefereeTests
{
    private static Match Playing()
    {
        var match = new Match(new MatchSetup(SampleMatch.Config(5, 70, 70), 1));
        PlayOn(match);
        return match;
    }

    private static void PlayOn(Match match)
    {
        for (var steps = 0; !match.Live; steps++)
        {
            Assert.True(steps < 5000, "play never went on");
            match.Step();
        }
    }

    /// <param name="last">The team that has played the ball last, from this kind of restart.</param>
    [Theory]
    [InlineData(0, GameMode.Normal, 10, 37, GameMode.ThrowIn, 1)]
    [InlineData(1, GameMode.Normal, 10, -37, GameMode.ThrowIn, 0)]
    [InlineData(0, GameMode.Normal, 56, 12, GameMode.GoalKick, 1)]
    [InlineData(1, GameMode.Normal, 56, -12, GameMode.Corner, 0)]
    [InlineData(0, GameMode.Normal, 56, 0, GameMode.KickOff, 1)]
    [InlineData(1, GameMode.Normal, 56, 0, GameMode.KickOff, 1)] // an own goal
    [InlineData(0, GameMode.ThrowIn, 56, 0, GameMode.GoalKick, 1)]
    [InlineData(1, GameMode.ThrowIn, 56, 0, GameMode.Corner, 0)]
    [InlineData(0, GameMode.FreeKick, 56, 0, GameMode.KickOff, 1)]
    [InlineData(0, GameMode.FreeKick, 56, 0, GameMode.GoalKick, 1, true)]
    public void Who_plays_the_ball_out_loses_it_and_who_concedes_kicks_off(
        int last, GameMode from, float x, float y, GameMode restart, int team, bool indirect = false)
    {
        var match = Playing();
        var man = match.LastToucher = match.Sides[last].Men[5];
        match.Flight = new Flight { Kicker = man, Kind = KickKind.Short, Restart = from, Indirect = indirect };
        match.Ball.Place(new(x, y));
        match.Referee.Step();

        Assert.Equal((restart, team), (match.Restarts.Kind, match.Restarts.Side.Index));
        Assert.True(match.Restarts.Spot.Y * y >= 0, "it is taken on the side where the ball went out");
        List<GoalRecord> goals = restart == GameMode.KickOff ? [new(man.Profile.Id, -1, Team: 0, Own: last == 1, match.Periods.Time)] : [];
        Assert.Equal(goals, match.Periods.Goals);
        Assert.Equal([goals.Count, 0], match.Sides.Select(static side => side.Score));
    }

    /// <summary>The ball goes from the fifth man to the sixth, and from him to the ninth.</summary>
    [Theory]
    [InlineData("shoots", 6)]
    [InlineData("carries it over the line", 6)]
    [InlineData("loses it, wins it back and shoots", null)]
    [InlineData("loses it and is hit by the clearance", null)]
    public void Who_passed_to_the_scorer_has_the_assist(string how, int? helper)
    {
        var match = Playing();
        var (men, defender) = (match.Sides[0].Men, match.Sides[1].Men[3]);
        var scorer = men[9];
        Pass(men[5], men[6]);
        Pass(men[6], scorer);
        switch (how)
        {
            case "shoots": Kick(scorer, KickKind.Shot); break;
            case "loses it, wins it back and shoots":
                match.Touches.Take(defender);
                match.Touches.Take(scorer);
                Kick(scorer, KickKind.Shot);
                break;
            case "loses it and is hit by the clearance":
                match.Touches.Take(defender);
                Kick(defender, KickKind.Clear);
                match.Touches.Note(scorer);
                break;
        }
        match.Ball.Place(new(56, 0));
        match.Referee.Step();
        var assist = helper is { } slot ? men[slot].Profile.Id : -1;
        Assert.Equal([new GoalRecord(scorer.Profile.Id, assist, Team: 0, Own: false, match.Periods.Time)], match.Periods.Goals);

        void Kick(Man man, KickKind kind)
        {
            man.Order = new KickOrder { Kind = kind, Target = new(55, 0) };
            match.Kicks.Strike(man);
        }

        void Pass(Man from, Man to)
        {
            Kick(from, KickKind.Short);
            match.Touches.Take(to);
        }
    }

    /// <summary>One man fouls again and again. His team may have lost others before, but a match can't go on with fewer than seven.</summary>
    [Theory]
    [InlineData(new[] { .3f, .3f }, 0, GameMode.FreeKick, 11)]
    [InlineData(new[] { .3f, .7f }, 0, GameMode.FreeKick, 11)]
    [InlineData(new[] { .7f, .7f }, 0, GameMode.FreeKick, 10)]
    [InlineData(new[] { 1f }, 0, GameMode.FreeKick, 10)]
    [InlineData(new[] { 1f }, 0, GameMode.FreeKick, 7, 4)]
    [InlineData(new[] { .3f }, 46, GameMode.Penalty, 11)]
    public void A_second_yellow_card_or_a_red_one_sends_off_and_a_foul_in_the_box_gives_a_penalty(
        float[] grades, float x, GameMode restart, int left, int lost = 0)
    {
        var match = Playing();
        var (offender, victim) = (match.Sides[1].Men[3], match.Sides[0].Men[9]);
        foreach (var man in offender.Side.Men[^lost..]) match.TakeOff(man.EngineId);
        foreach (var grade in grades)
        {
            victim.Put(new Vector2(x, 8), 0);
            match.Referee.Foul(offender, victim, grade, hard: true);
            Assert.Equal((restart, victim.Side), (match.Restarts.Kind, match.Restarts.Side));
            PlayOn(match);
        }
        Assert.Equal((left, 11), (offender.Side.Present, victim.Side.Present));
    }

    [Fact]
    public void Nobody_sees_red_for_a_leg_that_only_stood_in_the_way()
    {
        var match = Playing();
        var reds = 0;
        for (var tackles = 0; tackles < 30000; tackles++)
        {
            match.Restarts.GoOn(GameMode.Normal, match.Sides[0], default);
            var (carrier, tackler) = (match.Owner!, match.Sides[1].Men[3 + tackles % 7]);
            carrier.Velocity = carrier.Front * 5;
            tackler.Put(carrier.Position - carrier.Front * .8f, carrier.Heading);
            (tackler.BusyUntil, tackler.Booked) = (0, false);
            match.Duels.Lunge(tackler, timing: 0, insists: true);
            match.Events.Clear();
            for (var steps = 0; steps < 30 && match.Live; steps++) match.Step();
            if (!match.Events.Exists(static e => e is { Code: OpCode.SNotifyFoulEvent, A: (int)Card.Red })) continue;
            reds++;
            Assert.Equal(BodyAction.Slide, tackler.Action);
        }
        Assert.InRange(reds, 3, 100);
    }

    [Fact]
    public void Who_is_fouled_goes_down_beside_the_man_who_did_it()
    {
        var fouls = 0;
        for (var seed = 1UL; seed <= 8; seed++)
        {
            var match = new Match(new MatchSetup(SampleMatch.Config(5, 70, 70), seed));
            while (!match.Periods.Over)
            {
                match.Events.Clear();
                match.Step();
                if (!match.Events.Exists(e => e.Code == OpCode.ScSfxCollision) || match.Live) continue;
                fouls++;
                var spot = match.Restarts.Spot;
                if (match.Restarts.Kind == GameMode.Penalty) continue;
                var victim = match.Restarts.Side.Men.Where(m => !m.Off).MinBy(m => Vector2.Distance(m.Position, spot))!;
                Assert.True(victim.Action is BodyAction.FallForward or BodyAction.FallSide, $"{victim.Action} in match {seed} at {match.Now}");
                Assert.Contains(victim.Side.Other.Men, m => !m.Off && Vector2.Distance(m.Position, victim.Position) < 1.3f);
            }
        }
        Assert.True(fouls > 4, $"{fouls} fouls");
    }
}
