/*
 * Checks the order of matches that MatchManagerHelper hands to its callback, in full for four
 * teams and by its properties for eighteen.
 */
using static HV.LeagueProto;

namespace Career.Tests.Competitions;

public sealed class FixtureTests
{
    /// <summary>
    /// The second half swaps home and away. The reversed format also runs it backwards, so round
    /// three, 1-2 3-4, returns at once as 4-3 2-1.
    /// </summary>
    [Theory]
    [InlineData(MatchFormat.RoundRobin, "1-4 2-3 3-1 2-4 1-2 3-4")]
    [InlineData(MatchFormat.DoubleRoundRobin, "1-4 2-3 3-1 2-4 1-2 3-4 4-1 3-2 1-3 4-2 2-1 4-3")]
    [InlineData(MatchFormat.DoubleRoundReversedRobin, "1-4 2-3 3-1 2-4 1-2 3-4 4-3 2-1 4-2 1-3 3-2 4-1")]
    public void Four_teams_meet_in_the_stated_order(MatchFormat format, string expected)
    {
        var matches = new List<string>();
        MatchManagerHelper.GenerateGroupMatchs(format, [1, 2, 3, 4], match => matches.Add($"{match.HomeId}-{match.AwayId}"));
        Assert.Equal(expected, string.Join(" ", matches));
    }

    [Fact]
    public void Eighteen_teams_play_once_a_round_and_half_their_matches_at_home()
    {
        var matches = new List<(int Home, int Away, int Round)>();
        MatchManagerHelper.GenerateGroupMatchs(
            MatchFormat.DoubleRoundRobin, Enumerable.Range(1, 18), match => matches.Add((match.HomeId, match.AwayId, match.Round)));
        // Two times 17 rounds, which must also be handed over in rising order.
        Assert.Equal(Enumerable.Range(1, 34), matches.Select(m => m.Round).Distinct());
        Assert.All(matches.GroupBy(m => m.Round), round => Assert.Equal(18, round.SelectMany(m => new[] { m.Home, m.Away }).Distinct().Count()));
        // 18 * 17 = 306 different pairs of host and guest, so each team receives every other once.
        Assert.Equal(306, matches.Select(m => (m.Home, m.Away)).Distinct().Count());
    }
}
