using System.Numerics;

namespace Football.Tests;

public class ResumeTests
{
    /// <summary>What the game makes of a stored timestamp.</summary>
    private static MatchConfig Resume(MatchConfig config, MatchTimestamp stored)
    {
        var again = config.Clone();
        again.MatchState = stored.State;
        again.StartPhase = stored.Phase;
        again.BallPosition.Add(stored.BallPosition);
        again.MatchProgress = stored.Progress;
        return again;
    }

    [Fact]
    public void A_stopped_match_goes_on_from_every_timestamp()
    {
        var config = SampleMatch.Config(2.5f, 70, 70, more: "\"x\" \"3\"");
        var game = new FakeGame(config);
        game.PlayOut();
        var stamps = game.All(OpCode.ScTimestamp).ToList();
        Assert.True(stamps.Count > 4);
        foreach (var stamp in stamps)
        {
            var stored = stamp.As<MatchTimestamp>();
            var later = new FakeGame(Resume(config, stored));
            later.Ask(1);
            var score = later.Messages.Single(m => m.Code == OpCode.MatchScoreChanged).As<MatchScoreChanged>();
            Assert.Equal((-1, stored.Progress.MatchScore), (score.GoalInfo.Teamid, score.Scores));
            Assert.Empty(later.All(OpCode.MatchPhaseChanged));
            Assert.Equal(stored.Phase, later.Match.Periods.Phase);
            Assert.InRange(later.Match.Periods.Time, stored.Progress.MatchTime - 200, stored.Progress.MatchTime + 400);
            Assert.InRange(Math.Abs(later.Match.Ball.Position.X - stored.BallPosition[0]), 0, 0.5);
            if (stored.State != MatchState.Playing)
                Assert.Equal(stored.Progress.TeamId, later.Messages.Last(m => m.Code == OpCode.SNotifyPrepareSetPieceEvent).As<PrepareSetPieceEvent>().Teamid);
            later.PlayUntil(() => later.Match.Live, 600);
        }
        var last = new FakeGame(Resume(config, stamps[^1].As<MatchTimestamp>()));
        last.PlayOut();
        Assert.Single(last.All(OpCode.GameOver));
    }

    [Fact]
    public void Men_who_had_left_are_taken_off_again_also_when_the_timestamp_is_older()
    {
        var config = SampleMatch.Config(5, 70, 70);
        var game = new FakeGame(config);
        game.Ask(3000);
        game.Send(OpCode.CsSendOff, new IntValues { Values = { 4 } });
        game.PlayUntil(() => game.Match.Restarts.Stage == Stage.Ready);
        game.PlayUntil(() => game.Match.Live);
        var later = new FakeGame(Resume(config, game.All(OpCode.ScTimestamp).Last().As<MatchTimestamp>()));
        later.Send(OpCode.CsSendOff, new IntValues { Values = { 4 } });
        later.Send(OpCode.CsSendOff, new IntValues { Values = { 5 } });

        Assert.Equal([4, 5], later.All(OpCode.ScSendOff).Select(m => m.First));
        Assert.Equal(9, later.Match.Sides[0].Present);
    }

