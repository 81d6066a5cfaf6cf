/*
 * Checks what the engine is told before a match: both squads, the abilities of the men and the
 * lines of settings. One friendly is configured at two difficulties through ConfigAt and the
 * results are compared, so that a difference can come only from the level. A separate theory pins
 * the curve that turns an ability into a share.
 */
using EngineMessages;

namespace Game.Tests.Match.Engine;

public sealed class ConfigurationTests : IDisposable
{
    private readonly PlayedMatch game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_engine_gets_both_squads_and_only_the_user_is_helped_on_the_easiest_level()
    {
        var match = game.StartFriendly();
        game.Until(() => match.ClearReady);
        var man = match.inGamePlayers[1][9].clubPlayer;
        // His state is made normal before the configs are built, as his abilities are compared
        // below with the plain curve.
        man.playerState = Player.PlayerState.NORMAL;
        var (easy, usual) = (ConfigAt(match, 0), ConfigAt(match, 2.5f));
        Assert.Equal([11, 11], easy.PlayerCount);
        Assert.Equal(TestSample.matchData!.awayTeam.Players.Select(static player => player.id),
            easy.TeamData[1].Players.Select(static player => player.Playerid));
        Assert.Equal(usual.TeamData[1], easy.TeamData[1]);
        var (helped, plain) = (easy.TeamData[0].Players[0].Properties, usual.TeamData[0].Players[0].Properties);
        Assert.Equal(16, helped.Count);
        // On the easiest level the user's shot is raised by .075, whereas the other team's data
        // above stays equal.
        Assert.Equal(.075, helped[(int)PlayerProperty.TechnicalShot] - plain[(int)PlayerProperty.TechnicalShot], 4);

        var told = usual.TeamData[1].Players[9].Properties;
        Assert.Equal(PlayerConfig.ConvertPlayerAbility(man.shot, match.tuning.ability_pow), told[(int)PlayerProperty.TechnicalShot], 4);
        Assert.Equal(PlayerConfig.ConvertPlayerAbility(man.shortpass, match.tuning.ability_pow), told[(int)PlayerProperty.TechnicalShortpass], 4);

        var lines = usual.ConfigString.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // The difficulty is sent as a tenth: 2.5 becomes 0.25.
        Assert.Equal((24, "\"ai_keyboard\" \"false\"", "\"match_difficulty\" \"0.25\""), (lines.Length, lines[0], lines[7]));
    }

    /// <summary>
    /// The power is applied to the value on the curve: 75 gives .854, and squared that is .729.
    /// </summary>
    [Theory]
    [InlineData(50, 1, .5)]
    [InlineData(75, 1, .854)]
    [InlineData(75, 2, .729)]
    public void Abilities_lie_on_a_curve(int ability, float power, double value) => Assert.Equal(value, PlayerConfig.ConvertPlayerAbility(ability, power), 3);

    private static MatchConfig ConfigAt(TestSample match, float difficulty)
    {
        // The level stays set on the match afterwards, so each call must give its own.
        match.tuning.match_difficult = difficulty;
        return match.InitMatchConfig();
    }
}
