namespace HV;

public partial class CupMatchBase
{
    private const string CompletedCount = "match_completed_count";

    /// <summary>From here on fatigue endangers a player.</summary>
    private const float Tired = .5f;

    private bool dayIsOver;

    /// <summary>Stamina that a minute costs on top of the fatigue which the settlement counts.</summary>
    public virtual float energyExertionPerMinute => 0;

    /// <param name="playingTime">Seconds on the pitch, by player id.</param>
    public virtual void SavePlayerStatus(IReadOnlyDictionary<int, int> playingTime)
    {
        foreach (var player in UserTeam?.Players ?? [])
            if (playingTime.TryGetValue(player.id, out var seconds)) player.UpdateStamina((int)(energyExertionPerMinute / 60 * seconds));
    }

    /// <summary>Settles a match that was played.</summary>
    public void OnMatchFinish(MatchSettlementData data)
    {
        dayIsOver = false;
        Take(Goals, data.Goals);
        Take(Assists, data.Assists);
        Save();
        var career = MatchManager.RegionalLeague;
        MatchManager.RecordUserMatch(data.scores[0], data.scores[1]);
        if (career != null) career.OnMatchFinish(data);
        else MatchManager.RecordStatistics(data);
        OnMatchFinishAction(data);
    }

    /// <summary>Settles a simulated match outside a career's own way.</summary>
    public void OnMatchFakeFinish(MatchSettlementData data)
    {
        dayIsOver = false;
        var career = MatchManager.RegionalLeague;
        MatchManager.RecordUserMatch(data.scores[0], data.scores[1]);
        if (career != null) career.OnMatchFinish(data);
        else if (MatchManager.Type == MatchManagerType.FACup) MatchManager.RecordStatistics(data);
        OnMatchFinishAction(data);
    }

    /// <summary>Injuries and fatigue of the user's team. Friendlies and leagues outside a career have none.</summary>
    public void OnMatchFinishAction(MatchSettlementData data)
    {
        if (data.inGamePlayers == null || UserTeam is not { } user) return;
        if (MatchManager.Type != MatchManagerType.FACup && MatchManager.RegionalLeague == null) return;

        if (data.inGamePlayers[user == homeTeam ? 0 : 1] is [{ Team: var values }, ..])
            user.SetInjuryValue(values.SeriousInjuryValue, values.InjuryValue, values.SlightInjuryValue);
        var strain = 0f;
        foreach (var player in data.inGamePlayers.SelectMany(players => players).Where(player => player.clubPlayer.TeamId == user.id))
        {
            if (player.ingameFatigues > Tired && player.ingameFatigues > player.BeforeGameFatigues)
                strain += (player.ingameFatigues - Math.Max(player.BeforeGameFatigues, Tired)) * 100;
            player.clubPlayer.SaveInjury();
        }
        user.AddInjuryValueFromFatigue(strain);
    }

    /// <summary>
    /// All that a settled match brings: the rest of its round, the next draw, bonuses and growth. A played match does this at its whistle,
    /// so that nothing is lost when the game is closed before the user has left. A second call does nothing.
    /// </summary>
    public void FinishDay()
    {
        if (dayIsOver) return;
        dayIsOver = true;
        EasySave.SetInt(CompletedCount, EasySave.GetInt(CompletedCount) + 1);
        OnCompleted?.Invoke();
        if (MatchManager.RegionalLeague is { } career)
        {
            career.FinishDay(this);
            return;
        }
        UserTeam?.OnMatchFinish();
        MatchManager.UpdateToNextRound();
    }

    /// <summary>The user leaves a match that was played.</summary>
    public virtual void OnMatchExit(MatchSettlementData data)
    {
        FinishDay();
        MatchManager.RegionalLeague?.OnMatchExit(data, isFake: false, inGame: true);
        Highlight.Delete();
    }

    /// <summary>The user leaves a simulated match.</summary>
    public virtual void OnMatchFakeExit(MatchSettlementData data) => Highlight.Delete();

    /// <summary>The settlement may be made of the very maps that it fills.</summary>
    private static void Take(IDictionary<int, int> counts, IDictionary<int, int> from)
    {
        var copy = from.ToList();
        counts.Clear();
        foreach (var (player, count) in copy) counts[player] = count;
    }
}