    [Fact]
    public void A_match_that_was_stopped_in_a_break_goes_on_with_the_next_period()
    {
        var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70));
        game.PlayUntil(() => game.All(OpCode.ScSfxHalfTime).Any());
        var stored = game.All(OpCode.ScTimestamp).Last().As<MatchTimestamp>();
        Assert.Equal((MatchPhase._2NdHalf, 45 * 60000, MatchState.PlacementMatchKickoff), (stored.Phase, stored.Progress.MatchTime, stored.State));
        game.PlayUntil(() => game.Match.Live);
        Assert.Equal(game.Match.Restarts.Side.Index, stored.Progress.TeamId);
    }

    [Fact]
    public void The_time_added_to_the_first_half_is_not_stored_for_the_second()
    {
        var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70));
        game.PlayUntil(() => game.Match.Periods.Phase == MatchPhase._2NdHalf && game.Match.Live);
        var stored = game.All(OpCode.ScTimestamp).Last().As<MatchTimestamp>();
        Assert.Equal((MatchPhase._2NdHalf, 0), (stored.Phase, stored.Progress.StoppageTime));
    }

    [Fact]
    public void Whoever_switches_the_machine_off_loses_few_seconds()
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70));
        game.PlayUntil(() => game.Match.Periods.Time > 40 * 60000);
        var times = game.All(OpCode.ScTimestamp).Select(static stamp => stamp.As<MatchTimestamp>().Progress.MatchTime).ToList();
        // five minutes of the clock are 17 seconds here
        Assert.All(times.Zip(times.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 0, 5 * 60000));
    }

    /// <summary>The goals come from the score, the others are stored by place.</summary>
    [Theory]
    [InlineData(new[] { 2, 1, 9, 4, 5, 6, 120, 3, 0, 8, 7, 2, 1, 95 }, new[] { 2, 1, 9, 4, 5, 6, 120, 3, 0, 8, 7, 2, 1, 95 })]
    [InlineData(new[] { 2, 1, 9, 4, 5, 3, 0, 8, 7, 2 }, new[] { 2, 1, 9, 4, 5, 0, 0, 3, 0, 8, 7, 2, 0, 0 })] // stored before fouls and passes were counted
    public void Counters_and_added_time_go_on_also_when_the_match_was_stored_with_fewer_counters(int[] stored, int[] expected)
    {
        var game = new FakeGame(Resume(SampleMatch.Config(5, 70, 70), new MatchTimestamp
        {
            Phase = MatchPhase._2NdHalf,
            State = MatchState.PlacementMatchKickoff,
            BallPosition = { 0, 0, 0 },
            Progress = new MatchProgress
            {
                MatchTime = 91 * 60000,
                StoppageTime = 3,
                MatchScore = { 2, 3 },
                Possessions = { 60, 40 },
                TeamStatistics = { stored },
            },
        }));
        game.Send(OpCode.CRequestStatistics);
        var statistics = game.All(OpCode.CRequestStatistics).Single().As<MatchStatistics>();
        Assert.Equal(expected, statistics.TeamStatistics);
        Assert.Equal(.6f, statistics.Possession, .01f);
        Assert.Equal(3, game.Match.Periods.StoppageMinutes);
    }

    [Theory]
    [InlineData("goal")]
    [InlineData("booking")]
    [InlineData("dismissal")]
    public void Nobody_undoes_a_goal_or_a_card_by_leaving_the_match(string incident)
    {
        var game = new FakeGame(SampleMatch.Config(5, 70, 70));
        game.PlayUntil(() => game.Match.Live);
        var (side, before) = (game.Match.Sides[0], game.Messages.Count);
        if (incident == "goal") game.Match.Periods.Score(side, side.Men[9], null, own: false);
        else game.Match.Referee.Foul(side.Men[3], side.Other.Men[9], incident == "booking" ? .7f : 1, hard: true);
        game.Ask(1);

        var told = game.Messages[before..];
        Assert.Equal(OpCode.ScTimestamp, told[^1].Code);
        var stored = told[^1].As<MatchTimestamp>();
        Assert.Equal(incident == "goal" ? 1 : 0, stored.Progress.MatchScore[0]);
        Assert.Equal(incident == "goal" ? 0 : 1, stored.Progress.Cards.Sum());
        Assert.Equal((1, incident == "goal" ? MatchState.PlacementMatchKickoff : MatchState.PlacementFreeKick), (stored.Progress.TeamId, stored.State));
    }

    [Theory]
    [InlineData("feet")]
    [InlineData("hands")]
    [InlineData("shot")]
    public void A_match_that_is_left_in_a_pause_goes_on_with_everybody_and_the_ball_in_their_places(string ball)
    {
        var config = SampleMatch.Config(5, 70, 70, more: "\"x\" \"3\"");
        var game = new FakeGame(config);
        var match = game.Match;
        game.PlayUntil(() => match.Now > 2000 && match.Live && ball switch
        {
            "feet" => match.Owner is not null,
            // drawn in, after a catch at full stretch
            "hands" => match.Holder is { } keeper && Vector3.Distance(match.Ball.Position, match.Keepers.BallPlace(keeper)) < .1f,
            _ => match.Flight is { Open: true, Kind: KickKind.Shot } && match.Ball.Speed > 15,
        });
        game.Send(OpCode.CRequestStatistics);
        Assert.Equal([OpCode.ScTimestamp, OpCode.CRequestStatistics], game.Messages[^2..].Select(m => m.Code));
        var later = new FakeGame(Resume(config, game.Messages[^2].As<MatchTimestamp>()));
        later.Ask(1);
        game.Ask(1);

        Assert.All(match.Men.Zip(later.Match.Men), pair => Assert.InRange(Vector2.Distance(pair.First.Position, pair.Second.Position), 0, .2f));
        Assert.InRange(Vector3.Distance(match.Ball.Position, later.Match.Ball.Position), 0, .2f);
        Assert.Equal((match.Owner?.Index, match.Holder?.Index), (later.Match.Owner?.Index, later.Match.Holder?.Index));
        Assert.Equal(match.InPossession!.Index, later.Match.InPossession!.Index);
        Assert.Equal(ball == "shot", later.Match.Flight is { Open: true, Kind: KickKind.Shot });
        Assert.Equal(Transition(game), Transition(later));

        // whether the buttons serve attack or defence
        static IntValues Transition(FakeGame game) => game.All(OpCode.ScTeamOffDefTransition).Last().As<IntValues>();
    }

    /// <summary>Kicks and goals, home then away.</summary>
    [Theory]
    [InlineData(new[] { 3, 3, 3, 0 }, true)]
    [InlineData(new[] { 3, 2, 3, 0 }, false)]
    [InlineData(new[] { 5, 4, 4, 3 }, false)]
    [InlineData(new[] { 5, 4, 5, 3 }, true)]
    [InlineData(new[] { 6, 5, 5, 4 }, false)]
    [InlineData(new[] { 6, 5, 6, 4 }, true)]
    public void A_shoot_out_goes_on_with_the_next_kick_or_once_it_is_decided_with_its_end(int[] kicks, bool decided)
    {
        var config = SampleMatch.Config(5, 70, 70, knockOut: true);
        var game = new FakeGame(config);
        game.Ask(1);
        var stored = Progress.Write(game.Match);
        stored.Phase = MatchPhase.Penalties;
        (stored.Progress.MatchScore[0], stored.Progress.MatchScore[1]) = (kicks[1], kicks[3]);
        for (var i = 0; i < 4; i++) stored.Progress.Penalties[i] = kicks[i];
        var later = new FakeGame(Resume(config, stored));
        later.Ask(10);
        Assert.Equal(decided ? [(kicks[1], kicks[3])] : [], later.All(OpCode.GameOver).Select(m => m.As<GameOver>().Scores).Select(s => (s[0], s[1])));
        Assert.Equal(decided ? 0 : 1, later.All(OpCode.SNotifyPrepareSetPieceEvent).Count());
    }
}
