using System.Numerics;

namespace Football.Tests;

public class FrameTests
{
    [Fact]
    public void Same_inputs_give_the_same_bytes_however_requests_are_cut()
    {
        ulong Play(int size)
        {
            var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70, computerOnly: false)) { Sums = true };
            for (var second = 0; second < 60; second++)
            {
                // The input of a request counts from its first frame on.
                var pass = new InputEvent { Type = second % 2 == 0 ? InputEventType.KeyDown : InputEventType.KeyUp, Func = InputFunction.Shortpass };
                game.Ask(size, Stick(second % 3 - 1), pass);
                for (var frames = size; frames < 100; frames += size) game.Ask(size);
            }
            return game.Hash;
        }
        Assert.Equal(Play(100), Play(4));
    }

    [Fact]
    public void Only_developers_are_told_where_the_offside_line_lies()
    {
        Assert.Equal(0, Told(debug: false));
        Assert.InRange(Told(debug: true), 50, 200);

        static int Told(bool debug)
        {
            var told = 0;
            var config = SampleMatch.Config(2.5f, 70, 70);
            config.Debug = debug;
            new FakeGame(config) { OnFrame = frame => told += frame.DebugsLength }.Ask(2000);
            return told;
        }
    }

    [Fact]
    public void A_keeper_swings_before_the_ball_leaves_his_hands()
    {
        var releases = 0;
        for (var seed = 0; releases < 2 && seed < 60; seed++)
        {
            var shown = Vector3.Zero;
            var game = new FakeGame(SampleMatch.Config(2.5f, 70, 70, more: $"\"x\" \"{seed}\""))
            {
                OnFrame = f => shown = new(f.BallPosRotation(0), f.BallPosRotation(1), f.BallPosRotation(2)),
            };
            while (!game.Match.Periods.Over && game.Frames < 30000)
            {
                var (before, keeper) = (shown, game.Match.Holder);
                game.Ask(1);
                if (keeper is not { IsKeeper: true } || !game.Match.Live || game.Match.Holder is not null) continue;
                Assert.InRange(keeper.ActionStep, 20, 30);
                Assert.InRange(Vector3.Distance(before, shown), 0, 0.6f);
                releases++;
            }
        }
        Assert.True(releases > 0);
    }

    /// <summary>In a few matches he is in the way now and then by bad luck, so it takes many.</summary>
    [Fact]
    public void The_referee_is_near_the_play_but_seldom_in_its_way()
    {
        const int matches = 20;
        var steps = Enumerable.Range(1, matches).AsParallel().Select(static seed => WatchReferee((ulong)seed)).ToList();
        float live = steps.Sum(static s => s.Live);
        Assert.InRange(steps.Sum(static s => s.Near) / live, 0.6f, 1);
        Assert.InRange(steps.Sum(static s => s.InTheWay) / live, 0, 0.0005f);
        Assert.InRange(steps.Sum(static s => s.InTheBox) / live, 0, 0.003f);
    }

    /// <summary>Counts steps of a match.</summary>
    private static (int Live, int Near, int InTheWay, int InTheBox) WatchReferee(ulong seed)
    {
        var (live, near, inTheWay, inTheBox) = (0, 0, 0, 0);
        var (match, officials) = (new Match(new MatchSetup(SampleMatch.Config(11, 70, 70), seed)), new Officials());
        while (!match.Periods.Over)
        {
            match.Step();
            match.Events.Clear();
            officials.Step(match);
            if (!match.Live) continue;
            var place = officials.Body(0).Position;
            live++;
            if (Vector2.Distance(place, match.Ball.Ground) < 25) near++;
            if (match.Men.Any(m => !m.Off && Vector2.Distance(place, m.Position) < 1)) inTheWay++;
            if (Pitch.InBox(place, MathF.Sign(place.X))) inTheBox++;
        }
        return (live, near, inTheWay, inTheBox);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void At_a_kick_off_the_referee_stands_clear_of_the_men_at_the_circle(int team)
    {
        var (match, officials) = (new Match(new MatchSetup(SampleMatch.Config(11, 70, 70), 1)), new Officials());
        match.Step();
        match.Restarts.KickOff(match.Sides[team]);
        while (match.Restarts.Stage != Stage.Taking)
        {
            officials.Step(match);
            match.Step();
        }
        var place = officials.Body(0).Position;
        foreach (var man in match.Men) Assert.True(Vector2.Distance(place, man.Position) > 6, $"{place} is too near to {man.Position}");
    }

    [Fact]
    public void No_linesman_stands_at_the_ball_at_a_corner()
    {
        var (match, officials) = (new Match(new MatchSetup(SampleMatch.Config(11, 70, 70), 1)), new Officials());
        var spot = new Vector2(Pitch.HalfLength, -Pitch.HalfWidth) * match.Sides[0].Direction;
        match.Step();
        match.Restarts.Stop(GameMode.Corner, match.Sides[0], spot);
        while (match.Restarts.Stage != Stage.Taking)
        {
            match.Step();
            officials.Step(match);
        }
        foreach (var linesman in (int[])[1, 2]) Assert.True(Vector2.Distance(officials.Body(linesman).Position, spot) > 5);
    }

    private static InputEvent Stick(float x) => new() { Type = InputEventType.Joyaxismotion, Jaxis = JoystickAxis.Horizontal, Jaxisvalue = x * 0.5f };
}
