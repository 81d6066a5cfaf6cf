using Srv;

namespace HV;

/// <summary>A trophy of the room and the seasons in which the user has won it.</summary>
/// <param name="Trophy">The name of its model.</param>
/// <param name="Honours">Null when it was never won.</param>
public sealed record Exhibit(string Name, EditableSpirit Logo, string Trophy, IReadOnlyList<CompetitionsHonorData>? Honours)
{
    private const string CupsScorer = "shooter_A", CupsAssister = "assist_A";

    /// <summary>The text id of a player's award; null for a team's title.</summary>
    public string? Award { get; init; }

    public bool IsWon => Honours != null;

    public static Exhibit OfTeams(string id, bool isLeague)
    {
        var honours = HonorArchive.GetHonorsByType(id);
        if (isLeague)
        {
            var league = LeagueManager.Instance.GetLeagueProtoByName(id)!;
            return new Exhibit(CompetitionLook.TextOf(league.name), league.flag, league.CupTexture, honours);
        }
        var cup = FACupManager.Instance.GetCupRules(id)!;
        return new Exhibit(CompetitionLook.TextOf(cup.name), cup.icon, cup.cupTexture, honours);
    }

    /// <summary>The awards of a competition's best scorer and best assister.</summary>
    public static Exhibit[] OfPlayers(string id)
    {
        var isLeague = GameData.GetCompetitions(GameData.CompetitionType.LEAGUE).Contains(id);
        var league = isLeague ? LeagueManager.Instance.GetLeagueProtoByName(id) : null;
        var title = OfTeams(id, isLeague);
        return
        [
            Of("top_scorer", CompetitionRules.ScorerAward, league?.shooterCupTexture ?? CupsScorer),
            Of("top_assister", CompetitionRules.AssistAward, league?.assisterCupTexture ?? CupsAssister),
        ];

        Exhibit Of(string award, string key, string trophy) =>
            title with { Award = award, Trophy = trophy, Honours = HonorArchive.GetPlayerHonorsByType(id + key) };
    }
}
