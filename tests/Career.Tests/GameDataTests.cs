/*
 * Checks how game data is set up on start, the order of formations and competitions, and which
 * match the user is offered next. Each test works on its own SavedGame, since all of them read or
 * change global state.
 */
using Srv;

namespace Career.Tests;

public sealed class GameDataTests : IDisposable
{
    private const string LeagueTable = "config_version";

    private readonly SavedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Only_a_save_with_a_career_from_before_keeps_the_old_league_table()
    {
        Assert.Equal(1, EasySave.GetInt(LeagueTable, -1));
        PlayerSetting.setting.Localdata.EasyInt.Remove(LeagueTable);
        // An entry in RegionalLeague together with a missing version marks an older career. Init
        // must then leave the version unset, so -1 comes back.
        PlayerSetting.setting.Localdata.RegionalLeague["England"] = new SeasonData();
        GameData.Init();
        Assert.Equal(-1, EasySave.GetInt(LeagueTable, -1));
    }

    [Fact]
    public void Formations_and_competitions_are_listed_in_their_order()
    {
        Assert.Equal(GameData.formationsSequence, GameData.formations.Keys);
        Assert.All(GameData.formations.Values, places => Assert.Equal(22, places.Length));
        Assert.Equal("England_A", GameData.GetCompetitions(GameData.CompetitionType.LEAGUE)[0]);
    }

    [Fact]
    public void The_next_match_is_a_friendly_as_long_as_there_is_nothing_else()
    {
        var match = UserTeamArchives.GetNextMatch()!;
        match.IsFinished = true;
        Assert.NotSame(match, UserTeamArchives.GetNextMatch());
        // League is named as the last mode although no league is running, so the choice has to
        // fall back to a friendly.
        UserTeamArchives.LastPlayed = GameMode.League;
        Assert.Equal(CupMatchBase.MatchType.FIRENDLY, UserTeamArchives.GetNextMatch()!.Type);
    }
}
