using EngineMessages;

namespace HV;

/// <summary>Proposes substitutions: of the user's tired and injured men, and of the computer's as the score asks for it.</summary>
public sealed class SubstitutionChecker(IngameTacticsData data, IMatch match)
{
    /// <summary>Shares of the stamina that is left.</summary>
    private const float Tired = .3f, TiredBehind = .45f, Fit = .5f;

    /// <summary>Database ids of who leaves and who enters.</summary>
    public Queue<(int Out, int In)> pendingTips { get; } = [];

    private bool LaterPhase => match.CurrentMatchPhase is >= MatchPhase._2NdHalf and < MatchPhase.Penalties;
    private int UserCount => data.UserSubstitutionsCounter + data.UserPendingOutPlayer.Count + pendingTips.Count + data.toBeConfirmedMsg.Count;

    /// <param name="anyInjured">Before the break only an injury is a reason.</param>
    public void CheckUserSubstitution(bool anyInjured)
    {
        if (!LaterPhase && !(anyInjured && match.CurrentMatchPhase < MatchPhase._2NdHalf))
        {
            pendingTips.Clear();
            return;
        }
        if (pendingTips.Count > 0 || data.toBeConfirmedMsg.Count > 0) return;
        foreach (var player in OnPitch(match.UserTeamId))
        {
            if (UserCount >= IngameTacticsData.limit) return;
            if (StaminaLeft(player) <= Tired || player.clubPlayer.IsInjury) Propose(player);
        }
    }

    /// <summary>One at a time: a leading team keeps its men, a trailing one takes them off earlier.</summary>
    public void CheckAISubstitution()
    {
        if (!LaterPhase || pendingTips.Count > 0 || data.OppPendingOutPlayer.Count > 0 || data.OppSubstitutionsCounter >= IngameTacticsData.limit) return;
        var ahead = match.Socres[match.OpponentId] - match.Socres[match.UserTeamId];
        if (ahead > 0) return;
        var trails = ahead < 0;
        var tired = OnPitch(match.OpponentId)
            .Where(player => StaminaLeft(player) <= (trails ? TiredBehind : Tired))
            .Where(player => !trails || player.clubPlayer.roleInTeam != UIRole.GK);
        foreach (var player in tired)
            if (Propose(player)) return;
    }

    /// <summary>The best fit man of the bench for the place, -1 when there is none.</summary>
    public int GetSuitableSubstitute(InGamePlayer leaving)
    {
        var role = leaving.clubPlayer.roleInTeam;
        var best = data.inGamePlayers.Values
            .Where(player => player.aiMatchTeamId == leaving.aiMatchTeamId && player.clubPlayer.roleInTeam == UIRole.SUB)
            .Where(player => CheckPlayerUsable(player) && StaminaLeft(player) > Fit)
            .MaxBy(player => player.clubPlayer.Aptitude(role));
        return best != null && best.clubPlayer.Rating(role) > 0 ? best.databaseId : -1;
    }

    private IEnumerable<InGamePlayer> OnPitch(int team) =>
        data.inGamePlayers.Values.Where(player => player.aiMatchTeamId == team && player.clubPlayer is { RedCard: 0, roleInTeam: not UIRole.SUB });

    private bool Propose(InGamePlayer player)
    {
        var substitute = GetSuitableSubstitute(player);
        if (substitute >= 0) pendingTips.Enqueue((player.databaseId, substitute));
        return substitute >= 0;
    }

    private bool CheckPlayerUsable(InGamePlayer player)
    {
        var id = player.databaseId;
        return player is { switchable: true, clubPlayer: { RedCard: 0, IsInjury: false } }
            && !pendingTips.Concat(data.toBeConfirmedMsg).Any(tip => tip.Out == id || tip.In == id)
            && !data.UserPendingOutPlayer.Contains(id) && !data.OppPendingOutPlayer.Contains(id);
    }

    private static float StaminaLeft(InGamePlayer player) =>
        (1 - player.ingameFatigues) * player.clubPlayer.currentStamina / Math.Max(1, player.clubPlayer.stamina);
}
