namespace Football.Tests;

public class BatchTests
{
    /// <summary>Forty matches can't be exact, but nil-nils, goal floods or throw-ins without end would show.</summary>
    [Fact]
    public void Forty_matches_look_like_football()
    {
        var summary = new Summary(Batch.Play(40, 5, 70, 70, 1));
        Assert.Empty(Band.For(5).Where(band => !band.Holds(summary, widen: 2)).Select(band => $"{band.Name} {summary.Mean(band)}"));
    }

    [Fact]
    public void A_fast_winger_runs_further_with_the_ball() =>
        Assert.InRange(TraitTrial.GainByFastWingers(new(["--matches", "40"]), static r => (float)r.WingMetres.Sum), 1.3, 5);

    /// <summary>A few centimetres in the air are worth a match in twenty.</summary>
    [Fact]
    public void Equal_sides_have_the_same_men()
    {
        var teams = SampleMatch.Config(5, 70, 70).TeamData;
        foreach (var team in teams)
        {
            team.Teamid = 0;
            foreach (var man in team.Players) man.Playerid = 0;
        }
        Assert.Equal(teams[0], teams[1]);
    }

    [Fact]
    public void The_better_side_wins_more_often()
    {
        var summary = new Summary(Batch.Play(60, 5, 60, 80, 2));
        Assert.InRange(summary.Figures["winsB"], 0.55, 1);
    }

    /// <summary>His men are in the picture, his kicks come, and his keys are those that he needs.</summary>
    [Theory]
    [InlineData(UserStyle.Usual)]
    [InlineData(UserStyle.Presses)]
    internal void A_user_keeps_control(UserStyle style)
    {
        var records = UserTrial.Play(new(["--matches", "24"]), style, 0.25f);
        Assert.InRange(records.Average(static r => r.Switches), 40, 130);
        Assert.InRange(records.Average(static r => r.FarSwitches), 0, 0.5);
        Assert.InRange(records.Average(static r => r.DuelSwitches), 0, 1);
        Assert.InRange(records.Average(static r => r.DeafKicks), 0, 0.5);
        Assert.InRange(records.Average(static r => r.BlockedKicks), 0, 9);
        Assert.InRange(UserTrial.KeyLag(records), 0, 0.4);
        Assert.InRange(records.Average(static r => r.KeyFlickers), 0, 2.5);
    }
}
