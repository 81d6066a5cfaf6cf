using Schema.Rules;

namespace HV;

public partial class CupMatchBase
{
    static CupMatchBase() => Loop.OnReset(static () => (OnContinueMatch, OnCompleted) = (null, null));

    /// <summary>An interrupted match is to be played on; the action runs once its stadium is loaded.</summary>
    public static event Action<CupMatchBase, Action?>? OnContinueMatch;

    /// <summary>One more match counts as completed.</summary>
    public static event Action? OnCompleted;

    public MatchSnapshot MatchSnapshot => MatchManager.RegionalLeague?.MatchSnapshot ?? MatchManager.MatchSnapshot;

    /// <summary>The match was interrupted and can go on.</summary>
    public bool HasMatchSnapshot => !isFinished && UserTeam != null && MatchSnapshot.HasSnapshot && IsStoredIn(MatchSnapshot);

    /// <summary>An interrupted match that goes on with its score. One that was left during its walk-out begins anew.</summary>
    public bool IsInProgress => HasMatchSnapshot && MatchSnapshot.AiSnapshot is { Progress.MatchTime: > 0 };

    /// <summary>Goes on with an interrupted match; false when there is none.</summary>
    public bool CheckContinueMatch(Action? OnStartMatch)
    {
        if (!HasMatchSnapshot) return false;
        RememberAsLastPlayed();
        OnContinueMatch?.Invoke(this, OnStartMatch);
        return true;
    }

    internal void RememberAsLastPlayed()
    {
        if (MatchManager.RegionalLeague is { } career)
        {
            UserTeamArchives.LastPlayed = Srv.GameMode.League;
            RegionalLeagueManager.Instance.LastPlayed = career;
        }
        else if (MatchManager is FACup cup)
        {
            UserTeamArchives.LastPlayed = Srv.GameMode.WorldCup;
            FACupManager.Instance.LastPlayedCup = cup;
        }
    }

    /// <summary>Ids repeat between the competitions of a career, so kits and men must fit too.</summary>
    private bool IsStoredIn(MatchSnapshot file)
    {
        var stored = file.ClientSnapshot;
        var kitsFit = IsKitOf(homeId, stored.HomeJersey) && IsKitOf(awayId, stored.AwayJersey);
        var menFit = IsLineUpOf(homeTeam, stored.HomeFormationInUse) && IsLineUpOf(awayTeam, stored.AwayFormationInUse);
        if (stored.MatchId == Id && kitsFit && menFit) return true;
        file.TellForeign();
        return false;
    }

    private static bool IsLineUpOf(TeamsData team, ICollection<Srv.FormationData> slots) =>
        slots.Count == team.formationInUse.Count && slots.All(slot => team.GetPlayerById(slot.PlayerId) != null);

    private static bool IsKitOf(int team, int kit) => kit == KitIds.Home(team) || kit == KitIds.Away(team);
}
