/*
 * Draws 20,000 goal counts for a difference in ability, with the stronger or the weaker side's
 * increments, and compares the shares of 0 to 5 goals with the expected percents.
 */
using static HV.FakeScoresCalculator;

namespace Career.Tests.Competitions;

public sealed class SimulatedScoresTests
{
    private const int Draws = 20_000;

    /// <summary>Percents of 0 to 5 goals by the difference in ability.</summary>
    [Theory]
    [InlineData(0, true, new[] { 30, 45, 17, 6.5, 1, .3 })]
    [InlineData(10, true, new[] { 5, 25, 40, 23, 4, 1.5 })]
    [InlineData(10, false, new[] { 50, 44, 5, .9, .1, 0 })]
    [InlineData(50, true, new[] { 1, 5, 14.8, 29, 25.2, 15.1 })]
    [InlineData(50, false, new[] { 89.6, 10, .6, .1, .1, 0 })]
    public void Goals_follow_the_difference_in_ability(int difference, bool stronger, double[] percents)
    {
        var rng = new Rng(7);
        // The index is the number of goals, so a draw above 10 would throw.
        var counts = new int[11];
        for (var i = 0; i < Draws; i++)
            counts[stronger
                ? CalculateFakeScoresByDiffAbility(difference, highAbilityLowIncrement, highAbilityHighIncrement, rng)
                : CalculateFakeScoresByDiffAbility(difference, lowAbilityLowIncrement, lowAbilityHighIncrement, rng)]++;
        for (var goals = 0; goals < percents.Length; goals++)
        {
            // four standard deviations, and the tables' own rounding
            var allowed = 400 * Math.Sqrt(percents[goals] / 100 * (1 - percents[goals] / 100) / Draws) + .3;
            // For 30 percent the margin is 400 * sqrt(.3 * .7 / 20,000) + .3, about 1.6; for 0
            // percent it is .3, or at most 60 draws.
            Assert.InRange(counts[goals] * 100.0 / Draws, percents[goals] - allowed, percents[goals] + allowed);
        }
    }
}
