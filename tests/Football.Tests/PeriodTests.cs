namespace Football.Tests;

public class PeriodTests
{
    private static Match In(MatchPhase phase, bool knockOut = false, int lead = 0, int firstLegLead = 0)
    {
        var config = SampleMatch.Config(5, 70, 70, knockOut: knockOut);
        config.StartPhase = phase;
        config.FirstLegScores.Add([2 + firstLegLead, 2]);
        config.MatchProgress = new MatchProgress { MatchScore = { 1 + lead, 1 } };
        return new Match(new MatchSetup(config, 1));
    }

    /// <summary>Leads are those of the home team, also in the first leg.</summary>
    [Theory]
    [InlineData(MatchPhase._2NdHalf, false, 0, 0, null)]
    [InlineData(MatchPhase._2NdHalf, true, 0, 0, MatchPhase._1StExtraTime)]
    [InlineData(MatchPhase._2NdHalf, true, 1, 0, null)]
    [InlineData(MatchPhase._2NdHalf, true, 1, -1, MatchPhase._1StExtraTime)]
    [InlineData(MatchPhase._2NdHalf, true, 0, -1, null)]
    [InlineData(MatchPhase._1StExtraTime, true, 1, 0, MatchPhase._2NdExtraTime)]
    [InlineData(MatchPhase._2NdExtraTime, true, 1, 0, null)]
    [InlineData(MatchPhase._2NdExtraTime, true, 1, -1, MatchPhase.Penalties)]
    public void Only_a_tie_that_is_level_over_both_legs_goes_on(MatchPhase phase, bool knockOut, int lead, int firstLegLead, MatchPhase? next) =>
        Assert.Equal(next, In(phase, knockOut, lead, firstLegLead).Periods.Following());

    [Fact]
    public void Time_lost_in_the_first_half_is_not_added_to_the_second()
    {
        var match = In(MatchPhase._1StHalf);
        match.Periods.AddStoppage(5);
        Assert.Equal(6, Added(MatchPhase._1StHalf));
        Assert.InRange(Added(MatchPhase._2NdHalf), 1, 4);

        int Added(MatchPhase phase)
        {
            while (match.Periods.Phase != phase || match.Periods.StoppageMinutes == 0) match.Step();
            return match.Periods.StoppageMinutes;
        }
    }

    [Fact]
    public void In_every_other_period_the_teams_have_changed_ends_and_the_other_one_kicks_off()
    {
        MatchPhase[] phases = [MatchPhase._1StHalf, MatchPhase._2NdHalf, MatchPhase._1StExtraTime, MatchPhase._2NdExtraTime];
        var matches = phases.Select(static phase => (Phase: phase, Match: In(phase)));
        Assert.Equal([(1, 0), (-1, 1), (1, 0), (-1, 1)], matches.Select(static m => ((int)m.Match.Sides[0].Direction, m.Match.Periods.Opener(m.Phase).Index)));
    }
}
