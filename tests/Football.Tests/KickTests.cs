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
