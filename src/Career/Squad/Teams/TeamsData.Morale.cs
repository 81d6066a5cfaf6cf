using static HV.Player;

namespace HV;

public partial class TeamsData
{
    /// <summary>The form of all players has risen; a running match must hear of it.</summary>
    public event Action? OnMoraleBoosted;

    /// <summary>Whether the user may lift the team's morale before the next match ends: somebody's form can rise.</summary>
    public bool NeedBoostMorale => Archives.CanRestoreMorale && Players.Take(StarterCount).Any(static p => p.playerState != PlayerState.OPTIMUM);

    public bool NeedShowMoraleTip => Players.Take(StarterCount).Count(p => p.playerState == PlayerState.VERY_POOR) >= 2;

    public bool CanRestoreMorale => Archives.CanRestoreMorale;
    public bool CanRestoreStamina => Archives.CanRestoreStamina;

    public void BoostPlayerState(bool maxLevel)
    {
        foreach (var player in Players) player.BoostPlayerState(maxLevel);
        Archives.CanRestoreMorale = false;
        OnMoraleBoosted?.Invoke();
    }

    public void RestoreStamina()
    {
        foreach (var player in Players) player.RestoreStamina();
        Archives.CanRestoreStamina = false;
    }
}
