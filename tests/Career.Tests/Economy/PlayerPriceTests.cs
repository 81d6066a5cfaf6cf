/*
 * Checks what players cost and earn, and how an old save with players listed twice is repaired.
 * The price tests build a centre back with equal abilities, so that just age and the buyer's purse
 * change the result.
 */
using Schema.Rules;
using Srv;

namespace Career.Tests.Economy;

public sealed class PlayerPriceTests
{
    /// <summary>With every ability at 65 a centre back shows 70 throughout: a base salary of 154.</summary>
    [Theory]
    [InlineData(19, 0, 0, 202, 1047)]
    [InlineData(20, 0, 0, 202, 775)]
    [InlineData(26, 0, 0, 405, 1707)]
    [InlineData(26, 1999, 1000, 405, 1707)]
    [InlineData(26, 2000, 1000, 405, 2133)]
    [InlineData(26, -500, 1000, 405, 1451)]
    [InlineData(37, 0, 0, 202, 659)]
    public void Wage_and_fee_follow_age_and_the_buyers_wealth(int age, int coins, int wages, int wage, int fee)
    {
        // For age 26, coins of at least twice the wages raise the fee by a quarter: 2000 against
        // 1000 gives 2133 where 1999 gives 1707. Debt lowers it to about 85 percent, 1451.
        var player = CentreBack(65, age);
        Assert.Equal((wage, fee), (PlayerFinancialHelper.Wage(player), PlayerFinancialHelper.Fee(player, coins, wages)));
        Assert.Equal((int)(PlayerFinancialHelper.Fee(player, 0, 0) * .6f), PlayerFinancialHelper.Value(player));
    }

    [Fact]
    public void Nobody_pays_or_is_paid_a_negative_amount()
    {
        var player = CentreBack(30, 38);
        // Shows that the raw salary is below zero, so the zeros that follow come from a limit.
        Assert.True(PlayerFinancialHelper.CalculatePlayerSalary(player, 0) < 0);
        Assert.Equal([0, 0, 0], [PlayerFinancialHelper.Wage(player), PlayerFinancialHelper.Fee(player, 0, 0), PlayerFinancialHelper.Value(player)]);
    }

    [Fact]
    public void An_old_save_keeps_each_player_in_one_team()
    {
        static ClubTeamData Team(params int[] players) => new() { Players = { players }, FormationInUse = { new FormationData { PlayerId = players[0] } } };
        var teams = new Dictionary<int, ClubTeamData> { [151] = Team(1, 2, 2, 3), [20001] = Team(4, 1), [150] = Team(3), [20002] = Team(4, 3) };
        PlayerDevelopmentPatch.HandleTeamArchives(teams);
        // Player 3 is in three teams and stays in 20002, the last of them; the doubled 2 is kept
        // once. The formation place is emptied for 20001 but left alone for 151 and 150.
        Assert.Equal(["2", "1", "", "4 3"], teams.Values.Select(static team => string.Join(' ', team.Players)));
        Assert.Equal([1, -1, 3, 4], teams.Values.Select(static team => team.FormationInUse[0].PlayerId));
    }

    private static Player CentreBack(int level, int age)
    {
        var abilities = new PlayerAttributes();
        abilities.Each().Fill(level);
        return new Player { position = [UIPosition.CB], age = age, Attributes = abilities };
    }
}
