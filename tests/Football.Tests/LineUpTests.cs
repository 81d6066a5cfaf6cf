using System.Numerics;

namespace Football.Tests;

/// <summary>How a side stands together, and what its line-up is worth.</summary>
public class LineUpTests
{
    [Theory]
    [InlineData("3-0-7")]
    [InlineData("1-3-6")]
    [InlineData("4-4-1")]
    public void Who_plays_with_hardly_any_defenders_or_a_man_short_loses_more_often_than_he_wins(string lineUp)
    {
        var summary = new Summary(Batch.Play(SampleMatch.Config(5, 70, 70, lineUp: LineUp.Read(lineUp)), 40, seed: 3));
        Assert.True(summary.Figures["winsB"] > summary.Figures["winsA"], $"{summary.Figures["winsA"]} : {summary.Figures["winsB"]}");
    }

    [Fact]
    public void The_back_four_follow_their_attack_to_the_halfway_line_and_the_full_backs_join_it()
    {
        var match = new Match(new MatchSetup(SampleMatch.Config(5, 70, 70), 1));
        var backs = match.Sides[0].Men.Where(static m => m is { IsBack: true, IsKeeper: false });
        var places = backs.Select(m => match.Shape.Point(m.Side.Formation[m.Slot], new(45, 0), mood: 1).X).ToList();
        Assert.InRange(45 - places.Average(), 35, 42);
        Assert.True(places[0] > places[1] + 8 && places[3] > places[2] + 8);
    }

    /// <summary>Shoulder to shoulder, with the carrier between him and the ball.</summary>
    [Fact]
    public void Who_runs_beside_a_carrier_does_not_trail_him_for_ever()
    {
        var reached = 0;
        for (var seed = 0ul; seed < 10; seed++)
        {
            var match = new Match(new MatchSetup(SampleMatch.Config(11, 70, 70), seed));
            while (!match.Live) match.Step();
            var defender = match.Sides[1].Men[2];
            match.Restarts.GoOn(GameMode.Normal, match.Sides[0], new(28, 18));
            match.Step();
            var carrier = match.Owner!;
            foreach (var man in match.Men.Where(m => m != carrier && m != defender)) man.Put(new(-50 * carrier.Side.Direction, man.Index * 3 - 33), 0);
            (carrier.NextThought, carrier.Way, carrier.WayPace) = (int.MaxValue, new(1, 0), 5.5f);
            defender.Put(carrier.Position + new Vector2(-0.3f, -1), 0);
            carrier.Velocity = defender.Velocity = new(5, 0);
            for (var step = 0; step < 320 && match.Owner == carrier && defender.Action == BodyAction.None; step++) match.Step();
            if (match.Owner != carrier || defender.Action != BodyAction.None) reached++;
        }
        Assert.InRange(reached, 6, 10);
    }
}
