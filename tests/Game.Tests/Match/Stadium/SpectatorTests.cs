namespace Game.Tests.Match.Stadium;

public sealed class SpectatorTests
{
    [Theory]
    [InlineData("#F07810", "#F07810", "#FFFFFF")]
    [InlineData("#F8E840", "#F4E038", "#000000")]
    [InlineData("#F07810", "#101010", "#101010")]
    public void A_club_of_one_colour_has_banners_that_can_be_read(string cloth, string ink, string written) =>
        Assert.Equal(Color.Parse(written), Spectators.Legible(Color.Parse(ink), Color.Parse(cloth)));
}
