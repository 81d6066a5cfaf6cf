/*
 * Turns the fixture, both squads and the tuning into the config that the engine gets for a match.
 * InitMatchConfig sets the rules, adds home as team 0 and away as team 1, and hands the filled
 * config to a resumed match last. TellForm builds the user's team through the same DataOf, so
 * changed form follows the same rules as the start.
 */
using EngineMessages;

namespace HV;

public sealed partial class TestSample
{
    private const float TeachingMinutes = 2.5f;

    /// <summary>Up to this difficulty the user's players are made better than they are.</summary>
    private const float HelpedDifficulty = .3f;

    public MatchTuning tuning { get; private set; } = new();

    /// <summary>Everything that the engine must know of this match.</summary>
    public MatchConfig InitMatchConfig()
    {
        var match = Fixture;
        var config = new MatchConfig
        {
            Mode = MatchMode.Normal,
            MatchState = MatchState.Playing,
            HasExtraTime = match.HasExtraTime,
            HasPenalties = match.HasPenalties,
            UserControlTeamId = UserTeamId,
            StartTeamId = 0,
            Debug = PlayerSetting.Cheated,
            ConfigString = MatchConfigText.Of(tuning, MinutesOf(match)),
        };
        // Goals are listed by this match's home and away team, not the first leg's: if the home
        // side won that leg 2-1 and now plays away, [1, 2] is added.
        if (match.FirstLeg is { } first) config.FirstLegScores.Add([GoalsIn(first, match.homeTeam), GoalsIn(first, match.awayTeam)]);
        AddTeam(config, 0, match.homeTeam);
        AddTeam(config, 1, match.awayTeam);
        Resumed?.Configure(config);
        return config;
    }

    /// <summary>The user's players are in another form than at the kick-off.</summary>
    internal void TellForm() => SoccerMatchAI.ChangeAbilities(DataOf(UserTeamId, Fixture.UserTeam!));

    private void AddTeam(MatchConfig config, int index, TeamsData team)
    {
        config.TeamData.Add(DataOf(index, team));
        // A squad smaller than the starting line-up counts only the men it has.
        config.PlayerCount.Add(Math.Min(team.Players.Count, MatchSquads.StarterCount));
    }

    /// <summary>
    /// Reads inGamePlayers by the same index, so that team must be filled in there beforehand.
    /// </summary>
    private TeamData DataOf(int index, TeamsData team)
    {
        var helped = index == UserTeamId && tuning.match_difficult <= HelpedDifficulty;
        // Grows as the difficulty falls: .3 gives 0, .1 gives (.3 - .1) * .25 = .05.
        var offset = helped ? (HelpedDifficulty - tuning.match_difficult) * .25f : 0;
        var data = new TeamData { Teamid = index, FormationXml = team.Formation.ToString() };
        data.Players.Add(inGamePlayers[index].Select(player => PlayerConfig.SetPlayerConfig(player, offset, tuning.ability_pow)));
        return data;
    }

    private static float MinutesOf(CupMatchBase match) =>
        match is FriendlyMatch { IsTeachingMatch: true } ? TeachingMinutes : Win_Setting.GetMatchDuration();

    /// <summary>The sides may have changed between the legs.</summary>
    private static int GoalsIn(CupMatchBase leg, TeamsData team) => leg.homeTeam == team ? leg.homeScore : leg.awayScore;
}
