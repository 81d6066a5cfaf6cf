using HV;
using Schema.Rules;

namespace Schema.Tests.Rules;

public sealed class PlayerRatingTests
{
    private static PlayerAttributes All(int value) =>
        new(value, value, value, value, value, value, value, value, value, value, value, value, value, value, value, value, value);

    [Theory]
    [InlineData(UIPosition.GK, UIPosition.GK, 60)]
    [InlineData(UIPosition.GK, UIPosition.CB, 30)]
    [InlineData(UIPosition.CB, UIPosition.CB, 60)]
    [InlineData(UIPosition.DM, UIPosition.CM, 60)]
    [InlineData(UIPosition.AM, UIPosition.CM, 60)]
    [InlineData(UIPosition.LW, UIPosition.CF, 60)]
    [InlineData(UIPosition.CF, UIPosition.CF, 60)]
    [InlineData(UIPosition.SUB, UIPosition.CF, 0)]
    public void Equal_abilities_are_the_rating_except_between_the_posts(UIPosition position, UIPosition main, int rating) =>
        Assert.Equal(rating, PlayerRating.At(position, All(60), main));

    /// <summary>Seventeen eighteenths of a point are lost at defensive midfield, and rounded up elsewhere.</summary>
    [Fact]
    public void Only_defensive_midfielders_are_rounded_down()
    {
        var almost71 = All(71) with { Stamina = 70 };
        Assert.Equal(70, PlayerRating.At(UIPosition.DM, almost71, UIPosition.DM));
        Assert.Equal(71, PlayerRating.At(UIPosition.CM, almost71, UIPosition.DM));
    }

    [Theory]
    [InlineData(UIPosition.CB, 4)]
    [InlineData(UIPosition.RB, 2)]
    [InlineData(UIPosition.CM, 1)]
    [InlineData(UIPosition.CF, 0)]
    public void A_better_tackle_helps_who_tackles(UIPosition position, int weight)
    {
        var divisor = position == UIPosition.CM ? 14 : 15;
        Assert.Equal(50 + weight, PlayerRating.At(position, All(50) with { StandingTackle = 50 + divisor }, position));
    }
}
