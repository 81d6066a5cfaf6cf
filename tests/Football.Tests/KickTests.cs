using System.Numerics;

namespace Football.Tests;

/// <summary>Bodies and ball of a whole match together.</summary>
public class KickTests
{
    private static readonly Vector3 Instep = new(0, -0.04f, 0.06f);

    [Fact]
    public void A_foot_is_at_the_ball_when_it_leaves()
    {
        var gaps = new List<float>();
        for (var seed = 1ul; seed <= 3; seed++) Watch(seed, gaps);
        gaps.Sort();
        Assert.InRange(gaps.Count, 80, 1000);
        Assert.InRange(gaps[gaps.Count / 2], 0, 0.2f);
        Assert.InRange(gaps[gaps.Count * 9 / 10], 0, 0.4f);
    }

    /// <summary>Topspin brings the ball down early, and a curl bends its way.</summary>
    [Theory]
    [InlineData(38, 22)]
    [InlineData(33, 24)]
    [InlineData(27, 28)]
    public void A_free_kick_flies_through_the_point_at_which_it_is_aimed(float x, float speed)
    {
        var (ball, target) = (new Ball(new(x, 8), 0.13f), new Vector3(55, -3, 2.1f));
        ball.Spin = new Vector3(0, 0, 30) + Ball.RollingSpin(Calc.Unit(Calc.Flat(target) - ball.Ground) * 5);
        ball.Velocity = KickTables.Aim(ball, target, speed, ball.Spin, trials: 10);
        while (ball.Position.X < target.X) ball.Advance();
        Assert.InRange(Vector3.Distance(ball.Position, target), 0, 0.35f);
    }

    private static void Watch(ulong seed, List<float> gaps)
    {
        var match = new Match(new MatchSetup(SampleMatch.Config(6, 78, 78), seed));
        var maker = new FrameMaker();
        while (match.Now < 15000)
        {
            match.Step();
            match.Events.Clear();
            var frame = maker.Make(match);
            var flight = match.Flight;
            if (flight.Since == match.Now && flight is { Headed: false, Kicker: { IsKeeper: false } man } && flight.Kind != KickKind.Throw)
                gaps.Add(Gap(match, man, frame));
        }
    }

    private static float Gap(Match match, Man man, ReadOnlySpan<byte> payload)
    {
        var body = PoseFigure.Of(match, man, payload);
        var ball = new Vector3(match.Ball.Position.X, match.Ball.Position.Z, match.Ball.Position.Y);
        return MathF.Min(Vector3.Distance(body.Point(12, Instep), ball), Vector3.Distance(body.Point(15, Instep), ball));
    }
}
